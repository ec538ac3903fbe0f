namespace Zimbler.Hub;

/// <summary>The top room. The story and the map reach the navigation machine through it.</summary>
public sealed class CockpitRoom : ShipRoomBase
{
    private const string m_FadeRoomBool = "FadeRoom";
    private const float StarFlightSeconds = 1.8f;

    /// <summary>An award that fills more of a level than this has the player's whole attention.</summary>
    private const float GrippingShare = 0.8f;

    [Authored] private Animator m_Animator = null!;
    [Authored] private NavigationMachine m_NavigationMachine = null!;
    [Authored] private Animator m_AnimationSagaStar = null!;

    private bool m_AnimationReciveStar;

    public Transform NavigationMachineLocation => m_NavigationMachine.Transform;

    /// <summary>The cockpit goes dark with it, until a scan or the map lights it again.</summary>
    public void ShowStaticScreen()
    {
        m_Animator.SetBool(m_FadeRoomBool, true);
        m_NavigationMachine.SetStaticState();
    }

    public void ShowNarrativeScreen() => m_NavigationMachine.SetNarrativeState();

    public void ShowWaitForQuestScreen() => m_NavigationMachine.SetWaitForQuestState();

    public void ShowMapScreen()
    {
        m_Animator.SetBool(m_FadeRoomBool, false);
        m_NavigationMachine.SetNavigationState(showPlanet: true);
    }

    public void PlayScanningSequence(Action? callback, bool galaxyScan)
    {
        m_Animator.SetBool(m_FadeRoomBool, false);
        m_NavigationMachine.PlayScanningSequence(callback, galaxyScan);
    }

    public void UpdateCurrencies() => m_NavigationMachine.UpdateCurrencies();

    /// <summary>A star flies into the machine. One that comes during that flight is dropped.</summary>
    public void ReciveSagaStar(ushort amount)
    {
        if (!m_AnimationReciveStar)
        {
            StartRoutine(ReceiveStar(amount));
        }
    }

    /// <summary>Only shows an award. For a small one the caller is called back as soon as the camera is there.</summary>
    public void TriggerXPSequence(int start, int add, int level, Action? callback)
    {
        Hub.HideShipHUD(ShipTaskIcons.VisibilityChanger.Cutscene);
        bool locked = (start + add) / (float)GenericDataManager.Instance.XPData.ShipXPRequired(level + 1) > GrippingShare;
        FocusOnRoom(-1f, 0f, false, true, ShipHubController.RoomOffsets.Centre, () =>
        {
            Hub.ShowShipHUD(ShipTaskIcons.VisibilityChanger.Cutscene);
            if (locked)
            {
                Hub.PreventAllInput();
                m_Animator.SetBool(m_FadeRoomBool, true);
                callback += () => m_Animator.SetBool(m_FadeRoomBool, false);
            }
            else
            {
                callback?.Invoke();
            }

            m_NavigationMachine.TriggerXPSequence(start, add, level, locked, locked ? callback : null);
        });
    }

    public void TriggerLevelUpSequence(Action? callback) => FocusOnRoom(
        -1f, Hub.GetZoomLevel(ShipHubController.ZoomLevels.CinematicFullZoomDistance), false, true, ShipHubController.RoomOffsets.Centre, () =>
        {
            Hub.PreventAllInput();
            m_NavigationMachine.TriggerLevelUpSequence(callback);
        });

    private IEnumerator<Wait> ReceiveStar(ushort amount)
    {
        m_AnimationReciveStar = true;
        m_AnimationSagaStar.SetTrigger("Recive");
        yield return Wait.Seconds(StarFlightSeconds);
        Wallet.AddStars(amount);
        UpdateCurrencies();
        m_AnimationReciveStar = false;
    }
}
