namespace Zimbler.Foundation;

/// <summary>Lends the frame callbacks to a service that is not a component. A restart spares the object it sits on.</summary>
public sealed class ControllerUpdater : Component
{
    public Action? m_UpdateCallback { get; set; }

    public Action? m_LateFrameCallback { get; set; }

    protected override void OnFrame() => m_UpdateCallback?.Invoke();

    protected override void OnLateFrame() => m_LateFrameCallback?.Invoke();
}
