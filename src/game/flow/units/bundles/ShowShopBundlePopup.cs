using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Goes on at "Exit" if the bundle was bought, and at "Quit" if not.</summary>
public sealed class ShowShopBundlePopup : ShowUIPanel
{
    public ControlOutput Quit { get; } = new("Quit", ControlOutput.Role.Alternative);

    public ValueInput<DynamicStoreItem?> Bundle { get; } = new("Bundle");

    protected override void Await(GraphFlow flow) => With(this.Needs(Bundle.Value, "There is no such bundle."), Later(Quit), bundle =>
        Panels.Push<ShopBundlePopup>()?.Initialise(bundle, ContinueFlow, Later(Quit), Later(Quit), timed: bundle.GetData() != null));
}
