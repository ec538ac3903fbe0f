namespace Engine;

/// <summary>
/// Carries its object at a velocity and reports what its colliders meet on the way, however fast it goes and whoever moved
/// it. It is never pushed back: what a meeting means is up to those who hear the messages named in <see cref="Physics"/>.
/// </summary>
public sealed class Body : Component
{
    private static readonly LiveList<Body> s_Bodies = new();
    private static readonly CastHit[] s_Hits = new CastHit[64];

    public Vector3 Velocity;
    public bool Frozen;

    /// <summary>The layers that the body can meet; it passes through all others unnoticed.</summary>
    public LayerMask Meets = LayerMask.Everything;

    private readonly List<Collider> m_Colliders = [];
    private Vector3? m_LastPosition;

    /// <summary>For an object that has been put somewhere else: that jump is no flight, and meets nothing.</summary>
    public void ForgetLastPosition() => m_LastPosition = null;

    internal static void MoveAll()
    {
        foreach (Body body in s_Bodies.Settle())
        {
            if (body.IsRunning)
            {
                body.Move();
            }
        }

        Meetings.PartUnseen();
    }

    protected override void OnEnable()
    {
        // A pooled object is switched on and then put in place.
        ForgetLastPosition();
        s_Bodies.Add(this);
    }

    protected override void OnDisable() => s_Bodies.Remove(this);

    private void Move()
    {
        Vector3 from = m_LastPosition ?? Transform.Position;
        if (!Frozen && Velocity != Vector3.Zero)
        {
            Transform.Position += Velocity * Time.DeltaTime;
        }

        m_LastPosition = Transform.Position;
        Vector3 way = Transform.Position - from;
        GetComponentsInChildren(m_Colliders);
        foreach (Collider own in m_Colliders)
        {
            if (Owns(own))
            {
                Sweep(own, way);
            }
        }
    }

    private bool Owns(Collider collider) => collider.IsRunning && collider.GetComponentInParent<Body>() == this;

    private void Sweep(Collider own, Vector3 way)
    {
        Solid solid = own.Place();
        int count = new Cast(solid with { Centre = solid.Centre - way }, way, way.Length()).Collect(Meets, true, s_Hits);
        bool wasFrozen = Frozen;
        foreach (CastHit hit in s_Hits.AsSpan(0, count))
        {
            // A listener that stops the body at one hit must not hear of what lay behind it.
            if (!own.IsRunning || (Frozen && !wasFrozen))
            {
                return;
            }

            if (hit.Collider.IsRunning && !Owns(hit.Collider))
            {
                Meetings.See(own, hit);
            }
        }
    }
}
