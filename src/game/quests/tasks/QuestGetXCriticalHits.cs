namespace Zimbler.Quests;

/// <summary>Land some critical hits.</summary>
public sealed class QuestGetXCriticalHits : CostumeQuest
{
    [GteInt(1)] private int m_NumberOfCriticalHits;
    private bool m_SingleLevel;

    public override eQuestType QuestType => eQuestType.GetXCriticalHits;

    public override int GetTotalSubTaskCount => m_NumberOfCriticalHits;

    public override bool MustBeDoneInOneLevel => m_SingleLevel;

    protected override MissionText Wording => Counted(LocalisationEnum.Mission_GetXCriticalHits).Showing("CriticalHit", "CriticalHit");
}
