/*
 * Adds the points each PointsScored deed carries, not one per deed: deeds of 300 and 200 add 500
 * towards m_NumberOfPoints.
 */
namespace Zimbler.Quests;

/// <summary>Score some points.</summary>
public sealed class QuestScoreXPoints : CostumeQuest, ICounts<Deed.PointsScored>
{
    [GteInt(1)] private int m_NumberOfPoints;
    private bool m_SingleLevel;

    public override int GetTotalSubTaskCount => m_NumberOfPoints;

    public override bool MustBeDoneInOneLevel => m_SingleLevel;

    protected override MissionText Wording => Counted(LocalisationEnum.Mission_ScoreXPoints);

    public int Count(Deed.PointsScored deed) => deed.Points;
}
