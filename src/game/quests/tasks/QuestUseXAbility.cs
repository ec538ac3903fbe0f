namespace Zimbler.Quests;

/// <summary>Use an ability some times. Nothing in the game counts this, so it can only be skipped.</summary>
public sealed class QuestUseXAbility : Quest
{
    [GteInt(1)] private int m_NumberOfTimes;

    public override int GetTotalSubTaskCount => m_NumberOfTimes;

    protected override MissionText Wording => Counted(LocalisationEnum.Mission_UseXAbility).Showing("Consumable", "Ability");
}
