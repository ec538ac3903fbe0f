/*
 * Listens for one of the hero's actions and answers with a timed sideways step towards his lane.
 * GameActionCallback starts the delay, MoveFinishedCheck begins the step through DoMove once that
 * has run out, and OnFrame counts down both timers and moves the object along its curves.
 */
namespace Zimbler.Player;

/// <summary>Takes a step sideways to the hero's lane, within a band, whenever he does a certain thing.</summary>
public sealed class PlayerActionTrack : TriggerSender
{
    public float m_DelayMove;

    /// <summary>Real seconds from the start of a step until it heeds him again.</summary>
    public float m_WaitNextMove;
    public PlayerController.eAction m_PlayerAction = PlayerController.eAction.Land;
    public TriggerReceiver?[] m_MoveStartTrigger = [];

    /// <summary>Fired in every frame of the step.</summary>
    public TriggerReceiver?[] m_MoveEndTrigger = [];
    public float m_MoveTime;
    public Curve m_SpeedCurve = Curve.Linear(0, 0, 1, 1);
    public FloatRange m_XBounds;
    public float m_YHeight;
    public Curve m_YCurve = new();

    private float m_DelayTimer;
    /// <summary>
    /// Real time at which the last step began. Negative infinity lets the first action through,
    /// whatever the wait.
    /// </summary>
    private float m_WaitTimer = float.NegativeInfinity;
    /// <summary>
    /// Where it stood at the start. The band is measured from here, not from where the last step
    /// ended.
    /// </summary>
    private Vector3 m_OriginPos;
    private Vector3 m_StartPos;
    private Vector3 m_EndPos;
    private float m_MoveTimer;

    public void GameActionCallback(PlayerController.eAction action)
    {
        if (action == m_PlayerAction && Time.UnscaledNow - m_WaitTimer >= m_WaitNextMove)
        {
            // The wait begins only with the step, so the same action during the delay starts the
            // delay over.
            m_DelayTimer = m_DelayMove;
            MoveFinishedCheck();
        }
    }

    public void MoveFinishedCheck()
    {
        // Without a delay this passes straight from the callback. Otherwise OnFrame calls it until
        // the timer has run out.
        if (m_DelayTimer <= 0f)
        {
            DoMove();
            m_WaitTimer = Time.UnscaledNow;
        }
    }

    [Callable]
    public void DoMove()
    {
        float lane = PlayerController.Instance.TransformRoot.Position.X;
        m_StartPos = Transform.Position;
        // With an origin at 2 and a band from -1 to 1, a hero at 4 gives an end at 3.
        m_EndPos = m_StartPos.WithX(Maths.Clamp(lane, m_OriginPos.X + m_XBounds.Min, m_OriginPos.X + m_XBounds.Max));
        m_MoveTimer = m_MoveTime;
        ActivateTrigger(m_MoveStartTrigger);
    }

    protected override void OnStart()
    {
        PlayerController.Instance?.CharacterActionCallback += GameActionCallback;
        m_OriginPos = Transform.Position;
    }

    /// <summary>
    /// Undoes the subscription made in OnStart, so that a hero who outlives this object does not
    /// call it.
    /// </summary>
    protected override void OnDestroy() => PlayerController.Instance?.CharacterActionCallback -= GameActionCallback;

    protected override void OnFrame()
    {
        if (m_DelayTimer > 0f)
        {
            m_DelayTimer -= Time.DeltaTime;
            MoveFinishedCheck();
        }

        if (m_MoveTimer > 0f)
        {
            m_MoveTimer -= Time.DeltaTime;
            // With 0.2 s left of 0.5 the step is 0.6 done. The clamp catches the last frame, in
            // which the timer drops below 0.
            float done = Maths.Clamp01(1f - m_MoveTimer / m_MoveTime);
            // X is not clamped, so the speed curve may overshoot the end. Z is left as it is.
            Transform.Position = new Vector3(
                Maths.LerpUnclamped(m_StartPos.X, m_EndPos.X, m_SpeedCurve.Evaluate(done)),
                m_StartPos.Y + m_YHeight * m_YCurve.Evaluate(done),
                Transform.Position.Z);
            ActivateTrigger(m_MoveEndTrigger);
        }
    }
}
