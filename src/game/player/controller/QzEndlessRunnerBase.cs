namespace Zimbler.Player;

/// <summary>
/// What any runner has: a speed, a place on the track, buffered gestures, and the memory that turns one cast after
/// another into entering and leaving.
/// </summary>
/// <typeparam name="T">The runner's own class.</typeparam>
/// <typeparam name="U">Its tuning record, of which it has one for each type of level.</typeparam>
public abstract partial class QzEndlessRunnerBase<T, U> : SceneSingleton<T>
    where T : QzEndlessRunnerBase<T, U>
    where U : ControlSettings
{
    [Authored] protected float m_Mass = 3.36f;
    [Authored] protected float m_Drag = 0.9f;
    [Authored] protected float m_MinVelocity = 20f;
    [Authored] protected float m_MaxVelocity = 40f;
    [Authored] protected int m_DistanceScoreMultiplier = 1;
    [Authored] protected U[] m_ControlSettings = [];
    [Authored] protected bool m_DebugAdvance;

    protected float m_CurrentVelocity;
    protected U m_CurrentControlSettings = null!;
    protected bool m_OnGround = true;

    /// <summary>Sideways position, height of the lane, distance along the track.</summary>
    protected Vector3 m_CurrentLanePosition;
    protected Quaternion m_InterpolatedLaneOrientation = Quaternion.Identity;

    protected float m_Distance;
    protected float m_DistanceUnscaled;
    private float m_OldDistance;

    private readonly List<Collider> m_LastCollider = [];
    private readonly List<Collider> m_NewCollider = [];

    public float Gravity => 9.8f;

    public float GravityScale => Gravity * m_Mass;

    public float Mass => m_Mass;

    public float Drag => m_Drag;

    public float MinVelocity => m_MinVelocity;

    public float MaxVelocity => m_MaxVelocity;

    public float CurrentVelocity => m_CurrentVelocity;

    public virtual float CurrentVelocityDelta => m_DebugAdvance ? 0f : m_CurrentVelocity * Time.DeltaTime;

    public bool OnGround => m_OnGround;

    /// <summary>The sideways position around which a lane-bound camera swings.</summary>
    public float LaneOffset { get; private set; }

    public float Distance => m_Distance;

    public float DistanceUnscaled => m_DistanceUnscaled;

    public float CurrentLane => m_CurrentLanePosition.X;

    public Quaternion InterpolatedLaneOrientation => m_InterpolatedLaneOrientation;

    public float LaneWidth => m_CurrentControlSettings?.m_LaneWidth ?? 0f;

    public float CenterCameraLane(float offset) => LaneOffset = offset;

    public float CenterCameraLane() => CenterCameraLane(CurrentLane);

    /// <summary>Speeds up to the target at most; braking is not limited by it.</summary>
    public void Accelerate(float targetSpeed, float acceleration, float deceleration)
    {
        if (targetSpeed > m_CurrentVelocity)
        {
            m_CurrentVelocity = MathF.Min(targetSpeed, m_CurrentVelocity + Time.DeltaTime * acceleration);
        }
        else if (targetSpeed < m_CurrentVelocity)
        {
            m_CurrentVelocity -= Time.DeltaTime * deceleration;
        }
    }

    public virtual void ResetDistance() => m_Distance = m_DistanceUnscaled = m_OldDistance = 0f;

    /// <summary>The score for the whole units travelled since it was last paid.</summary>
    public virtual int UpdateDistanceScore()
    {
        float gained = m_Distance - m_OldDistance;
        if (gained <= 1f)
        {
            return 0;
        }

        m_OldDistance = MathF.Floor(m_Distance);
        return Maths.FloorToInt(gained) * m_DistanceScoreMultiplier;
    }

    protected override void OnStart()
    {
        m_InputController = SwipeInterpreter.Instance != null ? SwipeInterpreter.Instance.InputController : null;
        m_CurrentControlSettings = m_ControlSettings[0];
    }

    /// <summary>Tells of each collider once when a cast first hits it, and once when a cast no longer does.</summary>
    protected virtual void CollisionsSystem(ReadOnlySpan<CastHit> hits, int trackLayer)
    {
        m_NewCollider.Clear();
        CheckCollisions(hits, trackLayer);
        CheckForColliderExit();
        m_LastCollider.Clear();
        m_LastCollider.AddRange(m_NewCollider);
    }

    protected virtual void CheckCollisions(ReadOnlySpan<CastHit> hits, int trackLayer)
    {
        foreach (CastHit hit in hits)
        {
            if (m_NewCollider.Contains(hit.Collider))
            {
                continue;
            }

            if (!m_LastCollider.Contains(hit.Collider))
            {
                OnColliderEnterInternal(hit, trackLayer);
            }

            m_NewCollider.Add(hit.Collider);
        }
    }

    protected virtual void CheckForColliderExit()
    {
        // By index: a listener may put the runner somewhere else, which empties the lists.
        for (int i = 0; i < m_LastCollider.Count; i++)
        {
            if (!m_NewCollider.Contains(m_LastCollider[i]))
            {
                OnColliderExitInternal(m_LastCollider[i]);
            }
        }
    }

    protected abstract void OnColliderEnterInternal(in CastHit hit, int trackLayer);

    protected abstract void OnColliderExitInternal(Collider collider);

    protected void ForgetColliders()
    {
        m_LastCollider.Clear();
        m_NewCollider.Clear();
    }
}
