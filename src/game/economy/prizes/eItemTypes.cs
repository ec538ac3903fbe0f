namespace Zimbler.Economy;

/// <summary>Groups prizes for a bucket's caps. What a prize gives is up to its store item.</summary>
public enum eItemTypes
{
    RandomSilverPrize, RandomGoldPrize, RandomPrismPrize,
    Coinsx90, Coinsx150, Coinsx300, Coinsx1000,
    Livesx3, Livesx5, Lives5mins, Lives10mins,
    Gemsx5, Gemsx10, Gemsx50, Gemsx100,
    RandomBoostx1, RandomBoostx3, RandomBoostx5,
    EventB01CostumePool, EventX01CostumePool,
}
