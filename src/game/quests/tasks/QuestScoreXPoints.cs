namespace Zimbler.Quests;

/// <summary>Score some points.</summary>
public sealed class QuestScoreXPoints : CostumeQuest
{
    [GteInt(1)] private int m_NumberOfPoints;
    private bool m_SingleLevel;

    public override eQuestType QuestType => eQuestType.ScoreXPoints;

    public override int GetTotalSubTaskCount => m_NumberOfPoints;

    public override bool MustBeDoneInOneLevel => m_SingleLevel;

    protected override MissionText Wording => Counted(LocalisationEnum.Mission_ScoreXPoints);
}
