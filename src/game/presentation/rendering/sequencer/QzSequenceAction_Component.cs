namespace Zimbler.Presentation;

/// <summary>Switches a component on or off.</summary>
public sealed class QzSequenceAction_Component : QzSequenceAction
{
    /// <summary>Named with its class: "./Wheel:Rotate".</summary>
    public Component? m_Receiver;
    public bool m_Enable;

    public override EngineObject? Receiver { get => m_Receiver; set => m_Receiver = value as Component; }

    public override void DoEvent() => m_Receiver?.Enabled = m_Enable;
}
