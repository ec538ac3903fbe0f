namespace Zimbler.Lifecycle;

/// <summary>The mission of the level that the track holds, and how far this run has come with it.</summary>
public sealed class MissionBox : Component
{
    [Authored] private Label _missionDescription = null!;
    [Authored] private Slider _missionProgressionSlider = null!;
    [Authored] private Label _missionProgressionText = null!;
    [Authored] private SceneObject _missionProgression = null!;
    [Authored] private SceneObject _star = null!;

    private static Quest? Mission =>
        QuestManager.Instance.GetCurrentQuestForLevel(GeneratedTrackManager.Instance.CurrentLevelField, ignoreAvailability: false);

    /// <summary>Before the run: only what is asked. False when the level has no mission.</summary>
    public bool Describe()
    {
        Quest? mission = Mission;
        Show(mission?.TranslatedSimpleDescriptionWithTagsAndRestrictions(Colour.White) ?? "", star: false);
        return mission != null;
    }

    /// <summary>A mission that is out of reach, as one without deaths is after a death, leaves the box empty.</summary>
    public void ShowDescription(bool withProgress, bool withStar)
    {
        if (Mission is not { } mission)
        {
            Show(Texts.Of(LocalisationEnum.AllMissionsCompleted), star: true);
        }
        else if (QuestManager.LevelQuestLog.GetTotalRunProgress(mission) is { } done)
        {
            int total = mission.GetTotalSubTaskCount;
            Show(mission.TranslatedSimpleDescriptionWithTagsAndRestrictions(Colour.White), withStar);
            _missionProgression.SetActive(withProgress);
            _missionProgressionText.Text = done < total ? $"{done}/{total}" : Texts.Of(LocalisationEnum.QuestComplete);
            _missionProgressionSlider.Value = done < total ? (float)done / total : 1f;
        }
        else
        {
            HideDescription();
        }
    }

    public void HideDescription() => Show("", star: false);

    // An empty box takes no room.
    private void Show(string description, bool star)
    {
        SceneObject.SetActive(description != "");
        _missionDescription.Text = description;
        _star.SetActive(star);
        _missionProgression.SetActive(false);
    }
}
