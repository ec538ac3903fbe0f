namespace Zimbler.Level;

/// <summary>What happens when a mover passes a <see cref="TriggerKeyframe"/>.</summary>
public struct TriggerKeyStruct
{
    public eTriggerKeyframeType m_Type;

    /// <summary>How near the hero must come, or the seconds of a camera's blend.</summary>
    public float m_Value;
    public SceneObject? m_Receiver;

    /// <summary>The camera's name, or the argument of the message.</summary>
    public string? m_Camera;

    /// <summary>The message; left out, "DoTrigger".</summary>
    [MessageName] public string? m_Function;
}
