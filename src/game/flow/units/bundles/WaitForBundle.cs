using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Waits, in real time, until a bundle's offer has run out.</summary>
public sealed class WaitForBundle() : WaitingUnit("In", "Out")
{
    public ValueInput<DynamicStoreItem?> Bundle { get; } = new("Bundle");

    protected override void Begin(Action goOn) =>
        With(this.Needs(Bundle.Value, "There is no such bundle."), goOn, bundle => TimeUtils.Wait(bundle.ExpiryTime - Time.UtcNow, goOn));
}
