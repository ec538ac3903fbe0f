namespace Zimbler.Quests;

/// <summary>The player's own clock must show day or night. The light of the level does not matter.</summary>
public sealed record TimeOfDayQuestRestriction(eTimeOfDay TimeOfDay) : QuestRestriction(eRestrictionType.TimeOfDay)
{
    public override bool CurrentlyValidForRestriction => TimeOfDay == (Time.LocalNow.Hour is >= 6 and < 18 ? eTimeOfDay.Day : eTimeOfDay.Night);

    public override string ConcatToQuestText(string text, Colour colour) =>
        $"{text} {Texts.Of(TimeOfDay == eTimeOfDay.Day ? LocalisationEnum.MissionParameter_TimeDay : LocalisationEnum.MissionParameter_TimeNight)}";
}
