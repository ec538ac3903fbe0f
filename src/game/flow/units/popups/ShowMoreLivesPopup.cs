using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Goes on at "Exit" if lives were bought, and at "Quit" if not.</summary>
public sealed class ShowMoreLivesPopup : ShowUIPanel
{
    public ControlOutput Quit { get; } = new("Quit", ControlOutput.Role.Alternative);

    protected override void Await(GraphFlow flow)
    {
        if (Panels.Push<LivesPopup>() is { } popup)
        {
            (popup.OnPurchaseCallback, popup.OnQuitCallback) = (ContinueFlow, Later(Quit));
        }
    }
}
