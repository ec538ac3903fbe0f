namespace Engine;

/// <summary>A sphere. It stays round: of an uneven scale it takes the largest axis.</summary>
public sealed class SphereCollider : Collider
{
    private float m_Radius = 0.5f;

    [Authored]
    public float Radius
    {
        get => m_Radius;
        set => Reshape(ref m_Radius, value);
    }

    internal override Solid Place()
    {
        Vector3 scale = WorldScale;
        return Solid.Sphere(WorldCentre, MathF.Abs(m_Radius) * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
    }
}
