namespace Zimbler.Presentation;

/// <summary>The settings. Each acts at once, and all are saved when the popup closes.</summary>
public sealed partial class SettingsPopup1 : UIPanel, IBackButtonHandler
{
    private const float ClosingSeconds = 0.4f;

    private static readonly (LanguageEnum Id, string Name)[] s_Languages = [(LanguageEnum.en, "English"), (LanguageEnum.pt_br, "Portuguese (BR)")];

    [Authored] private Label m_UserIDText = null!;
    [Authored] private Label m_OutfitNameText = null!;
    [Authored] private Label m_UserLevelText = null!;
    [Authored] private Label m_UserScoreLevelText = null!;
    [Authored] private Label m_LanguageText = null!;
    [Authored] private Label m_QualityText = null!;
    [Authored] private CanvasImage m_IconCharacter = null!;
    [Authored] private Animator m_AnimatorToggleSFX = null!;
    [Authored] private Animator m_AnimatorToggleMusic = null!;
    [Authored] private Slider m_SliderLevel = null!;
    [Authored] private Toggle[] m_SensibilityGroup = [];

    private static int CurrentQuality => Math.Clamp(Settings.Instance.m_QualitySettings.Value, 0, Quality.Names.Count - 1);

    private static int CurrentLanguage => Math.Max(0, Array.FindIndex(s_Languages, language => (int)language.Id == Settings.Instance.m_CurrentLanguage.Value));

    private static AudioControllerNew Volumes => AudioControllerNew.Instance;

    public override void OnPushedToStack() => GiveInputTo(ShipHubController.StatesController.Settings);

    public override void OnPoppedFromStack()
    {
        GiveInputTo(ShipHubController.StatesController.Ship);
        OnHide();
        GameController.SaveAllData(force: false);
    }

    public override void OnShow()
    {
        int sensibility = Math.Clamp(Settings.Instance.m_CurrentSensibility.Value, 0, m_SensibilityGroup.Length - 1);
        for (int i = 0; i < m_SensibilityGroup.Length; i++)
        {
            m_SensibilityGroup[i].SetQuietly(i == sensibility);
        }

        ShowSwitch(m_AnimatorToggleSFX, Volumes.VolumeSfx == 1f);
        ShowSwitch(m_AnimatorToggleMusic, Volumes.VolumeMusic == 1f);
        LocalisationManager.Instance.LoadLanguageCallback += UpdateUILocalizers;
        LoadLanguage();
        UpdateFacebookButton();
    }

    public override void OnHide() => LocalisationManager.Instance.LoadLanguageCallback -= UpdateUILocalizers;

    public void OnBack() => ClosePop();

    [Callable]
    public void ButtonEvent_CancelButton() => PopSelf();

    [Callable]
    public void OnClickUserID() => UIManager.Instance.Push<SettingsPopup>();

    [Callable]
    public void OnClickQuality()
    {
        Settings.Instance.SetQuality((CurrentQuality + 1) % Quality.Names.Count);
        KestraneMetrics.LogEventWithParameters("ChangeQualitySettings", new() { ["Quality"] = Quality.Names[CurrentQuality] });
        ShowValues();
    }

    [Callable]
    public void OnClickToggleLanguage()
    {
        Settings.Instance.m_CurrentLanguage = (int)s_Languages[(CurrentLanguage + 1) % s_Languages.Length].Id;
        LoadLanguage();
    }

    [Callable]
    public void OnClickToggleSFX(bool enable)
    {
        Volumes.VolumeSfx = enable ? 1f : 0f;
        Volumes.SaveSoundVolumes();
        ShowSwitch(m_AnimatorToggleSFX, enable);
    }

    [Callable]
    public void OnClickToggleMusic(bool enable)
    {
        Volumes.VolumeMusic = enable ? 1f : 0f;
        Volumes.SaveSoundVolumes();
        ShowSwitch(m_AnimatorToggleMusic, enable);
    }

    [Callable]
    public void OnChangeSensibility(int type)
    {
        Settings.Instance.m_CurrentSensibility = type;
        KestraneMetrics.LogEventWithParameters("ChangeSensibilitySettings", new() { ["Sensibility"] = $"{type}" });
    }

    private static void GiveInputTo(ShipHubController.StatesController owner)
    {
        if (ShipHubController.Instance != null)
        {
            ShipHubController.Instance.CurrentStatesController = owner;
        }
    }

    private static void ShowSwitch(Animator animator, bool on)
    {
        animator.GetComponent<Toggle>()!.SetQuietly(on);
        animator.SetBool("Enable", on);
    }

    private void ClosePop()
    {
        GetComponent<ClipPlayer>()!.Play("OnHide");
        PopSelfAfter(ClosingSeconds);
    }

    private void LoadLanguage()
    {
        LocalisationManager.Instance.LoadLocalisation(s_Languages[CurrentLanguage].Id.ToString());
        ShowValues();
    }

    // The panels and the ship's signs that show behind this one change their language with it.
    private static void UpdateUILocalizers()
    {
        List<IWritesTexts> writers = [];
        SceneObject.FindAll(writers);
        writers.ForEach(static writer => writer.WriteTexts());
    }

    private void ShowValues()
    {
        m_UserIDText.Text = Backend.Client.Authenticated ? Backend.Client.UserId : Texts.Of(LocalisationEnum.Unauthenticated);
        m_QualityText.Text = LocalisationManager.Instance.GetLocalisation(Quality.Names[CurrentQuality]);
        m_LanguageText.Text = s_Languages[CurrentLanguage].Name;
        if (CharacterManager.Instance.CurrentCharacter is { } outfit)
        {
            m_IconCharacter.Sprite = outfit.CharacterIcon;
            m_OutfitNameText.Text = outfit.DisplayName;
            m_UserLevelText.Text = Texts.Of(LocalisationEnum.Settings_Level, $"{outfit.Level}");
            m_UserScoreLevelText.Text = $"{outfit.XP}/{outfit.XPForNextLevel}";
            m_SliderLevel.Value = outfit.XPForNextLevel > 0 ? (float)outfit.XP / outfit.XPForNextLevel : 1f;
        }
    }
}
