/*
 * Adds one for each CoinSetTaken deed, whichever set it was, towards m_NumberOfCoinSets;
 * m_SingleLevel tells whether one level must suffice.
 */
namespace Zimbler.Quests;

/// <summary>Collect every coin of some sets.</summary>
public sealed class QuestCollectXCoinSets : Quest, ICounts<Deed.CoinSetTaken>
{
    [GteInt(1)] private int m_NumberOfCoinSets;
    private bool m_SingleLevel;

    public override int GetTotalSubTaskCount => m_NumberOfCoinSets;

    public override bool MustBeDoneInOneLevel => m_SingleLevel;

    protected override MissionText Wording => Counted(LocalisationEnum.Mission_CollectXCoinSets).Showing("CoinSet", "CoinSet");

    public int Count(Deed.CoinSetTaken deed) => 1;
}
