/*
 * Fills the card from a level's saved data and missions, brings it in or out through the animator,
 * and starts the level from it. ShowLevelDetails remembers the level, and
 * PlayCurrentlySelectedLevel hands it to the map. Hiding the card does not forget the level, so
 * playing depends on both m_Level and m_LevelInfoShown.
 */
namespace Zimbler.Hub;

// The card of the selected level, and its play button.
public sealed partial class NavigationHUD
{
    [Authored] private SceneObject m_CloseMissionPopupButton = null!;
    [Authored] private Label m_ScoreText = null!;
    [Authored] private CanvasImage m_ZimbleBeanIcon = null!;
    [Authored] private CanvasImage m_ZimbleBeanFill = null!;
    [Authored] private Label m_ZimbleBeanText = null!;
    [Authored] private CanvasImage m_RoutesIcon = null!;
    [Authored] private CanvasImage m_RoutesFill = null!;
    [Authored] private Label m_RoutesText = null!;
    [Authored] private Colour m_InactiveBarColor;
    [Authored] private Label m_MissionText = null!;
    [Authored] private Label _missionDescription = null!;

    /// <summary>For a mission whose text has none.</summary>
    [Authored] private SceneObject m_MissionPicture = null!;
    [Authored] private Label m_LevelName = null!;
    [Authored] private Label _levelNumber = null!;
    [Authored] private CanvasImage[] _stars = [];
    [Authored] private SceneObject[] _starsGlow = [];
    [Authored] private CanvasImage _bg = null!;
    [Authored] private Sprite _starCompleteSprite = null!;
    [Authored] private Sprite _starUnlockSprite = null!;
    [Authored] private Sprite _starIncompleteSprite = null!;
    [Authored] private Sprite _bgCompleteSprite = null!;
    [Authored] private Sprite _bgIncompleteSprite = null!;

    /// <summary>
    /// Set with the card, and cleared when the level is played or the panel is pushed anew. Hiding
    /// the card keeps it.
    /// </summary>
    private LevelField? m_Level;
    /// <summary>
    /// Repeats the animator's ShowLevelInfo, so that OnShow can restore it after the animator was
    /// reset.
    /// </summary>
    private bool m_LevelInfoShown;

    /// <summary>
    /// This and the two below compare state names, so they must match the states in the animator.
    /// </summary>
    public bool LevelInfoInPlaying => LevelInfoState == "HUD_LevelInformationIn";

    public bool LevelInfoOutPlaying => LevelInfoState == "HUD_LevelInformationOut";

    public bool LevelInfoIsShowing => LevelInfoState == "HUD_LevelInformationLoop";

    private string LevelInfoState => m_Animator.GetState("LevelInfo").Name;

    public void ShowLevelDetails(LevelField level)
    {
        m_Level = level;
        LevelField.LevelUserData saved = level.PersistentData;
        m_ScoreText.Text = saved.LevelPlayed ? $"{saved.HighScore}" : "----";
        m_ZimbleBeanIcon.Sprite = level.Sector.Planet.CurrencyBType?.UIImage;
        ShowFinds(m_ZimbleBeanIcon, m_ZimbleBeanFill, m_ZimbleBeanText, saved.ZimbleBeansCollectedCount, level.ZimbleBeansInLevel);
        ShowFinds(m_RoutesIcon, m_RoutesFill, m_RoutesText, saved.SecretRoutesCollectedCount, level.SecretRoutesInLevel);
        ShowMissions(level);
        _bg.Sprite = saved.LevelPlayed ? _bgCompleteSprite : _bgIncompleteSprite;
        m_LevelName.Text = level.Meta?.LocalisedName ?? "";
        // Indices count from 0 and the player counts from 1, so level index 0 reads as 1.
        _levelNumber.Text = $"{level.LevelIndex + 1}";
        m_MissionText.Text = Texts.Of(LocalisationEnum.MissionComplete, $"{level.Sector.Index + 1}");
        m_Quests.GiveWayToACard();
        DoLevelInfoIn();
    }

    public void HideLevelDetails() => DoLevelInfoOut();

    public void DoLevelInfoIn() => m_Animator.SetBool("ShowLevelInfo", m_LevelInfoShown = true);

    public void DoLevelInfoOut() => m_Animator.SetBool("ShowLevelInfo", m_LevelInfoShown = false);

    public void OnLevelChanged() => m_Animator.SetTrigger("InfoChange");

    [Callable]
    public void OnClickCloseInfo() => Map.OnClickCloseInfo();

    [Callable]
    public void PlayCurrentlySelectedLevel()
    {
        // A card that is on its way out can still be hit.
        if (m_Level == null || !m_LevelInfoShown)
        {
            return;
        }

        // Without lives the card and its level stay, so the button works again once there is a
        // life.
        if (!LivesManager.Instance.HasLives)
        {
            UIManager.Instance.Push<LivesPopup>();
            return;
        }

        // Clears m_LevelInfoShown first, so a second click on the leaving card returns early and
        // does not start the level twice.
        DoLevelInfoOut();
        StartRoutine(Map.PlayLevel(m_Level));
        m_Level = null;
    }

    /// <summary>
    /// With nothing to find in the level the icon turns to the inactive colour, the text is empty
    /// and the fill is hidden, so the player does not read 0 out of 0.
    /// </summary>
    private void ShowFinds(CanvasImage icon, CanvasImage fill, Label text, int found, int total)
    {
        icon.Colour = fill.Colour = total > 0 ? Colour.White : m_InactiveBarColor;
        text.Text = total > 0 ? Texts.OutOf(found, total) : "";
        fill.SceneObject.SetActive(total > 0);
    }

    private void ShowMissions(LevelField level)
    {
        // No current quest for the level counts as all missions completed.
        _missionDescription.Text = QuestManager.Instance.GetCurrentQuestForLevel(level, ignoreAvailability: false)
            ?.TranslatedSimpleDescriptionWithTagsAndRestrictions(Colour.White) ?? Texts.Of(LocalisationEnum.AllMissionsCompleted);
        m_MissionPicture.SetActive(!_missionDescription.Text.Contains("<sprite"));

        // Outside the saga the list is empty, which hides all the stars below.
        IReadOnlyList<Quest> missions = GameController.Instance.SagaEnable ? QuestManager.Instance.GetAllQuestsForLevel(level) : [];
        // A single mission takes the second star. Then i = 0 looks up index -1, which gives null
        // and hides the first star, and i = 1 finds mission 0. With several missions star and
        // mission share their index.
        int firstStar = missions.Count == 1 ? 1 : 0;
        for (int i = 0; i < _stars.Length; i++)
        {
            Quest? mission = missions.ElementAtOrDefault(i - firstStar);
            _stars[i].SceneObject.SetActive(mission != null);
            // Completion goes before availability in the choice of sprite, while the glow below
            // follows availability alone.
            _stars[i].Sprite = mission is { IsComplete: true } ? _starCompleteSprite : mission is { QuestIsAvailable: true } ? _starUnlockSprite : _starIncompleteSprite;
            _starsGlow[i].SetActive(mission is { QuestIsAvailable: true });
        }
    }
}
