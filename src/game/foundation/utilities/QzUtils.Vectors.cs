/*
 * Gives the vector sizes one set of helpers for arithmetic by component, conversion, tests for odd
 * values, and mapping between pixels and the viewport, where the whole screen runs from 0 to 1.
 */
namespace Zimbler.Foundation;

public static partial class QzUtils
{
    /// <summary>
    /// Read anew at each use, so the conversions follow a change of screen size.
    /// </summary>
    private static Vector2 ScreenSize => new(Screen.Width, Screen.Height);

    public static Vector2 ComponentClamp(Vector2 value, Vector2 min, Vector2 max) => Vector2.Clamp(value, min, max);

    public static Vector3 ComponentClamp(Vector3 value, Vector3 min, Vector3 max) => Vector3.Clamp(value, min, max);

    public static Vector4 ComponentClamp(Vector4 value, Vector4 min, Vector4 max) => Vector4.Clamp(value, min, max);

    /// <summary>
    /// Dividing by a zero component does not throw; it gives infinity, or NaN for 0 / 0.
    /// </summary>
    public static Vector2 ComponentDivision(Vector2 a, Vector2 b) => a / b;

    public static Vector3 ComponentDivision(Vector3 a, Vector3 b) => a / b;

    public static Vector4 ComponentDivision(Vector4 a, Vector4 b) => a / b;

    public static Vector2 ComponentMultiplication(Vector2 a, Vector2 b) => a * b;

    public static Vector3 ComponentMultiplication(Vector3 a, Vector3 b) => a * b;

    public static Vector4 ComponentMultiplication(Vector4 a, Vector4 b) => a * b;

    /// <summary>
    /// Narrowing drops the trailing components without dividing by w.
    /// </summary>
    public static Vector2 ToVector2(Vector3 v) => v.AsVector2();

    public static Vector2 ToVector2(Vector4 v) => v.AsVector2();

    public static Vector3 ToVector3(Vector2 v) => new(v, 0f);

    public static Vector3 ToVector3(Vector4 v) => v.AsVector3();

    /// <summary>
    /// Widening fills the missing components with 0, which is neither NaN nor infinite, so the
    /// four-component test answers for the shorter vectors too.
    /// </summary>
    public static bool IsVectorNaN(Vector2 v) => IsVectorNaN(v.AsVector4());

    public static bool IsVectorNaN(Vector3 v) => IsVectorNaN(v.AsVector4());

    /// <summary>
    /// IsNaN sets all bits of each component that is NaN, so one such component is enough.
    /// </summary>
    public static bool IsVectorNaN(Vector4 v) => Vector4.AnyWhereAllBitsSet(Vector4.IsNaN(v));

    public static bool IsVectorInfinity(Vector2 v) => IsVectorInfinity(v.AsVector4());

    public static bool IsVectorInfinity(Vector3 v) => IsVectorInfinity(v.AsVector4());

    /// <summary>
    /// Counts negative infinity as well as positive.
    /// </summary>
    public static bool IsVectorInfinity(Vector4 v) => Vector4.AnyWhereAllBitsSet(Vector4.IsInfinity(v));

    /// <summary>
    /// An exact test without tolerance: 1e-20 is not zero, though -0 is.
    /// </summary>
    public static bool IsVectorZero(Vector2 v) => v == Vector2.Zero;

    public static bool IsVectorZero(Vector3 v) => v == Vector3.Zero;

    public static bool IsVectorZero(Vector4 v) => v == Vector4.Zero;

    /// <summary>
    /// Depth is ignored. On a 1000 by 500 screen, pixel (250, 250) gives (0.25, 0.5).
    /// </summary>
    public static Vector2 ScreenToViewport(Vector3 pixel) => pixel.AsVector2() / ScreenSize;

    public static Vector2 ViewportToScreen(Vector3 point) => point.AsVector2() * ScreenSize;

    /// <summary>
    /// Scaling both corners scales position and size together.
    /// </summary>
    public static Rect ViewportRectToScreenRect(Rect rect) => Rect.FromMinMax(rect.Min * ScreenSize, rect.Max * ScreenSize);

    /// <summary>Each component is between -1 and 1; the length is whatever that makes it.</summary>
    public static Vector2 RandomUnitVect2() => new(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f));

    /// <inheritdoc cref="RandomUnitVect2"/>
    public static Vector3 RandomUnitVect3() => new(RandomUnitVect2(), Chance.Range(-1f, 1f));

    /// <inheritdoc cref="RandomUnitVect2"/>
    public static Vector4 RandomUnitVect4() => new(RandomUnitVect3(), Chance.Range(-1f, 1f));
}
