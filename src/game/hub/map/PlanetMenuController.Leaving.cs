namespace Zimbler.Hub;

// The two ways out of the map, into a level or back aboard, and the two ways in that a level can ask for.
public sealed partial class PlanetMenuController
{
    private const float CoverSeconds = 1f;

    [Authored] private float m_PlayLevelFadeWait;

    private bool m_OpensByItself;
    private LevelField? m_LevelToReplay;

    /// <summary>The finished sector that gave the latest mission's prize.</summary>
    private Sector? m_PrizeFrom;

    public bool IsStartingLevel { get; private set; }

    /// <summary>The last level has asked for the map or a replay: the ship is to keep off, and the map uncovers the screen.</summary>
    public bool TakesOver => m_OpensByItself || ReplayPending;

    public bool ReplayPending => m_LevelToReplay != null;

    /// <summary>From the hub's creation until the map that the last level asked for stands still.</summary>
    public bool IsOpeningByItself { get; private set; }

    /// <summary>Does nothing while another start is under way.</summary>
    public IEnumerator<Wait> PlayLevel(LevelField? level) => StartLevel(level, go =>
    {
        UIManager.Instance.FadeColour = Colour.White;
        UIManager.Instance.FadeIn(CoverSeconds, () => go());
    });

    public IEnumerator<Wait> ResetLevel(LevelField? level) => StartLevel(level, go => go());

    public void BackToShip()
    {
        End();
        Hub.ShowShip();
    }

    public void DirectBackToShip(Action? callback = null) => ChangeView(View.Galaxy, instant: false, BackToShip + callback);

    /// <summary>Takes the input from the ship and puts up the map's panel.</summary>
    public static void Open(bool attemptSectorUnlock, View view, Action? callback = null)
    {
        GameController.Instance.PlayerOnShip = false;
        Hub.CurrentStatesController = ShipHubController.StatesController.Planet;
        UIManager.Instance.Push<NavigationHUD>()!.InitialSetup(attemptSectorUnlock, view, callback);
    }

    /// <summary>Who has come back for the prize of an old mission finds the next level when he opens the map again.</summary>
    public void RememberWayOnFrom(Sector sector)
    {
        if (sector.AllLevelsComplete && Galaxy.LastSectorUnlocked is { AllLevelsComplete: false } newest && newest.Planet.SolarSystem == sector.Planet.SolarSystem)
        {
            m_PrizeFrom = sector;
            GameProgress.Instance.RememberOnMap(newest);
        }
    }

    private static bool TakeFlag(string name)
    {
        bool set = Preferences.GetInt(name) == 1;
        if (set)
        {
            Preferences.SetInt(name, 0);
        }

        return set;
    }

    private void LeadOn()
    {
        if (m_PrizeFrom is { } old && old == CurrentSector)
        {
            SetPlanetAndSector(GameProgress.Instance.CurrentPlanet, GameProgress.Instance.CurrentSector);
        }

        m_PrizeFrom = null;
    }

    /// <summary>After a kill the wish for a replay is still there, but not its level.</summary>
    private void ReadWishesOfLastLevel()
    {
        IsOpeningByItself = m_OpensByItself = TakeFlag("GoPlanet");
        m_LevelToReplay = TakeFlag("ResetLevel") ? GameController.Instance.CurrentLevelField : null;
    }

    private IEnumerator<Wait> GrantWishesOfLastLevel()
    {
        // Showing the hub clears the panel stack, so it has to come first.
        yield return Wait.Until(() => InitialLoadingScreen.Instance == null && !UI.Instance.IsLoadingMainMenu);
        if (m_LevelToReplay != null)
        {
            IsOpeningByItself = false;
            yield return Wait.For(ResetLevel(m_LevelToReplay));
            yield break;
        }

        UIManager.Instance.ClearStack();
        Open(attemptSectorUnlock: true, View.Sector, () => IsOpeningByItself = false);
        UIManager.Instance.FadeOut(0f);
    }

    private IEnumerator<Wait> StartLevel(LevelField? level, Action<Action> cover)
    {
        if (level == null || IsStartingLevel)
        {
            yield break;
        }

        if (level.Meta is not { IsShipped: true })
        {
            UIManager.Instance.Push<ComingSoonPopup>()?.InitialSetup(lShowWellDone: false, null);
            yield break;
        }

        IsStartingLevel = true;
        DisableControls(true);
        GeneratedTrackManager.Instance.SetLevelScene(level);
        Panel?.PlayZimblerTeleport();
        Panel?.PlayStellarOnTeleport();
        if (m_SelectedLevel != null)
        {
            m_SelectedLevel.OnPlayLevel();
        }

        yield return Wait.Seconds(m_PlayLevelFadeWait);
        cover(() =>
        {
            DisableControls(false);
            AudioControllerNew.Instance.StopMusic();
            UI.Instance.PlayGame(day: level.Meta is not { IsNightLevel: true });
            if (!FirstPlayFunnel.Reach(EarlyAccess.Funnel.Level1Started, "Level 1 Started"))
            {
                FirstPlayFunnel.Reach(EarlyAccess.Funnel.Level2Started, "Level 2 Started");
            }
        });
    }
}
