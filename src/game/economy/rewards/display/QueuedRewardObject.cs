namespace Zimbler.Economy;

/// <summary>So many flying rewards of one kind, waiting for their turn. Nothing in the game uses it.</summary>
public sealed record QueuedRewardObject(RewardDisplayObject Object, int Count);
