namespace Zimbler.Foundation;

/// <summary>The box along the axes around a box that was turned or transformed.</summary>
public static class Bounds_Rotate
{
    public static Bounds Rotate(this Bounds box, Quaternion rotation, Vector3 pivot) => box.Transformed(
        Matrix4x4.CreateTranslation(-pivot) * Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(pivot));

    /// <summary>Unlike <see cref="Bounds.Transformed"/>, this also takes a perspective.</summary>
    public static Bounds Tranform(this Bounds box, Matrix4x4 matrix)
    {
        Vector3[] corners = [.. box.ToPoints().Select(corner => Vector4.Transform(corner, matrix)).Select(p => p.AsVector3() / p.W)];
        return Bounds.FromMinMax(corners.Aggregate(Vector3.Min), corners.Aggregate(Vector3.Max));
    }
}
