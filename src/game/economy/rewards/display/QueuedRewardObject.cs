namespace Zimbler.Economy;

/// <summary>So many flying rewards of one kind, waiting for their turn.</summary>
public sealed record QueuedRewardObject(RewardDisplayObject Object, int Count);
