namespace Zimbler.Lifecycle;

/// <summary>The panel on which the level-end summary plays, in front of the hero's ascent: its pages, and the menu that ends it.</summary>
public sealed class LevelSummaryPanel : UIPanel
{
    private const float FadeSeconds = 0.5f;

    [Authored] private Label m_LevelName = null!;
    [Authored] private SceneObject m_MenuSummary = null!;
    [Authored] private LevelSummaryUIPanel m_CollectableUIPanel = null!;
    [Authored] private LevelSummaryUIPanel m_ScoreUIPanel = null!;
    [Authored] private LevelSummaryUIPanel m_OutfitUIPanel = null!;
    [Authored] private LevelSummaryUIPanel m_EventUIPanel = null!;
    [Authored] private LevelSummaryUIPanel m_MissionUIPanel = null!;
    [Authored] private Animator m_MenuButtons = null!;

    private bool m_HasChosen;

    public LevelSummaryUIPanel CollectableUIPanel => m_CollectableUIPanel;

    public LevelSummaryUIPanel ScoreUIPanel => m_ScoreUIPanel;

    public LevelSummaryUIPanel OutfitUIPanel => m_OutfitUIPanel;

    public LevelSummaryUIPanel EventUIPanel => m_EventUIPanel;

    public LevelSummaryUIPanel MissionUIPanel => m_MissionUIPanel;

    public SceneObject CollectablesPanel => m_CollectableUIPanel.SceneObject;

    public SceneObject ScorePanel => m_ScoreUIPanel.SceneObject;

    public SceneObject OutfitPanel => m_OutfitUIPanel.SceneObject;

    public SceneObject EventPanel => m_EventUIPanel.SceneObject;

    public SceneObject MissionPanel => m_MissionUIPanel.SceneObject;

    public override void OnPushedToStack()
    {
        m_HasChosen = false;
        m_LevelName.Text = GeneratedTrackManager.Instance.CurrentLevelMeta?.LocalisedName ?? "";
    }

    /// <summary>Until the saga has begun the summary always ends by itself.</summary>
    public void MenuAutomatically(bool menuAutomatically)
    {
        bool hasMenu = !menuAutomatically && GameController.Instance.SagaEnable;
        m_MenuSummary.SetActive(hasMenu);
        LevelSummaryManager.Instance.MenuAutomatically(!hasMenu);
    }

    [Callable]
    public void OnClickMenu()
    {
        if (Choose())
        {
            m_MenuSummary.GetComponent<Animator>()!.Play("menu_exit");
            Leave();
        }
    }

    [Callable]
    public void OnClickPlay()
    {
        if (GameController.Instance.SagaEnable)
        {
            OnClickMenu();
        }
        else
        {
            LeaveCovered("GoPlanet");
        }
    }

    [Callable]
    public void OnClickReset() => LeaveCovered("ResetLevel");

    /// <summary>Only the first choice counts: the back key still gets through while the screen fades.</summary>
    private bool Choose() => !m_HasChosen && (m_HasChosen = true);

    /// <param name="wish">The preference that tells the map what to do next. The map also uncovers the screen.</param>
    private void LeaveCovered(string wish)
    {
        if (Choose())
        {
            UIManager.Instance.FadeIn(FadeSeconds, () =>
            {
                Preferences.SetInt(wish, 1);
                Leave();
            });
        }
    }

    private void Leave()
    {
        m_MenuButtons.SetTrigger("Close");
        LevelSummaryManager.Instance.EndLevel();
    }
}
