namespace Zimbler.DevTools;

/// <summary>Shows the frame-rate line if the settings say so, and gives the console a switch for it.</summary>
public sealed class EnableFramerateView : Component
{
    [Authored] private FramerateView _framerateView = null!;

    // Before the view is first enabled, which would change the frame rate.
    protected override void OnCreate() => _framerateView.Enabled = BuildTool.BuildInfo.GetBoolValue(GameInfoKeys.AppDevelopmentDisplayFPS);

    protected override void OnStart() =>
        Arbiscope.RegisterForRun(() => Arbiscope.AddToggle(-1, "Show Fps Display", _framerateView.Enabled, on => _framerateView.Enabled = on));
}
