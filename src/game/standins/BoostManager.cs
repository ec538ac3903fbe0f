/*
 * Reports no active boosts and finds none by type, yet gives a boost for an ID.
 */
namespace Zimbler.StandIns;

/// <summary>Stands in for the boosts: there are none.</summary>
public static class BoostManager
{
    public static IReadOnlyList<BoostBase> ActiveBoosts => [];

    public static T? GetBoost<T>()
        where T : BoostBase => null;

    /// <summary>
    /// Makes a new object at each call, so two lookups of one ID differ by reference; the quantity
    /// lives in GameProgress.
    /// </summary>
    public static BoostBase? GetBoost(BoostID id) => new StockedBoost { BoostID = id };

    public static void TurnOffAllBoosts()
    {
    }

    public static void ActivateBoostVisualEffects(Transform parent)
    {
    }

    public static void DestroyAllBoosts()
    {
    }

    public static void ActivateCharacterBoost()
    {
    }

    public static void DecreaseActiveBoosts()
    {
    }

    private sealed class StockedBoost : BoostBase;
}
