namespace Zimbler.Level;

/// <summary>Base of what fires lists of receivers, each after its own delay.</summary>
public abstract class TriggerSender : Component
{
    public void ActivateTrigger(TriggerReceiver?[]? receivers)
    {
        foreach (TriggerReceiver? receiver in receivers ?? [])
        {
            if (receiver?.m_Delay > 0)
            {
                this.InvokeQz(nameof(InvokeTrigger), receiver.m_Delay, receiver);
            }
            else
            {
                receiver?.DoTrigger();
            }
        }
    }

    [Callable]
    public void InvokeTrigger(TriggerReceiver receiver) => receiver.DoTrigger();
}
