namespace Zimbler.Presentation;

/// <summary>Plays the <see cref="UIAudioSource"/> beside it when the control beside it is pressed.</summary>
public sealed class ControlSound : Component, IPointerHandler
{
    void IPointerHandler.OnPointerDown(PointerEvent pointer)
    {
        if (GetComponent<Control>() is { IsReady: true })
        {
            GetComponent<UIAudioSource>()?.Play();
        }
    }
}
