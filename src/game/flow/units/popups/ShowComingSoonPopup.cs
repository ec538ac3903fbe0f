/*
 * Opens the popup on the first run for a preferences key; later runs with that key go straight on.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Shown once for each key.</summary>
public sealed class ShowComingSoonPopup : ShowUIPanel
{
    public ValueInput<bool> ShowWellDone { get; } = new("ShowWellDone", true);

    public ValueInput<string> PrefsKey { get; } = new("PrefsKey", "");

    protected override void Await(GraphFlow flow)
    {
        if (Preferences.GetInt(PrefsKey.Value) != 0)
        {
            ContinueFlow();
            return;
        }

        // The key is marked before the push, so it counts as shown from here on, even if the
        // player leaves while the popup is open.
        Preferences.SetInt(PrefsKey.Value, 1);
        Panels.Push<ComingSoonPopup>()?.InitialSetup(ShowWellDone.Value, ContinueFlow);
    }
}
