namespace Engine;

/// <summary>Where an object is. The local pose is stored; the world pose is worked out when somebody asks.</summary>
public sealed partial class Transform : Component
{
    private Vector3 m_LocalPosition;
    private Quaternion m_LocalRotation = Quaternion.Identity;
    private Vector3 m_LocalScale = Vector3.One;
    private Matrix4x4 m_LocalToWorld;
    private Quaternion m_Rotation;
    private int m_Version;
    private bool m_Stale = true;

    private Transform()
    {
    }

    /// <summary>Raised at the first change of the world pose after it was last read. A listener only takes a note.</summary>
    internal event Action? Moved;

    public Vector3 LocalPosition
    {
        get => m_LocalPosition;
        set => Change(ref m_LocalPosition, value);
    }

    public Quaternion LocalRotation
    {
        get => m_LocalRotation;
        set => Change(ref m_LocalRotation, value.Normalised());
    }

    public Vector3 LocalScale
    {
        get => m_LocalScale;
        set => Change(ref m_LocalScale, value);
    }

    public Vector3 LocalEulerAngles
    {
        get => m_LocalRotation.ToEuler();
        set => LocalRotation = Rotations.Euler(value);
    }

    public Vector3 Position
    {
        get => Fresh().m_LocalToWorld.Translation;
        set => LocalPosition = Parent?.InverseTransformPoint(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Fresh().m_Rotation;
        set => LocalRotation = Parent is null ? value : Quaternion.Conjugate(Parent.Rotation) * value;
    }

    public Vector3 EulerAngles
    {
        get => Rotation.ToEuler();
        set => Rotation = Rotations.Euler(value);
    }

    /// <summary>The scale along its own axes with that of all ancestors; only near when a stretched parent skews it.</summary>
    public Vector3 WorldScale => new(
        Vector3.Dot(TransformVector(Vector3.UnitX), Right),
        Vector3.Dot(TransformVector(Vector3.UnitY), Up),
        Vector3.Dot(TransformVector(Vector3.UnitZ), Forward));

    public Vector3 Forward
    {
        get => Rotation.Rotate(Vector3.UnitZ);
        set => LookAlong(value, Vector3.UnitY);
    }

    public Vector3 Right => Rotation.Rotate(Vector3.UnitX);

    public Vector3 Up => Rotation.Rotate(Vector3.UnitY);

    public Matrix4x4 LocalToWorld => Fresh().m_LocalToWorld;

    /// <summary>Differs whenever the world pose may have changed: for those who keep something derived from it.</summary>
    public int Version => Fresh().m_Version;

    public void SetPositionAndRotation(Vector3 position, Quaternion rotation) => (Position, Rotation) = (position, rotation);

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    public Vector3 TransformVector(Vector3 local) => Vector3.TransformNormal(local, LocalToWorld);

    public Vector3 InverseTransformPoint(Vector3 world) =>
        Divide(Quaternion.Conjugate(m_LocalRotation).Rotate((Parent?.InverseTransformPoint(world) ?? world) - m_LocalPosition), m_LocalScale);

    /// <summary>Turns about its own axes, in degrees.</summary>
    public void Rotate(Vector3 degrees) => LocalRotation *= Rotations.Euler(degrees);

    public void LookAt(Vector3 point) => LookAlong(point - Position, Vector3.UnitY);

    public void LookAt(Vector3 point, Vector3 up) => LookAlong(point - Position, up);

    /// <summary>Without a direction it stays as it is.</summary>
    public void LookAlong(Vector3 direction, Vector3 up)
    {
        if (direction.Normalised() != Vector3.Zero)
        {
            Rotation = Rotations.Look(direction, up);
        }
    }

    /// <summary>An axis that is scaled to nothing gives 0, not infinity.</summary>
    private static Vector3 Divide(Vector3 a, Vector3 b) => new(b.X == 0f ? 0f : a.X / b.X, b.Y == 0f ? 0f : a.Y / b.Y, b.Z == 0f ? 0f : a.Z / b.Z);

    private void Change<T>(ref T stored, T value)
        where T : IEquatable<T>
    {
        if (!IsDestroyed && !stored.Equals(value))
        {
            stored = value;
            MarkStale();
        }
    }

    private void MarkStale()
    {
        // Everything below a stale transform is stale already.
        if (m_Stale)
        {
            return;
        }

        m_Stale = true;
        Moved?.Invoke();
        foreach (Transform child in ChildList)
        {
            child.MarkStale();
        }
    }

    private Transform Fresh()
    {
        if (m_Stale)
        {
            Recalculate();
        }

        return this;
    }

    private void Recalculate()
    {
        m_LocalToWorld = Matrix4x4.CreateScale(m_LocalScale) * Matrix4x4.CreateFromQuaternion(m_LocalRotation);
        m_LocalToWorld.Translation = m_LocalPosition;
        m_Rotation = m_LocalRotation;
        if (Parent is not null)
        {
            m_LocalToWorld *= Parent.Fresh().m_LocalToWorld;
            m_Rotation = Parent.m_Rotation * m_LocalRotation;
        }

        m_Version++;
        m_Stale = false;
    }
}
