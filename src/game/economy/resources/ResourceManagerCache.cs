namespace Zimbler.Economy;

/// <summary>The payload of <see cref="ResourceManager"/>.</summary>
public sealed class ResourceManagerCache : DropRateBucketCache<ResourceDropRateBucket, DropRate>
{
    /// <summary>For an unknown name, a bucket that drops nothing.</summary>
    public ResourceDropRateBucket GetBucket(string? name)
    {
        if (Find(name) is { } bucket)
        {
            return bucket;
        }
        Logger.Error("[ResourceManagerCache] DropRateBucket name provided is invalid. Defaulting to no resource drop");
        return new ResourceDropRateBucket("Default", [new DropRate { Resource = Resource.None, Weight = 1 }]);
    }
}
