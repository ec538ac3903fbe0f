/*
 * Counts runs started with one chosen boost: a BoostStarted deed adds one when its boost equals
 * the quest's own, up to m_NumberOfConsumables.
 */
namespace Zimbler.Quests;

/// <summary>Start some runs with a boost.</summary>
public sealed class QuestUseConsumable : Quest, ICounts<Deed.BoostStarted>
{
    [GteInt(1)] private int m_NumberOfConsumables;
    [NotNull, Validate] private BoostIDField? m_Boost;

    public override int GetTotalSubTaskCount => m_NumberOfConsumables;

    public BoostID? BoostID => m_Boost?.BoostID;

    /// <summary>
    /// Null until a boost ID is set and the manager exists; Wording then falls back to
    /// MissionText.None.
    /// </summary>
    public BoostBase? Boost => m_Boost is { IsSet: true } && BoostManager.Instance != null ? BoostManager.Instance.GetBoost(BoostID) : null;

    protected override MissionText Wording => Boost is { } boost
        ? Counted(LocalisationEnum.Mission_UseConsumable).Showing("Consumable", boost.BoostName, boost.BoostName)
        : MissionText.None;

    public int Count(Deed.BoostStarted deed) => deed.Boost == Boost ? 1 : 0;
}
