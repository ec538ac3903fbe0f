namespace Zimbler.Level;

/// <summary>Fires its receivers when the hero enters its volume, or when a trigger of its name arrives.</summary>
public class TriggerEvent : TriggerSender
{
    /// <summary>Objects of this name set off no trigger and paint nothing.</summary>
    public const string Sweeper = "Sweeper";

    /// <summary>"Landing", "Death" or any other. Entering the volume counts as the empty name.</summary>
    public string m_TriggerName = "";

    /// <summary>It fires from this call on.</summary>
    public int m_TriggerCount = 1;
    public bool m_MultiTrigger;
    public bool m_NoReset;
    public TriggerReceiver?[] m_Receivers = [];

    private bool m_Triggered;
    private int m_TriggerCounter;

    /// <summary>It has fired, and won't again before a reset.</summary>
    public bool HasFired => m_Triggered;

    [Callable]
    public virtual void DoTrigger(string lName)
    {
        if (lName == m_TriggerName)
        {
            _DoTrigger();
        }
    }

    /// <summary>Arms it again. The calls that it has counted stay counted.</summary>
    [Callable]
    public void ResetTriggers()
    {
        if (m_NoReset)
        {
            return;
        }

        m_Triggered = false;
        foreach (TriggerReceiver? receiver in m_Receivers)
        {
            receiver?.ResetTrigger();
        }
    }

    protected virtual void _DoTrigger()
    {
        if (++m_TriggerCounter < m_TriggerCount || m_Triggered)
        {
            return;
        }

        m_Triggered = !m_MultiTrigger;
        ActivateTrigger(m_Receivers);
    }

    [Callable]
    private void OnTriggerEntered(Collider other)
    {
        if (other.Name != Sweeper)
        {
            DoTrigger("");
        }
    }
}
