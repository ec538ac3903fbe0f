/*
 * Supplies just the target and the wording; the counting and the restrictions are inherited from
 * FinishQuest.
 */
namespace Zimbler.Quests;

/// <summary>Finish some levels.</summary>
public sealed class QuestCompleteXLevels : FinishQuest
{
    [GteInt(1)] private int m_NumberOfLevels;

    public override int GetTotalSubTaskCount => m_NumberOfLevels;

    protected override MissionText Wording => Counted(LocalisationEnum.Mission_CompleteXLevels);
}
