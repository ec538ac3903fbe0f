/*
 * Runs one visit of the satellite, from the click to its departure. ShipClick moves the camera
 * there, and StartSatellite then draws the prize and starts the opening. GiveOnceOpen waits for
 * the animation, gives the prize and shows the popup, whose dismissal leads to FlyOff. The saved
 * SatelliteLastAppearance ties the visits together: it is written when a prize is given, and
 * ReadyToShowSatellite measures the wait from it.
 */
namespace Zimbler.Hub;

/// <summary>Comes by every few hours with a present. From the click until it has closed, the camera is its own.</summary>
public sealed class Satellite : Component
{
    private const string m_OpenTrigger = "Open";
    private const string m_CloseTrigger = "Close";

    [Authored] private Animator m_SatelliteAnimator = null!;
    [Authored] private SatelliteContainer m_Container = null!;
    [Authored] private float m_TimeForCloseAnim;
    [Authored] private float m_WaitTimeInHours;
    [Authored] private string m_ItemBucket = "";
    [Authored] private Transform m_RewardItemParent = null!;

    /// <summary>
    /// Compares ticks in UTC. With a wait of 4 hours the satellite is due once more than 4 have
    /// passed; a saved value of 0 makes it due at once.
    /// </summary>
    public bool ReadyToShowSatellite => new TimeSpan(Time.UtcNow.Ticks - GameProgress.Instance.SatelliteLastAppearance).TotalHours > m_WaitTimeInHours;

    private static ShipHubController Hub => ShipHubController.Instance;

    public void ActivateSatellite()
    {
        Hub.SatelliteHidden = false;
        SceneObject.SetActive(true);
    }

    public void FocusOnSatellite(Action? callback)
    {
        m_Container.SceneObject.SetActive(true);
        m_Container.FocusOnSatellite(callback);
    }

    [Callable]
    public void ShipClick()
    {
        if (ReadyToShowSatellite)
        {
            FocusOnSatellite(StartSatellite);
        }
    }

    public void StartSatellite()
    {
        // Only a satellite at rest may open. A call during the opening or the closing ends here,
        // before it could draw another prize.
        if (m_SatelliteAnimator.GetState().Name != "Satellite_Inactive_Idle")
        {
            return;
        }

        Hub.PreventAllInput();
        m_SatelliteAnimator.SetTrigger(m_OpenTrigger);
        StoreItem? prize = ReplicatorItemsManager.DrawReward(m_ItemBucket);
        SetupRewardItem(prize);
        StartRoutine(GiveOnceOpen(prize));
    }

    public void SetupRewardItem(StoreItem? prize)
    {
        m_RewardItemParent.DestroyChildren();
        if (prize?.Get3DTemplatePath() is { } path && Resources.Load<SceneObject>(path) is { } model)
        {
            model.Copy(m_RewardItemParent);
            // The copy brings its own layers and has to take the satellite's.
            Generic.ForceLayer(m_RewardItemParent.SceneObject, SceneObject.Layer);
        }
    }

    /// <summary>A cheat.</summary>
    public void ComeInOneMinute() => GameProgress.Instance.SatelliteLastAppearance = Time.UtcNow.AddMinutes(1).AddHours(-m_WaitTimeInHours).Ticks;

    private IEnumerator<Wait> GiveOnceOpen(StoreItem? prize)
    {
        // The wait ends only on this exact state name, so renaming the state in the animator would
        // leave the prize ungiven.
        yield return Wait.Until(() => m_SatelliteAnimator.GetState().Name == "Satellite_Active_Idle");
        if (prize == null)
        {
            Logger.Error("[Satellite] Reward item is null, unable to give reward");
            Close();
            yield break;
        }

        // A purchase that fails closes the satellite without writing the time, so it stays due and
        // the present is not used up.
        prize.Purchase(
            given =>
            {
                GameProgress.Instance.SatelliteLastAppearance = Time.UtcNow.Ticks;
                UIManager.Instance.Push<SatellitePopup>()?.InitialSetup(this, given, offerAdvert: true, Close);
            },
            Close, "", save: true);
    }

    private void Close() => StartRoutine(FlyOff());

    private IEnumerator<Wait> FlyOff()
    {
        m_SatelliteAnimator.SetTrigger(m_CloseTrigger);
        Hub.SatelliteHidden = true;
        yield return Wait.Seconds(m_TimeForCloseAnim);
        Hub.UpdateShipHUD();
        Hub.PopToHoveredRoom();
        // SatelliteContainer switches on only a satellite that is off, so the next visit depends
        // on this step.
        SceneObject.SetActive(false);
    }
}
