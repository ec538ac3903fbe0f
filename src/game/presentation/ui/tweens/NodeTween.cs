namespace Zimbler.Presentation;

/// <summary>Opens and closes its object with one even motion each way. It is enabled only while it moves.</summary>
public sealed class NodeTween : Component
{
    [Authored] private eNodeTweenType m_NodeTweenType;

    [Authored] private Vector3 m_Open_From;
    [Authored] private Vector3 m_Open_To;
    [Authored] private float m_Open_Delay;
    [Authored] private float m_Open_Time;

    [Authored] private Vector3 m_Close_From;
    [Authored] private Vector3 m_Close_To;
    [Authored] private float m_Close_Delay;
    [Authored] private float m_Close_Time;
    [Authored] private bool m_Close_Deactivate;

    // Content may give them, but they do not shape the motion.
    public Curve? m_Open_Curve;
    public Curve? m_Close_Curve;

    private Vector3 m_From;
    private Vector3 m_To;
    private Vector3 m_Result;
    private float m_CompleteTime;
    private float m_CurrentTime;
    private float m_DelayTime;
    private bool m_Deactivate;
    private bool m_HasBegun;

    public enum eNodeTweenType
    {
        Position,
        Rotation,
        Scale,
    }

    [Callable]
    public void Open() => Begin(m_Open_From, m_Open_To, m_Open_Time, m_Open_Delay, deactivate: false);

    [Callable]
    public void Close() => Begin(m_Close_From, m_Close_To, m_Close_Time, m_Close_Delay, m_Close_Deactivate);

    public void DoResult()
    {
        switch (m_NodeTweenType)
        {
            case eNodeTweenType.Position:
                Transform.LocalPosition = m_Result;
                break;
            case eNodeTweenType.Rotation:
                Transform.LocalEulerAngles = m_Result;
                break;
            case eNodeTweenType.Scale:
                Transform.LocalScale = m_Result;
                break;
        }
    }

    // A motion may be begun before the object is first switched on.
    protected override void OnCreate() => Enabled = m_HasBegun;

    protected override void OnFrame()
    {
        m_DelayTime = MathF.Max(m_DelayTime - Time.DeltaTime, 0f);
        if (m_DelayTime > 0f)
        {
            return;
        }

        m_CurrentTime += Time.DeltaTime;
        bool arrived = m_CurrentTime >= m_CompleteTime;
        m_Result = arrived ? m_To : Maths.Lerp(m_From, m_To, m_CurrentTime / m_CompleteTime);
        DoResult();
        Enabled = !arrived;
        if (arrived && m_Deactivate)
        {
            SceneObject.SetActive(false);
        }
    }

    private void Begin(Vector3 from, Vector3 to, float time, float delay, bool deactivate)
    {
        m_From = from;
        m_To = to;
        m_CompleteTime = time;
        m_DelayTime = delay;
        m_Deactivate = deactivate;
        (m_CurrentTime, m_Result) = (0f, from);
        Enabled = m_HasBegun = true;
        DoResult();
    }
}
