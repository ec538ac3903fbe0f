/*
 * Answers a MultiplierReached deed with 1 if its multiplier is at least m_MultiplierLevel, else
 * with 0: for level 5, both 5 and 6 give 1.
 */
namespace Zimbler.Quests;

/// <summary>Get the score multiplier this high.</summary>
public sealed class QuestReachXMultiplier : CostumeQuest, ICounts<Deed.MultiplierReached>
{
    [GteInt(1)] private int m_MultiplierLevel;

    public override int GetTotalSubTaskCount => m_MultiplierLevel;

    public int MultiplierLevel => m_MultiplierLevel;

    protected override MissionText Wording => new(LocalisationEnum.Mission_ReachXMultiplier, m_MultiplierLevel);

    public int Count(Deed.MultiplierReached deed) => deed.Multiplier >= m_MultiplierLevel ? 1 : 0;
}
