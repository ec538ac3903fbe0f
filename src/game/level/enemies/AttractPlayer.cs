namespace Zimbler.Level;

/// <summary>Pulls the hero's model to its own place. His death tells it to, when it lies on or below the collider that caught him.</summary>
public sealed class AttractPlayer : Component
{
    public TriggerReceiver? CompleteTrigger;
    public float m_Time = 1;
    public Curve m_MoveCurve = Curve.Linear(0, 0, 1, 1);

    private Vector3 m_StartPostion;
    private float m_Timer;
    private bool m_Attract;

    private static Transform Model => PlayerController.Instance.ModelPosition;

    [Callable]
    public void Attract() => (m_StartPostion, m_Timer, m_Attract) = (Model.Position, 0f, true);

    protected override void OnFrame()
    {
        if (!m_Attract)
        {
            return;
        }

        m_Timer += Time.DeltaTime;
        m_Attract = m_Timer < m_Time;
        Model.Position = m_Attract ? Maths.Lerp(m_StartPostion, Transform.Position, m_MoveCurve.Evaluate(m_Timer / m_Time)) : Transform.Position;
        if (!m_Attract)
        {
            CompleteTrigger?.DoTrigger();
        }
    }
}
