namespace Zimbler.Presentation;

/// <summary>Tells its popup that the outro has ended.</summary>
public sealed class FinishOutro : PanelAnimationMarker
{
    protected override void Report(IntroOutroPanel panel) => panel.InactiveState();
}
