/*
 * Shows progress, stars, lives and buttons around the map, and passes the player's wish to leave
 * on to it. OnPushedToStack resets the panel and subscribes to the map's views, InitialSetup opens
 * the map through Begin, and OnPoppedFromStack undoes the subscription. A new view is only noted
 * in m_ActualView; OnFrame tells the animator once the HUD is visible. The map sends the
 * completion values through PlanetUnlockedUI and PlanetLockedUI.
 */
using View = Zimbler.Hub.PlanetMenuController.View;

namespace Zimbler.Hub;

/// <summary>The panel around the galaxy map. It keeps to the margins, and its <see cref="InitialSetup"/> is what opens the map.</summary>
public sealed partial class NavigationHUD : UIPanel, IBackButtonHandler
{
    [Authored] private SceneObject m_HUD = null!;
    [Authored] private SceneObject m_Border = null!;
    [Authored] private SceneObject m_PlanetInfo = null!;
    [Authored] private SceneObject m_StarCounter = null!;
    [Authored] private SceneObject m_DisabledControlsPanel = null!;
    [Authored] private Animator m_Animator = null!;
    [Authored] private Animator m_StellaAnimator = null!;
    [Authored] private Label m_CompletionText = null!;

    /// <summary>Names the planet or sector whose part the bar shows.</summary>
    [Authored] private Label m_CompletionPlace = null!;
    [Authored] private Slider m_CompletionSlider = null!;
    [Authored] private Button m_BackButton = null!;
    [Authored] private Button m_ShipButton = null!;
    [Authored] private CountingNumber _starNumber = null!;
    [Authored] private CanvasImage m_EnergySlider = null!;
    [Authored] private CountingNumber m_EnergyText = null!;
    [Authored] private NavigationXPBar m_XPBar = null!;
    [Authored] private PanelZimbler m_ZimblerModel = null!;
    [Authored] private UntilFollowed m_TurnHint = null!;
    [Authored] private UntilFollowed m_TravelHint = null!;

    /// <summary>Whether the back key counts.</summary>
    [Authored] private bool m_InitialLevelsCompleted;

    // Neither has a value while the planet is locked.
    private int? m_CurrentPlanetPercentComplete;
    private int? m_CurrentSectorPercentComplete;
    /// <summary>
    /// The view the animator was last told. None makes OnFrame tell it again.
    /// </summary>
    private View m_CurrentView;
    /// <summary>
    /// The view the map last reported. It can run ahead of m_CurrentView while the HUD is hidden.
    /// </summary>
    private View m_ActualView;

    /// <summary>Something of the panel's own covers the map, so keys and drags are not the map's either.</summary>
    public bool HoldsInput => m_ConfirmUpgradePopUP.ActiveSelf || m_Quests.IsCollecting;

    private static PlanetMenuController Map => PlanetMenuController.Instance;

    public void InitialSetup(bool attemptSectorUnlock, View startingView, Action? callback)
    {
        m_StarCounter.SetActive(GameController.Instance.SagaEnable);
        Map.Begin(this, attemptSectorUnlock, startingView, callback);
        // Loaded before UpgradeConfig, which would otherwise give the hero whatever index this
        // panel held before.
        activatedSkill = GameProgress.Instance.LastSkillActivated;
        UpgradeConfig();
    }

    public override void OnPushedToStack()
    {
        ToggleHUD(true);
        SetUIInput(true);
        HideUpgradeConfirmation();
        // Before the ship is reached there is nowhere to go back to, so these are hidden. The
        // hidden back button also makes OnBack ignore the key.
        bool aboard = GameController.Instance.ReachedSpaceship;
        SceneObject[] shipOnly = [m_BackButton.SceneObject, m_ShipButton.SceneObject, m_ZimblerModel.SceneObject, m_Border, m_PlanetInfo, m_CloseMissionPopupButton];
        Array.ForEach(shipOnly, element => element.SetActive(aboard));
        m_StellaAnimator.SceneObject.SetActive(false);
        m_ZimblerModel.SetUpZimblerOutfit();
        // Removed again in OnPoppedFromStack. A view that began earlier is not reported again, so
        // the line below reads it from the map.
        Map.OnStartView += OnStartView;
        (m_ActualView, m_Level, m_LevelInfoShown) = (Map.CurrentView, null, false);
    }

    public override void OnPoppedFromStack()
    {
        // The map may already be destroyed when the panel goes, and then there is nothing to give
        // back.
        if (Map != null)
        {
            Map.OnStartView -= OnStartView;
            m_Quests.EndSequence();
            DropQuestIconWait();
        }
    }

    /// <summary>Hidden under a full-screen panel, the animator has forgotten everything.</summary>
    public override void OnShow()
    {
        // Forgets the view, so the next OnFrame sends its trigger to the reset animator again. The
        // card's state is restored directly below.
        m_CurrentView = View.None;
        m_Animator.SetBool("ShowLevelInfo", m_LevelInfoShown);
    }

    /// <summary>A prize may have brought the coins for an upgrade.</summary>
    public override void OnGainedFocus() => ShowUpgradePrice();

    public void PlanetUnlockedUI(PlanetInstance planet, SectorInstance sector) => ShowPlanetInfo(
        Percent(planet.Data.TotalCompleted, planet.Data.TotalToCompleteOnPlanet), Percent(sector.Data.TotalCompleted, sector.Data.TotalToCompleteInSector));

    /// <summary>
    /// Null stands for unknown and shows as ???, which is different from 0%.
    /// </summary>
    public void PlanetLockedUI() => ShowPlanetInfo(null, null);

    public void OnPlanetChanged()
    {
        m_Animator.SetTrigger("PlanetChange");
        // Another planet also means another sector, so both parts of the panel change.
        m_Animator.SetTrigger("SectorChange");
        m_TravelHint.Follow();
    }

    public void OnSectorChanged()
    {
        m_Animator.SetTrigger("SectorChange");
        m_TurnHint.Follow();
    }

    public void PlayZimblerTeleport() => m_Animator.SetTrigger("Play");

    public void PlayStellarOnTeleport() => m_StellaAnimator.SetTrigger("Play");

    public void ToggleHUD(bool shown) => m_HUD.SetActive(shown);

    public void DisableAllInput(bool disabled) => m_DisabledControlsPanel.SetActive(disabled);

    public void SetUIInput(bool allowed) => m_BackButton.Interactable = m_ShipButton.Interactable = allowed;

    public void ShowXP() => m_Animator.SetTrigger("XP_On");

    public void HideXP() => m_Animator.SetTrigger("XP_Off");

    public void ShowXPReward(int startAmount, int amountToAdd, int startLevel, Action? callback)
    {
        ShowXP();
        StartRoutine(AwardOnceVisible());

        IEnumerator<Wait> AwardOnceVisible()
        {
            // ShowXP only sets a trigger, so the bar may not be active yet when the routine
            // starts.
            yield return Wait.Until(() => m_XPBar.SceneObject.ActiveInHierarchy);
            // The two are joined into one call: the caller's callback runs first, then the bar is
            // hidden. With a null callback only HideXP remains.
            m_XPBar.StartAwardRoutine(startAmount, amountToAdd, startLevel, callback + HideXP);
        }
    }

    [Callable]
    public void ButtonEvent_BackToShip()
    {
        // The lock is tried last, so it is not taken when the map refuses input anyway.
        if (Map.AcceptsInput && UserInputLock.AttemptLock())
        {
            Map.BackButton();
        }
    }

    [Callable]
    public void OnClick_BackToShip()
    {
        if (Map.AcceptsInput)
        {
            Map.DirectBackToShip();
        }
    }

    /// <summary>Closes what lies over the back button, or else presses that if it could be pressed.</summary>
    public void OnBack()
    {
        if (m_ConfirmUpgradePopUP.ActiveSelf)
        {
            HideUpgradeConfirmation();
        }
        else if (m_Quests.IsOpen && Map.AcceptsInput)
        {
            m_Quests.HidePopup();
        }
        else if (m_InitialLevelsCompleted && m_BackButton is { IsActiveAndEnabled: true, Interactable: true })
        {
            ButtonEvent_BackToShip();
        }
    }

    protected override void OnFrame()
    {
        ShowLives();
        // While the HUD is hidden the difference is left standing, so the change is made up for
        // once it shows. Lives are updated above this return and so go on regardless.
        if (m_ActualView == m_CurrentView || !m_HUD.ActiveInHierarchy)
        {
            return;
        }

        m_CurrentView = m_ActualView;
        if (m_CurrentView != View.None)
        {
            m_Animator.SetTrigger($"{m_CurrentView}View");
            ShowCompletion();
        }

        // A level can be chosen only in the sector view, so the card leaves with it, also when the
        // view is None.
        if (m_CurrentView != View.Sector)
        {
            HideLevelDetails();
        }
    }

    /// <summary>
    /// Cuts off and does not round up, so 199 of 200 gives 99. A total of 0 gives 0 and avoids the
    /// division.
    /// </summary>
    private static int Percent(int done, int total) => total == 0 ? 0 : (int)((float)done / total * 100f);

    private void OnStartView(View view, int planet, int sector) => m_ActualView = view;

    private void ShowPlanetInfo(int? planetPercent, int? sectorPercent)
    {
        (m_CurrentPlanetPercentComplete, m_CurrentSectorPercentComplete) = (planetPercent, sectorPercent);
        _starNumber.Show(Wallet.Stars);
        m_EnergyText.Show(LivesManager.Instance.NumberOfLives);
        ShowCompletion();
    }

    private void ShowCompletion()
    {
        bool fromAfar = Map.CurrentView == View.Galaxy;
        // From afar the bar stands for the whole planet, nearer for the current sector. A null
        // percentage shows ???, hides the name and empties the bar.
        int? percent = fromAfar ? m_CurrentPlanetPercentComplete : m_CurrentSectorPercentComplete;
        m_CompletionText.Text = percent == null ? "???" : $"{percent}%";
        m_CompletionPlace.Text = fromAfar ? Map.CurrentSector.Planet.PlanetName : Texts.Of(LocalisationEnum.MissionComplete, $"{Map.CurrentSector.Index + 1}");
        m_CompletionPlace.SceneObject.SetActive(percent != null);
        // The slider runs from 0 to 1, so 45 percent becomes 0.45.
        m_CompletionSlider.Value = (percent ?? 0) / 100f;
    }

    private void ShowLives()
    {
        m_EnergyText.CountTo(LivesManager.Instance.NumberOfLives);
        m_EnergySlider.Fill = LivesManager.Instance.NextLifeProgress;
    }
}
