/*
 * Adds one for each CriticalHit deed, whatever it holds, towards m_NumberOfCriticalHits, and
 * leaves any demand on the outfit to CostumeQuest.
 */
namespace Zimbler.Quests;

/// <summary>Land some critical hits.</summary>
public sealed class QuestGetXCriticalHits : CostumeQuest, ICounts<Deed.CriticalHit>
{
    [GteInt(1)] private int m_NumberOfCriticalHits;
    private bool m_SingleLevel;

    public override int GetTotalSubTaskCount => m_NumberOfCriticalHits;

    public override bool MustBeDoneInOneLevel => m_SingleLevel;

    protected override MissionText Wording => Counted(LocalisationEnum.Mission_GetXCriticalHits).Showing("CriticalHit", "CriticalHit");

    public int Count(Deed.CriticalHit deed) => 1;
}
