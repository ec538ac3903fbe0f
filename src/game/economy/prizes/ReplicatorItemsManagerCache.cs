namespace Zimbler.Economy;

/// <summary>The payload of <see cref="ReplicatorItemsManager"/>.</summary>
public sealed class ReplicatorItemsManagerCache : DropRateBucketCache<ReplicatorItemsDropRateBucket, ReplicatorItemsDropRate>;
