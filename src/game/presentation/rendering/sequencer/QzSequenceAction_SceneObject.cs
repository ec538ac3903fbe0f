/*
 * Sets the active state of its receiver to m_Enable when the action runs, and does nothing without
 * a receiver.
 */
namespace Zimbler.Presentation;

/// <summary>Switches an object on or off.</summary>
public sealed class QzSequenceAction_SceneObject : QzSequenceAction
{
    public SceneObject? m_Receiver;
    public bool m_Enable;

    public override EngineObject? Receiver { get => m_Receiver; set => m_Receiver = value as SceneObject; }

    public override void DoEvent() => m_Receiver?.SetActive(m_Enable);
}
