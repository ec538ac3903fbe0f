namespace Zimbler.Presentation;

/// <summary>An action and its moment. Content writes the action in place; tools may store it as a text, with its receiver beside it.</summary>
public sealed class QzSequenceEvent : IAuthoredRecord
{
    /// <summary>Fires when the clip stops. A time in the clip's last frame may be missed; this never is.</summary>
    public bool m_End;

    /// <summary>Seconds into the clip.</summary>
    public float m_Time;
    public QzSequenceAction? m_Action;
    public string m_SerialisedData = "";
    public EngineObject? m_Receiver;

    /// <summary>Writes the action into <see cref="m_SerialisedData"/> and <see cref="m_Receiver"/>.</summary>
    public void Store()
    {
        if (m_Action != null)
        {
            (m_Receiver, m_Action.Receiver) = (m_Action.Receiver, null);
            m_SerialisedData = QzSequenceActionText.Write(m_Action);
            m_Action.Receiver = m_Receiver;
        }
    }

    public void OnLoaded()
    {
        if (m_SerialisedData != "")
        {
            m_Action = QzSequenceActionText.Read(m_SerialisedData);
            m_Action.Receiver = m_Receiver;
            (m_SerialisedData, m_Receiver) = ("", null);
        }
    }

    public override string ToString() => m_Action?.GetType().Name.Split('_', 2)[^1] ?? "";
}
