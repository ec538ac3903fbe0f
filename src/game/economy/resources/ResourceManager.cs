namespace Zimbler.Economy;

/// <summary>Decides which resource, if any, a pickup or an enemy leaves behind.</summary>
public sealed class ResourceManager : StaticDataManagerBase<ResourceManager, ResourceManagerCache>
{
    public bool HasBucket(string? name) => Cache.Find(name) != null;

    /// <summary>The name of a <see cref="Resource"/>, which is also the name of its pickup.</summary>
    public string PickResource(string? bucketName)
    {
        var rates = Cache.GetBucket(bucketName).DropRates;
        if (rates.Length == 0)
        {
            Logger.Error("[ResourceManager] DropRate list empty. Defaulting to no resource drop");
            return nameof(Resource.None);
        }
        var winner = WeightedDraw.Pick(rates, rate => rate?.Weight ?? 0);
        if (winner == null)
        {
            Logger.Error("[ResourceManager] Defaulting to first Drop Rate in the Bucket");
        }
        return Enum.GetName((winner ?? rates[0])?.Resource ?? Resource.None) ?? nameof(Resource.None);
    }
}
