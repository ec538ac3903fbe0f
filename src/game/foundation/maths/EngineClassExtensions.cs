/*
 * Works on the Min and Max corners alone, which the transforms carry at depth 0.
 */
namespace Zimbler.Foundation;

/// <summary>Joins rectangles and takes them between spaces. A mirroring transform gives a negative size.</summary>
public static class EngineClassExtensions
{
    /// <summary>
    /// A rectangle of zero size still counts as a point and can stretch the result.
    /// </summary>
    public static Rect Add(this Rect a, Rect b) => Rect.FromMinMax(Vector2.Min(a.Min, b.Min), Vector2.Max(a.Max, b.Max));

    /// <summary>
    /// Under a rotation the two corners do not give the box around all four.
    /// </summary>
    public static Rect TransformRect(this Transform transform, Rect rect) => Rect.FromMinMax(
        transform.TransformPoint(new Vector3(rect.Min, 0f)).AsVector2(),
        transform.TransformPoint(new Vector3(rect.Max, 0f)).AsVector2());

    public static Rect InverseTransformRect(this Transform transform, Rect rect) => Rect.FromMinMax(
        transform.InverseTransformPoint(new Vector3(rect.Min, 0f)).AsVector2(),
        transform.InverseTransformPoint(new Vector3(rect.Max, 0f)).AsVector2());
}
