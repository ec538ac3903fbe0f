namespace Zimbler.Level;

/// <summary>Base of what moves a platform, or anything else in a level: freely, or from the moment that a trigger arrives.</summary>
public abstract class PlatformMovmentBase : Component
{
    public bool m_Triggered;
    public string m_TriggerName = "";
    public bool m_NoReset;

    protected bool m_Init;
    protected bool m_TriggerActive;

    public bool IsTriggered => m_Triggered;

    protected static float HeroZ => PlayerController.Instance == null ? 0 : PlayerController.Instance.ModelPosition.Position.Z;

    protected GameTime Time { get; } = new();

    /// <summary>It is set up, and waits for no trigger.</summary>
    protected bool IsFree => m_Init && (!m_Triggered || m_TriggerActive);

    [Callable]
    public virtual void ResetObject()
    {
        if (!m_NoReset)
        {
            Init();
        }
    }

    /// <summary>Puts it into its first state. Its row does that whenever it is switched on again.</summary>
    [Callable]
    public virtual void Init()
    {
        if (!m_Init)
        {
            SetUp();
        }

        (m_Init, m_TriggerActive) = (true, false);
    }

    [Callable]
    public virtual void DoTrigger(string lName) => m_TriggerActive |= m_Triggered && lName == m_TriggerName;

    /// <summary>Once, while the object still stands where it was put.</summary>
    protected abstract void SetUp();

    protected override void OnEnable() => Time.Restart();

    // The first rows, and all that stands outside the rows, are never switched on again.
    protected override void OnStart()
    {
        if (!m_Init)
        {
            Init();
        }
    }

    protected override void OnLateFrame() => Time.Update();

    /// <summary>A mover's clock. During a frame it tells the length of the one before.</summary>
    public sealed class GameTime
    {
        private float m_LastTick;
        private float m_ThisTick;

        public float deltaTime => m_ThisTick - m_LastTick;

        public void Update() => (m_LastTick, m_ThisTick) = (m_ThisTick, Engine.Time.Now);

        public void Restart() => m_LastTick = m_ThisTick = Engine.Time.Now;
    }
}
