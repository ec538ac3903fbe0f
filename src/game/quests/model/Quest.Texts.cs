namespace Zimbler.Quests;

// How a quest reads: the task's own sentence, with a clause for everything that a run must keep to.
public abstract partial class Quest
{
    public string TranslatedDescriptionRaw => Worded(GetTranslatedDescriptionExport(), (restriction, text) => restriction.ConcatToQuestTextExport(text),
        (tags, text) => $"{tags} {text}");

    protected abstract MissionText Wording { get; }

    public static string TranslatedTag(CharacterManager.eTags tag) => LocalisationManager.Instance.GetLocalisation($"CostumeTag_{tag}");

    public string GetTranslatedDescription() => Wording.Worded(withIcon: true);

    public string GetTranslatedDescriptionExport() => Wording.Worded(withIcon: false);

    /// <param name="colour">That of the label, to which the text returns after a coloured word.</param>
    public string TranslatedSimpleDescriptionWithTagsAndRestrictions(Colour colour) =>
        Worded(GetTranslatedDescription(), (restriction, text) => restriction.ConcatToQuestText(text, colour), MissionText.Preceded);

    public string TranslatedDescriptionWithTagsAndRestrictions(Colour? colour = null) =>
        $"{TranslatedSimpleDescriptionWithTagsAndRestrictions(colour ?? Colour.White)} ({GetCompleteSubTaskCount}/{GetTotalSubTaskCount})";

    /// <summary>A text in which {0} is the progress and {1} the total.</summary>
    protected MissionText Counted(LocalisationEnum key) => new(key, GetCompleteSubTaskCount, GetTotalSubTaskCount);

    private string Worded(string text, Func<QuestRestriction, string, string> addRestriction, Func<string, string, string> addTags)
    {
        text += MissionSector != null ? $" {Texts.Of(LocalisationEnum.MissionParameter_ThisSector)}" : "";
        text += MustBeDoneInOneLevel ? $" {Texts.Of(LocalisationEnum.MissionParameter_OneRun)}" : "";
        text += MustBeDoneWithoutDying ? $" {Texts.Of(LocalisationEnum.MissionParameter_NoDeaths)}" : "";
        text = Restrictions.Aggregate(text, (soFar, restriction) => addRestriction(restriction, soFar));
        return CostumeTags.Count == 0
            ? text
            : addTags(string.Concat(CostumeTags.Select(tag => Texts.Of(LocalisationEnum.UseCostumeTag).Replace("{Tag}", TranslatedTag(tag)))), text);
    }
}
