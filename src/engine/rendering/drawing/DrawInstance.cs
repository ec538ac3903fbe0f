namespace Engine;

/// <summary>One appearance of a mesh, laid out as shaders read it.</summary>
public readonly record struct DrawInstance(Matrix4x4 World, Vector4 Tint)
{
    /// <summary>A mirrored mesh shows its triangles the other way round.</summary>
    public bool IsMirrored => Vector3.Dot(Vector3.Cross(World.X.AsVector3(), World.Y.AsVector3()), World.Z.AsVector3()) < 0;
}
