namespace Zimbler.Presentation;

/// <summary>Sends a message with a text to an object, or to its parent.</summary>
public sealed class QzSequenceAction_Message : QzSequenceAction
{
    public SceneObject? m_Receiver;

    /// <summary>To everything below the object too.</summary>
    public bool m_Broadcast;
    public bool m_Parent;

    /// <summary>Only tells an authoring tool to show the message's name.</summary>
    public bool m_CustomMessage;

    /// <summary>Left empty, it is "DoTrigger".</summary>
    [MessageName] public string m_MessageString = "";
    public string m_TriggerName = "";

    public override EngineObject? Receiver { get => m_Receiver; set => m_Receiver = value as SceneObject; }

    public override void DoEvent()
    {
        if (m_Receiver == null)
        {
            return;
        }

        SceneObject target = m_Parent && m_Receiver.Transform.Parent is { } parent ? parent.SceneObject : m_Receiver;
        string message = string.IsNullOrEmpty(m_MessageString) ? "DoTrigger" : m_MessageString;
        if (m_Broadcast)
        {
            target.BroadcastMessage(message, m_TriggerName);
        }
        else
        {
            target.SendMessage(message, m_TriggerName);
        }
    }
}
