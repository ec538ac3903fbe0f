namespace Engine;

/// <summary>A shape that answers the queries of <see cref="Physics"/> while it is enabled and its object is active.</summary>
public abstract class Collider : Component
{
    private readonly ColliderProxy m_Proxy;
    private Vector3 m_Centre;

    private protected Collider() => m_Proxy = new ColliderProxy(this);

    /// <summary>A trigger volume is met by queries like any collider; bodies report entering it instead of a contact.</summary>
    [Authored]
    public bool IsTrigger { get; set; }

    /// <summary>The middle of the shape in the object's own space.</summary>
    [Authored]
    public Vector3 Centre
    {
        get => m_Centre;
        set => Reshape(ref m_Centre, value);
    }

    /// <summary>The upright box around the shape in the world.</summary>
    public Bounds Bounds
    {
        get
        {
            Solid solid = Place();
            return Bounds.FromMinMax(solid.Centre - solid.Extents, solid.Centre + solid.Extents);
        }
    }

    /// <summary>Brings a cube or a ball that is one unit across, around the origin, to where this shape is.</summary>
    public Matrix4x4 ShapeToWorld
    {
        get
        {
            Solid solid = Place();
            return Matrix4x4.CreateScale(2f * (solid.HalfSize + new Vector3(solid.Radius)))
                * Matrix4x4.CreateFromQuaternion(Transform.Rotation) * Matrix4x4.CreateTranslation(solid.Centre);
        }
    }

    private protected Vector3 WorldCentre => Vector3.Transform(m_Centre, Transform.LocalToWorld);

    private protected Vector3 WorldScale
    {
        get
        {
            Matrix4x4 toWorld = Transform.LocalToWorld;
            return new Vector3(toWorld.X.Length(), toWorld.Y.Length(), toWorld.Z.Length());
        }
    }

    /// <summary>The point of the shape nearest to a point in the world; the point itself when it lies inside.</summary>
    public Vector3 ClosestPoint(Vector3 point) => Place().ClosestPoint(point);

    /// <summary>A ray against this collider alone, whatever its layer.</summary>
    public bool Raycast(Vector3 origin, Vector3 direction, float length, out CastHit hit)
    {
        hit = default;
        return IsActiveAndEnabled && new Cast(Solid.Sphere(origin, 0f), direction, length).Meets(this, Place(), false, out hit);
    }

    internal abstract Solid Place();

    private protected void Reshape<T>(ref T measure, T value)
    {
        measure = value;
        m_Proxy.Invalidate();
    }

    protected override void OnEnable() => m_Proxy.Join();

    protected override void OnDisable() => m_Proxy.Leave();
}
