namespace Zimbler.Hub;

// The galaxy's rules say what is due; here it is opened before the player's eyes.
public sealed partial class PlanetMenuController
{
    [Authored] private AudioPoolClip m_PlanetUnlockAudio = new();
    [Authored] private ParticleSystem m_PlanetUnlockPFX = null!;

    private Action? m_SectorUnlockCallback;
    private Action? m_PlanetUnlockCallback;
    private bool m_ShowSectorReveal;

    private static bool CanUnlock => GameController.Instance.ReachedSpaceship && Hub != null;

    /// <summary>Reveals the sectors that are due on the current planet. Calls back when the reveal starts.</summary>
    public void CheckAndUnlockSector(Action? callback)
    {
        m_SectorUnlockCallback = callback;
        Sector[] due = CanUnlock && Hub.BuildSectorToUnlockList()
            ? [.. Enumerable.Range(0, Hub.SectorsToUnlockCount).Select(Hub.GetSectorToUnlockByIndex).OfType<Sector>().Where(sector => sector.Planet == CurrentSector.Planet)]
            : [];
        if (due is not [{ } first, ..])
        {
            OneShot.Run(ref m_SectorUnlockCallback);
            return;
        }

        ShownPlanet.GetSector(first.Index - 1)?.SetSectorCounterToComplete();
        ChangeView(View.Planet, instant: false, () =>
        {
            m_ShowSectorReveal = true;
            Array.ForEach(due, sector => sector.PersistentData.SectorUnlocked = true);
            StartTransition(planetTransition: false, forward: false);
            ShownSector?.HideStarBar();
            m_CurrentSector = first.Index;

            // The player may close the game before he has played what has just been opened for him.
            GameProgress.Instance.RememberOnMap(first);
            PerformTransition();
            Array.ForEach(due, sector => StartRoutine(ShownPlanet.Sectors[sector.Index].UnlockSector(m_SectorTransition.m_Duration)));
            Hub.BuildSectorToUnlockList();
            OneShot.Run(ref m_SectorUnlockCallback);
        });
    }

    public void PostSectorUnlock()
    {
        DisableControls(false);
        m_ShowSectorReveal = false;
        OneShot.Run(ref m_SectorUnlockCallback);
    }

    /// <summary>Opens the map, flies to each planet that is due and unlocks it. Calls back after the last.</summary>
    public void CheckAndUnlockPlanet(Action? callback)
    {
        if (!CanUnlock)
        {
            callback?.Invoke();
            return;
        }

        m_PlanetUnlockCallback = callback;
        Hub.BuildPlanetToUnlockList();
        StartRoutine(UnlockDuePlanets());
    }

    public void UnlockPlanet(int system, int planet, Action? callback)
    {
        if (FindPlanet(system, planet, nameof(UnlockPlanet)) is not { } found)
        {
            return;
        }

        if (found.PersistentData.PlanetUnlocked)
        {
            callback?.Invoke();
            return;
        }

        found.PersistentData.PlanetUnlocked = true;
        GameController.Instance.UnlockedPlanet = true;
        GameProgress.Instance.RememberOnMap(found[0]);
        if (system == m_CurrentSystem)
        {
            StartRoutine(UnlockSequence(found, callback));
        }
        else
        {
            callback?.Invoke();
        }

        Hub.BuildSectorToUnlockList();
        QuestManager.Instance.OnPlanetUnlocked(system, planet);
    }

    public void LockPlanet(int system, int planet)
    {
        if (FindPlanet(system, planet, nameof(LockPlanet)) is { PersistentData.PlanetUnlocked: true } found)
        {
            found.PersistentData.PlanetUnlocked = false;
            RebuildStaleGlobes();
        }
    }

    private static Planet? FindPlanet(int system, int planet, string asker)
    {
        Planet? found = Galaxy.Find(system)?.Find(planet);
        if (found == null)
        {
            Logger.Error($"[PlanetMenuController] {asker} : {(Galaxy.Find(system) == null ? "System" : "Planet")} value is out of range.");
        }

        return found;
    }

    private static ClipPlayer? PlayClipOf(PlanetInstance planet)
    {
        ClipPlayer? player = planet.GetComponent<ClipPlayer>();
        player?.Play();
        return player;
    }

    private IEnumerator<Wait> UnlockDuePlanets()
    {
        for (int i = 0; i < Hub.PlanetsToUnlockCount; i++)
        {
            Planet due = Hub.GetPlanetToUnlockByIndex(i)!;
            (int system, int planet, bool waiting) = (due.SolarSystem.Index, due.Index, true);
            UIManager.Instance.ClearStack();
            Open(attemptSectorUnlock: false, View.Galaxy, () => Transition(system, planet, 0, () => UnlockPlanet(system, planet, () => waiting = false)));
            yield return Wait.Until(() => !waiting);
        }

        OneShot.Run(ref m_PlanetUnlockCallback);
    }

    /// <summary>The open planet is built inside the locked one, whose clip takes the cover away.</summary>
    private IEnumerator<Wait> UnlockSequence(Planet planet, Action? callback)
    {
        PlanetInstance locked = m_Planets[planet.Index];
        DisableControls(true);
        m_PlanetUnlockAudio.PlayClip();
        m_PlanetUnlockPFX.Transform.Position = locked.Transform.Position;
        m_PlanetUnlockPFX.Play();
        ClipPlayer? leaving = PlayClipOf(locked);
        m_Planets[planet.Index] = Build(planet);
        FocusOnSector(m_CurrentPlanet, m_CurrentSector);
        ClipPlayer? coming = PlayClipOf(m_Planets[planet.Index]);

        yield return Wait.Until(() => leaving == null || !leaving.IsPlaying);
        locked.SceneObject.Destroy();
        UpdateNavigationHUD();
        Panel?.ToggleHUD(true);
        yield return Wait.Until(() => coming == null || !coming.IsPlaying);
        DisableControls(false);
        callback?.Invoke();
    }
}
