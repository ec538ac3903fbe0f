namespace Zimbler.Quests;

/// <summary>What the player does, as the game reports it to the tasks. Structures, because there is one for every coin.</summary>
public static class Deed
{
    public readonly record struct EnemyHit(EnemyHandler.eEnemyType Enemy);

    public readonly record struct CriticalHit;

    public readonly record struct PickupTaken(QuestCollectXPickups.ePickupType Pickup);

    public readonly record struct CoinSetTaken;

    public readonly record struct BubblePopped;

    public readonly record struct ObjectUsed(QuestInteractXObjects.eObjectType Object);

    public readonly record struct PointsScored(int Points);

    /// <summary>At every award while points count this many times.</summary>
    public readonly record struct MultiplierReached(int Multiplier);

    public readonly record struct LevelFinished(LevelField? Level);

    public readonly record struct BoostStarted(BoostBase Boost);

    public readonly record struct PlanetUnlocked(int SolarSystem, int Planet);

    public readonly record struct WheelSpun(ReplicatorRoom.eReplicatorColour Colour);

    public readonly record struct MoneySpent(QuestSpendXCurrency.eCurrency Currency, int Amount);

    public readonly record struct OutfitUpgraded(CharacterManager.CharacterData Outfit);
}
