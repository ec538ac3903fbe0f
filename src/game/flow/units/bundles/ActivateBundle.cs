namespace Zimbler.Flow.Units;

/// <summary>Puts a bundle on offer for so many whole hours, unless it is on offer already.</summary>
public sealed class ActivateBundle() : ActionUnit("In", "Out")
{
    public ValueInput<System.TimeSpan> TimeSpan { get; } = new("TimeSpan");

    public ValueInput<DynamicStoreItem?> Bundle { get; } = new("Bundle");

    public ValueInput<DynamicStoreItemCollection.eStoreFrontType> BundleType { get; } = new("BundleType");

    protected override void Act()
    {
        if (Bundle.Value is { } bundle)
        {
            StoreDataManager.Instance.StoreBundleSelector.AddBundle(bundle, BundleType.Value, Time.UtcNow, (int)TimeSpan.Value.TotalHours);
        }
    }
}
