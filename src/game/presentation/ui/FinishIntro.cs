namespace Zimbler.Presentation;

/// <summary>Tells its popup that the intro has ended.</summary>
public sealed class FinishIntro : PanelAnimationMarker
{
    protected override void Report(IntroOutroPanel panel) => panel.ActiveState();
}
