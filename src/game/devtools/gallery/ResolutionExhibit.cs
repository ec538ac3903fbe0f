namespace Zimbler.DevTools;

/// <summary>Presses the console's resolution button. It skips the full picture, which would go to the screen and not to the exhibit's pane.</summary>
public sealed class ResolutionExhibit : Component
{
    protected override void OnStart() => PressResolution();

    [Callable]
    private void PressResolution()
    {
        do
        {
            QzScreenReduction.NextFactor();
        }
        while (QzScreenReduction.Scale == QzScreenReduction.Factor.Full);
    }
}
