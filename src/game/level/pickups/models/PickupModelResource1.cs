namespace Zimbler.Level;

/// <summary>Moss.</summary>
public sealed class PickupModelResource1() : ResourcePickup(QuestCollectXPickups.ePickupType.Resource1);
