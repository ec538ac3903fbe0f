namespace Zimbler.Level;

/// <summary>A pearl.</summary>
public sealed class PickupModelResource3() : ResourcePickup(QuestCollectXPickups.ePickupType.Resource3);
