/*
 * Drives the cockpit screen and its counters. Each screen setter goes through ShowScreen, which
 * sets one animator trigger and records the state that ShipClick later branches on.
 * PlayScanningSequence starts the Scan routine, which flies the camera in and then holds it on the
 * follow transform until PostScanFunctionality clears m_CameraFollowing, frees the input, shows
 * the result and runs the stored callback. Apart from that, OnFrame keeps the star and gem labels
 * in step with the balance.
 */
namespace Zimbler.Hub;

/// <summary>The way from the ship to the map. What a click does depends on what its screen shows.</summary>
public sealed partial class NavigationMachine : InRoomObject
{
    private const string m_ReadyToScanTrigger = "Machine_ReadyToScan";
    private const string m_ScanningTrigger = "Machine_Scanning";
    private const string m_StaticTrigger = "Machine_Off";
    private const string m_NavigationPlanetTrigger = "PlanetFoundIdle";
    private const string m_NavigationGalaxyTrigger = "GalaxyFoundIdle";
    private const string m_PlanetFoundBool = "PlanetFound";

    /// <summary>
    /// ShowScreen resets these before it sets one. A screen trigger missing here could stay pending
    /// and fire after a later screen was asked for.
    /// </summary>
    private static readonly string[] s_ScreenTriggers =
        [m_ReadyToScanTrigger, m_ScanningTrigger, m_StaticTrigger, m_NavigationPlanetTrigger, m_NavigationGalaxyTrigger];

    [Authored] private Animator m_Animator = null!;

    /// <summary>Seconds.</summary>
    [Authored] private float m_MinTransitionToScanSpeed = 1f;
    [Authored] private Transform m_CameraFollowTransform = null!;
    [Authored] private Label m_StarsText = null!;
    [Authored] private Label m_GemsText = null!;
    [Authored] private SceneObject m_StarCounter = null!;
    [Authored] private SceneObject m_WaitForTaskFlow = null!;

    /// <summary>
    /// Starts as Coins, so ShowCoinCounter leaves the animator alone until another counter has been
    /// shown.
    /// </summary>
    private CounterState m_CurrentCounterState = CounterState.Coins;
    private bool m_CameraFollowing;
    private bool m_GalaxyScan;
    private Action? m_PostScanCallback;
    /// <summary>
    /// The pair last written to the labels. OnFrame compares it with Balance, so the labels are
    /// rewritten only after a change.
    /// </summary>
    private (int Stars, int Gems) m_Counted;

    public enum ScreenState { Static, Narrative, Navigation, Scanning, StaticWaitForTask }

    public enum CounterState { Coins, XP, Gems }

    public ScreenState CurrentScreenState { get; private set; } = ScreenState.Navigation;

    private static ShipHubController Hub => ShipHubController.Instance;

    /// <summary>A blue coin counts once it has flown into the purse above.</summary>
    private static (int Stars, int Gems) Balance => (Wallet.Stars, Hub.ShipHUD?.GemsShown ?? Wallet.CurrencyGems);

    public void SetStaticState() => ShowScreen(ScreenState.Static, m_StaticTrigger);

    public void SetNarrativeState() => ShowScreen(ScreenState.Narrative, m_ReadyToScanTrigger);

    public void SetWaitForQuestState() => ShowScreen(ScreenState.StaticWaitForTask, m_StaticTrigger);

    public void SetScanningState() => ShowScreen(ScreenState.Scanning, m_ScanningTrigger);

    public void SetNavigationState(bool showPlanet) =>
        ShowScreen(ScreenState.Navigation, showPlanet ? m_NavigationPlanetTrigger : m_NavigationGalaxyTrigger);

    [Callable]
    public void ShowCoinCounter() => ShowCounter(CounterState.Coins);

    public void ShowXPCounter() => ShowCounter(CounterState.XP);

    [Callable]
    public void ShowGemCounter() => ShowCounter(CounterState.Gems);

    public void UpdateCurrencies()
    {
        m_Counted = Balance;
        m_StarsText.SetNumber(m_Counted.Stars);
        m_GemsText.SetNumber(m_Counted.Gems);
    }

    /// <summary>
    /// Both fields are set before the routine starts, because Scan reads m_GalaxyScan in its first
    /// step.
    /// </summary>
    public void PlayScanningSequence(Action? callback, bool galaxyScan)
    {
        (m_PostScanCallback, m_GalaxyScan) = (callback, galaxyScan);
        StartRoutine(Scan());
    }

    /// <summary>
    /// Has to be called to end a scan: until m_CameraFollowing is false, Scan goes on setting the
    /// camera position every frame.
    /// </summary>
    public void PostScanFunctionality()
    {
        m_CameraFollowing = false;
        Hub.AllowAllInput();
        SetNavigationState(!m_GalaxyScan);
        // Comes last, so that the callback finds the input allowed and the Navigation state set,
        // and a screen it asks for itself is not overwritten.
        OneShot.Run(ref m_PostScanCallback);
    }

    public override void ShipClick()
    {
        base.ShipClick();
        // Static and Scanning have no case, so a click then does no more than the base class does.
        // The same goes for Navigation while the hub is under a states controller other than Ship.
        switch (CurrentScreenState)
        {
            case ScreenState.Narrative:
                FirstPlayFunnel.Reach(EarlyAccess.Funnel.LevelSelectOpen, "Level Select Open");
                RunActionCompleteCallback();
                break;
            case ScreenState.Navigation when Hub.CurrentStatesController == ShipHubController.StatesController.Ship:
                UIManager.Instance.ClearStack();
                PlanetMenuController.Open(
                    attemptSectorUnlock: true, Hub.BuildSectorToUnlockList() ? PlanetMenuController.View.Planet : PlanetMenuController.View.Sector, RunActionCompleteCallback);
                break;
            case ScreenState.StaticWaitForTask:
                m_WaitForTaskFlow.Copy(Transform);
                break;
        }
    }

    protected override void OnStart()
    {
        UpdateCurrencies();
        m_StarCounter.SetActive(GameController.Instance.SagaEnable);
    }

    protected override void OnFrame()
    {
        if (m_Counted != Balance)
        {
            UpdateCurrencies();
        }
    }

    // Of several screens asked for in one frame, the last has to win.
    private void ShowScreen(ScreenState state, string trigger)
    {
        Array.ForEach(s_ScreenTriggers, m_Animator.ResetTrigger);
        m_Animator.SetTrigger(trigger);
        CurrentScreenState = state;
    }

    private void ShowCounter(CounterState counter)
    {
        // Without this, asking for the counter already shown would set its button trigger again.
        if (counter == m_CurrentCounterState)
        {
            return;
        }

        m_CurrentCounterState = counter;
        foreach (CounterState each in Enum.GetValues<CounterState>())
        {
            // For Gems, both Gems triggers are set and those of Coins and XP are reset, so an
            // earlier request still pending cannot win. The names are built from the enum members,
            // so renaming a member means renaming its triggers in the animator.
            Action<string> change = each == counter ? m_Animator.SetTrigger : m_Animator.ResetTrigger;
            change($"ButtonPressed_{each}");
            change($"ShowCounter_{each}");
        }
    }

    private IEnumerator<Wait> Scan()
    {
        m_Animator.SetBool(m_PlanetFoundBool, !m_GalaxyScan);
        (Vector3 from, Vector3 to) = (Hub.ShipCamera.Transform.Position, m_CameraFollowTransform.Position);
        // Distance sets the duration, down to a minimum. With a multiplier of 5 and a minimum of
        // 1, a distance of 10 takes 2 seconds, and a distance of 2 takes 1 second instead of 0.4.
        float seconds = MathF.Max(Vector3.Distance(from, to) / Hub.ZoomSpeedMultiplier, m_MinTransitionToScanSpeed);

        // The move's end frees the input, and so does the end of one that replaces it: the scan takes it back either way.
        Hub.StartCameraTransition(from, to, seconds, false, Hub.PreventAllInput);
        yield return Wait.Until(() => !Hub.TouchControls.IsInTransition);
        Hub.PreventAllInput();
        m_CameraFollowing = true;
        SetScanningState();
        while (m_CameraFollowing)
        {
            // Read anew each frame, so the camera keeps up if the transform itself is moving.
            Hub.SetCameraPosition(m_CameraFollowTransform.Position);
            yield return Wait.NextFrame;
        }
    }
}
