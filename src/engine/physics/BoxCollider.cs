namespace Engine;

/// <summary>A box that moves, turns and scales with its object.</summary>
public sealed class BoxCollider : Collider
{
    private Vector3 m_Size = Vector3.One;

    [Authored]
    public Vector3 Size
    {
        get => m_Size;
        set => Reshape(ref m_Size, value);
    }

    internal override Solid Place() => new(WorldCentre, Transform.Rotation, Vector3.Abs(m_Size) * WorldScale * 0.5f, 0f);
}
