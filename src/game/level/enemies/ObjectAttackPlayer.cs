namespace Zimbler.Level;

/// <summary>Sits on a trigger volume and attacks what enters it, unless this is its time to sleep.</summary>
public sealed class ObjectAttackPlayer : Component
{
    public ClipPlayer m_Animation = null!;
    public bool m_AttackDay;
    public bool m_AttackNight;
    public string m_Animation_AwakeIdle = "";
    public string m_Animation_Attack = "";
    public string m_Animation_SleepIdle = "";

    private bool m_Attack;

    protected override void OnEnable()
    {
        m_Attack = LevelHelpers.IsDay ? m_AttackDay : m_AttackNight;
        m_Animation.Play(m_Attack ? m_Animation_AwakeIdle : m_Animation_SleepIdle);
    }

    [Callable]
    private void OnTriggerEntered()
    {
        if (m_Attack)
        {
            m_Animation.Play(m_Animation_Attack);
        }
    }
}
