namespace Zimbler.Hub;

// Moves to another sector, planet or system, and the intro flight.
public sealed partial class PlanetMenuController
{
    private const float UncoverSystemSeconds = 0.5f;

    /// <summary>The camera's turn and its three moves along the axes.</summary>
    private readonly List<Routine?> m_Flight = [];

    [Authored] private TransitionData m_ForwardXTransition, m_ForwardYTransition, m_ForwardZTransition, m_ForwardRotate;
    [Authored] private TransitionData m_BackwardXTransition, m_BackwardYTransition, m_BackwardZTransition, m_BackwardRotate;
    [Authored] private TransitionData m_IntroXTransition, m_IntroYTransition, m_IntroZTransition, m_IntroRotate;
    [Authored] private TransitionData m_SectorTransition;
    [Authored] private float m_IntroStartFadeOutDuration;
    [Authored] private float m_IntroEndFadeInStartTime;
    [Authored] private AudioPoolClip m_IntroAudio = new();
    [Authored] private AudioPoolClip m_PlanetFlybyEffectAudio = new();
    [Authored] private AudioPoolClip m_SwipeAudio = new();

    private Action? m_OnPostTransition;
    private Routine? m_SectorTurn;
    private int m_PreviousSystem;
    private int m_MovesRunning;
    private bool m_IsPlanetTransition;
    private bool m_IsForwardPlanet;
    private bool m_CameFromAnotherSystem;
    private bool m_PerformingCameraRotation;

    /// <summary>Calls back on arrival; never, if there is no such place.</summary>
    public void Transition(int system, int planet, int sector, Action? callback)
    {
        string? wrong = Galaxy.Find(system) is not { } stars ? $"System Index {system}"
            : stars.Find(planet) is not { } globe ? $"Planet Index {planet}"
            : globe.Find(sector) == null ? $"Sector Index {sector}"
            : null;
        if (wrong != null)
        {
            Logger.Error($"[PlanetMenuController] {wrong} is out of range, unable to transition.");
            return;
        }

        StartTransition(planet != m_CurrentPlanet || system != m_CurrentSystem, m_CurrentPlanet < planet && system >= m_CurrentSystem, callback);
        (m_CurrentSystem, m_CurrentPlanet, m_CurrentSector) = (system, planet, sector);
        PerformTransition();
    }

    /// <summary>Steps back, turns the planet or flies to another one, and ends as near as the map was.</summary>
    public void TravelTo(Sector sector, Action? callback)
    {
        (Planet planet, View view) = (sector.Planet, CurrentView);
        View stepBack = planet == CurrentSector.Planet && view != View.Galaxy ? View.Planet : View.Galaxy;
        OnClickCloseInfo();
        ShownSector?.HideStarBar();
        ChangeView(stepBack, instant: false, () => Transition(planet.SolarSystem.Index, planet.Index, sector.Index, () =>
        {
            if (view == View.Sector)
            {
                ShownSector?.HideStarBar();
            }

            ChangeView(view, instant: false, callback);
        }));
    }

    /// <summary>Flies backwards from the last planet to the first, out of a white screen.</summary>
    public void PlayIntroCamera(Action? callback)
    {
        UIManager.Instance.FadeColour = Colour.White;
        UIManager.Instance.FadeIn(0f);
        StartRoutine(Intro(callback));
    }

    public void PlayPlanetFlybyAudio() => m_PlanetFlybyEffectAudio.PlayClip();

    /// <summary>The caller then sets the new place and calls <see cref="PerformTransition"/>.</summary>
    private void StartTransition(bool planetTransition, bool forward, Action? callback = null)
    {
        m_CameFromAnotherSystem = false;
        (m_IsPlanetTransition, m_IsForwardPlanet) = (planetTransition, forward);
        m_PreviousSystem = ShownPlanet.Data.SolarSystem.Index;
        m_OnPostTransition += callback;
        m_SwipeAudio.PlayClip(m_AudioSource);
    }

    private void PerformTransition()
    {
        DisableControls(true);
        StopRoutine(m_SectorTurn);
        if (m_PreviousSystem != m_CurrentSystem)
        {
            bool forward = m_CurrentSystem > m_PreviousSystem;
            Vector3 warpHole = PositionOf(forward ? m_Planets.Count : -1);
            Fly(Tuning(forward), warpHole, warpHole, () => EnterSystem(forward));
            return;
        }

        if (m_IsPlanetTransition)
        {
            Fly(Tuning(m_IsForwardPlanet), ShownPlanet.Transform.Position, Before(ShownPlanet, m_CameraGalaxyViewDistance), OnPostTransition);
        }

        m_SectorTurn = StartRoutine(TurnToSector(ShownPlanet.Transform));
        UpdateNavigationHUD();
    }

    private TransitionData[] Tuning(bool forward) => forward
        ? [m_ForwardXTransition, m_ForwardYTransition, m_ForwardZTransition, m_ForwardRotate]
        : [m_BackwardXTransition, m_BackwardYTransition, m_BackwardZTransition, m_BackwardRotate];

    private IEnumerator<Wait> TurnToSector(Transform planet)
    {
        Quaternion from = planet.Rotation;
        FocusOnSector(m_CurrentPlanet, m_CurrentSector);
        Quaternion to = planet.Rotation;
        planet.Rotation = from;
        yield return Wait.For(m_SectorTransition.Run(progress => planet.Rotation = Rotations.Lerp(from, to, progress)));
        if (!m_IsPlanetTransition)
        {
            ShownSector?.ShowStarBar();
            OnPostTransition();
        }
    }

    private void EnterSystem(bool forward)
    {
        UIManager.Instance.FadeIn(0f);
        SpawnPlanet();
        Vector3 away = Vector3.UnitZ * m_CameraGalaxyViewDistance;
        Eye.Position = forward ? PositionOf(-1) + away : PositionOf(m_Planets.Count) - away;
        Eye.LookAt(PositionOf(forward ? 0 : m_Planets.Count - 1));
        m_PreviousSystem = m_CurrentSystem;
        m_CameFromAnotherSystem = true;
        UIManager.Instance.FadeOut(UncoverSystemSeconds, PerformTransition);
    }

    /// <summary>Replaces a flight that is under way. The tuning is that of x, y, z and the turn.</summary>
    private void Fly(TransitionData[] tuning, Vector3 aim, Vector3 destination, Action arrived)
    {
        m_Flight.ForEach(StopRoutine);
        m_Flight.Clear();
        m_MovesRunning = 0;
        m_PerformingCameraRotation = !m_CameFromAnotherSystem;
        for (int axis = 0; axis < 3; axis++)
        {
            m_Flight.Add(StartRoutine(Counted(TravelToDestination(tuning[axis], axis, destination[axis], aim))));
        }

        if (m_PerformingCameraRotation)
        {
            m_Flight.Add(StartRoutine(Counted(RotateToDestination(tuning[3], aim))));
        }

        IEnumerator<Wait> Counted(IEnumerator<Wait> move)
        {
            m_MovesRunning++;
            yield return Wait.For(move);
            if (--m_MovesRunning == 0)
            {
                Eye.LookAt(aim);
                arrived();
            }
        }
    }

    private IEnumerator<Wait> RotateToDestination(TransitionData data, Vector3 aim)
    {
        Quaternion from = Eye.Rotation;
        yield return Wait.For(data.Run(progress => Eye.Rotation = Rotations.Lerp(from, Rotations.Look(aim - Eye.Position), progress)));
        m_PerformingCameraRotation = false;
    }

    private IEnumerator<Wait> TravelToDestination(TransitionData data, int axis, float target, Vector3 aim)
    {
        float start = Eye.Position[axis];
        return data.Run(progress =>
        {
            Eye.Position = Eye.Position.WithElement(axis, start + (target - start) * progress);
            if (!m_PerformingCameraRotation)
            {
                Eye.LookAt(aim);
            }
        });
    }

    private void OnPostTransition()
    {
        if (m_MovesRunning > 0)
        {
            return;
        }

        if (!m_ShowSectorReveal)
        {
            DisableControls(false);
        }

        OneShot.Run(ref m_OnPostTransition);
    }

    private IEnumerator<Wait> Intro(Action? callback)
    {
        TakeOverFromShip();
        while (!Initialised)
        {
            yield return Wait.NextFrame;
        }

        if (UIManager.Instance.TopPanel != null)
        {
            UIManager.Instance.Pop();
        }

        SetPlanetAndSector(0, m_CurrentPlanet == 0 ? m_CurrentSector : 0);
        Open(attemptSectorUnlock: false, View.Galaxy);
        FinishViewMove();
        Panel?.ToggleHUD(false);
        m_AmbientAudioSource.Stop();
        DisableControls(true);

        FocusOnPlanet(m_Planets[^1]);
        m_PlanetMenuCamera.GetComponent<Body>()!.ForgetLastPosition();
        m_Planets.ForEach(planet => planet.CreateFlybyCollider());
        m_CameFromAnotherSystem = false;
        TransitionData[] tuning = [m_IntroXTransition, m_IntroYTransition, m_IntroZTransition, m_IntroRotate];
        m_OnPostTransition += () => m_Planets.ForEach(planet => planet.RemoveFlybyCollider());
        Fly(tuning, PositionOf(0), Before(m_Planets[0], m_CameraGalaxyViewDistance), OnPostTransition);
        m_IntroAudio.PlayClip(m_AudioSource);
        StartRoutine(Uncover());
        yield return Wait.Seconds(m_IntroEndFadeInStartTime);
        callback?.Invoke();

        IEnumerator<Wait> Uncover()
        {
            yield return Wait.EndOfFrame;
            yield return Wait.EndOfFrame;
            UIManager.Instance.FadeOut(m_IntroStartFadeOutDuration);
        }
    }
}
