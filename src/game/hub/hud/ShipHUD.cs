using static Zimbler.Hub.ShipTaskIcons;

namespace Zimbler.Hub;

/// <summary>The panel over the ship: money, lives and settings along the top, the strip of tasks along the bottom.</summary>
public sealed class ShipHUD : UIPanel
{
    [Authored] private ShipTaskIcons m_ShipTaskIcons = null!;
    [Authored] private Transform m_Purse = null!;
    [Authored] private SceneObject m_SettingsButton = null!;
    [Authored] private int m_TapsToShowSettingsButton;
    [Authored] private float m_MaxTimeBetweenSettingsTaps = 1f;
    [Authored] private int m_SettingsButtonTapCount;
    [Authored] private CountingNumber m_CoinsText = null!;
    [Authored] private CountingNumber m_GemsText = null!;
    [Authored] private CountingNumber m_EnergyText = null!;
    [Authored] private CanvasImage m_EnergySlider = null!;

    private float m_SettingsTapsTimer;

    /// <summary>A prize has been shown since the counters were last free.</summary>
    private bool m_PrizeShown;

    public ShipTaskIcons Strip => m_ShipTaskIcons;

    public int GemsShown => m_GemsText.Shown;

    private static LivesManager Lives => LivesManager.Instance;

    public static void PreventInteraction(Button button) => button.Interactable = false;

    public static void AllowInteraction(Button button) => button.Interactable = true;

    /// <summary>Whether a thing aboard, seen in these pixels, reaches up behind the counters or the settings.</summary>
    public bool Hides(Rect seen) => Hides(seen, m_Purse) || Hides(seen, m_SettingsButton.Transform);

    public void UpdateEnergy() => m_EnergySlider.Fill = Lives.NextLifeProgress;

    public void ShowHUD(VisibilityChanger reason)
    {
        RefreshTaskIcons();
        m_ShipTaskIcons.ShowTaskIcons(reason);
    }

    public void HideHUD(VisibilityChanger reason) => m_ShipTaskIcons.HideTaskIcons(reason);

    public void RefreshTaskIcons() => m_ShipTaskIcons.RefreshTaskIcons();

    public void CreateFixedShopButton() => m_ShipTaskIcons.CreateFixedShopButton();

    public void DisableButtons()
    {
        this.UnknownReceiver<Button>(PreventInteraction, includeInactive: true);
        HideHUD(VisibilityChanger.HUDInput);
    }

    public void EnableButtons()
    {
        this.UnknownReceiver<Button>(AllowInteraction, includeInactive: true);
        ShowHUD(VisibilityChanger.HUDInput);
    }

    [Callable]
    public void ButtonEvent_SettingsButton()
    {
        if (ShipHubController.Instance.CurrentStatesController == ShipHubController.StatesController.Ship)
        {
            UIManager.Instance.Push<SettingsPopup1>();
        }
    }

    public override void OnPushedToStack()
    {
        ShipHubController.Instance.ShipHUD = this;
        m_SettingsButton.SetActive(m_SettingsButtonTapCount >= m_TapsToShowSettingsButton);
        m_ShipTaskIcons.Initialize();
        m_ShipTaskIcons.SlideTasksOn = true;
        ShownBalance.Coins.CatchUp();
        ShownBalance.Gems.CatchUp();
        ShownBalance.Lives.CatchUp();

        // It may have left in the middle of a camera move.
        EnableButtons();
    }

    public override void OnPoppedFromStack()
    {
        if (ShipHubController.Instance != null)
        {
            ShipHubController.Instance.ShipHUD = null;
        }
    }

    public override void OnShow() => RefreshTaskIcons();

    public override void OnGainedFocus() => ShowHUD(VisibilityChanger.HUDFocus);

    public override void OnLostFocus() => HideHUD(VisibilityChanger.HUDFocus);

    protected override void OnEnable()
    {
        ShownBalance.Coins.Show(m_CoinsText);
        ShownBalance.Gems.Show(m_GemsText);
        ShownBalance.Lives.Show(m_EnergyText);
        UpdateEnergy();
    }

    protected override void OnFrame()
    {
        CheckSettingsTaps();
        UpdateCurrencies();
        UpdateEnergy();
    }

    private static bool Hides(Rect seen, Transform element)
    {
        Rect cover = Canvas.PixelsOf(element);
        return seen.Max.Y > cover.Min.Y && seen.Max.X > cover.Min.X && seen.Min.X < cover.Max.X;
    }

    // Once a frame, and not at the payment itself: the popup that shows a prize opens right behind that.
    private void UpdateCurrencies()
    {
        UIPanel? front = UIManager.Instance.FrontPanel;

        // A scene that holds the ship may have paid a prize already that it shows only later.
        bool holdBack = !m_PrizeShown && !ShipHubController.Instance.TakesClicks;
        m_PrizeShown = front is RewardPopup || (m_PrizeShown && front != this);
        ShownBalance.Coins.Follow(m_CoinsText, holdBack);
        ShownBalance.Gems.Follow(m_GemsText, holdBack);
        ShownBalance.Lives.Follow(m_EnergyText, holdBack);
    }

    private void CheckSettingsTaps()
    {
        if (m_SettingsButtonTapCount >= m_TapsToShowSettingsButton)
        {
            m_SettingsButton.SetActive(true);
        }
        else if (m_SettingsButtonTapCount > 0 && (m_SettingsTapsTimer += Time.DeltaTime) >= m_MaxTimeBetweenSettingsTaps)
        {
            m_SettingsButtonTapCount = 0;
        }
    }
}
