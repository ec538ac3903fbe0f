/*
 * Hands its type to the base; Attract forwards to the base's flight.
 */
namespace Zimbler.Level;

/// <summary>Glass.</summary>
public sealed class PickupModelResource2() : ResourcePickup(QuestCollectXPickups.ePickupType.Resource2)
{
    [Callable]
    public void Attract() => FlyToPlayer();
}
