namespace Zimbler.Hub;

// How near the camera stands to the current planet, and which of its sectors faces it.
public sealed partial class PlanetMenuController
{
    [Authored] private float m_CameraGalaxyViewDistance;
    [Authored] private float m_CameraPlanetViewDistance;
    [Authored] private float m_CameraSectorViewDistance;
    [Authored] private float m_CameraGalaxyFOV = 30f;
    [Authored] private float m_CameraPlanetFOV = 30f;
    [Authored] private float m_CameraSectorFOV = 30f;
    [Authored] private TransitionData m_ViewTransition;

    private Routine? m_ViewMove;
    private Action? m_ViewCallbacks;
    private (int Planet, int Sector) m_AnnouncedPlace;

    public event Action<View, int, int>? OnStartView;

    public event Action<View, int, int>? OnEndView;

    public enum View
    {
        None,
        Galaxy,
        Planet,
        Sector,
    }

    public View CurrentView { get; private set; }

    private (Vector3 Position, float FieldOfView) Framing => CurrentView switch
    {
        View.Sector => (Before(ShownPlanet, m_CameraSectorViewDistance), m_CameraSectorFOV),
        View.Planet => (Before(ShownPlanet, m_CameraPlanetViewDistance), m_CameraPlanetFOV),
        _ => (Before(ShownPlanet, m_CameraGalaxyViewDistance), m_CameraGalaxyFOV),
    };

    public void ChangeView(View view, bool instant = false, Action? callback = null)
    {
        if (!Announce(view))
        {
            callback?.Invoke();
        }
        else if (instant)
        {
            (Eye.Position, m_PlanetMenuCamera.FieldOfView) = Framing;
            FinishViewMove();
            callback?.Invoke();
        }
        else
        {
            MoveToView(callback);
        }
    }

    private static Vector3 Before(PlanetInstance planet, float distance) => planet.Transform.Position - Vector3.UnitZ * distance;

    /// <summary>False when that is no new view.</summary>
    private bool Announce(View view)
    {
        if (view == View.None || view == CurrentView)
        {
            return false;
        }

        OnEndView?.Invoke(CurrentView, m_CurrentPlanet, m_CurrentSector);
        (CurrentView, m_AnnouncedPlace) = (view, (m_CurrentPlanet, m_CurrentSector));
        OnStartView?.Invoke(view, m_CurrentPlanet, m_CurrentSector);
        return true;
    }

    /// <summary>A near view of another place is news too: only the place that has heard of its view takes clicks.</summary>
    private void AnnounceOpening(View view)
    {
        if (!Announce(view) && CurrentView is View.Planet or View.Sector && m_AnnouncedPlace != (m_CurrentPlanet, m_CurrentSector))
        {
            OnEndView?.Invoke(CurrentView, m_AnnouncedPlace.Planet, m_AnnouncedPlace.Sector);
            m_AnnouncedPlace = (m_CurrentPlanet, m_CurrentSector);
            OnStartView?.Invoke(CurrentView, m_CurrentPlanet, m_CurrentSector);
        }
    }

    /// <summary>Takes over from a move that is still running, and calls its callback too.</summary>
    private void MoveToView(Action? callback)
    {
        DisableControls(true);
        m_ViewCallbacks += callback;
        StopRoutine(m_ViewMove);
        m_ViewMove = StartRoutine(Move());

        IEnumerator<Wait> Move()
        {
            (Vector3 from, float fromAngle) = (Eye.Position, m_PlanetMenuCamera.FieldOfView);
            (Vector3 to, float toAngle) = Framing;
            yield return Wait.For(m_ViewTransition.Run(progress =>
            {
                Eye.Position = from + (to - from) * progress;
                m_PlanetMenuCamera.FieldOfView = fromAngle + (toAngle - fromAngle) * progress;
            }));
            FinishViewMove();
        }
    }

    private void FinishViewMove()
    {
        if (m_ViewMove != null)
        {
            StopRoutine(m_ViewMove);
            m_ViewMove = null;
            DisableControls(false);
            OneShot.Run(ref m_ViewCallbacks);
        }
    }

    private void FocusOnPlanet(PlanetInstance planet) => Eye.SetPositionAndRotation(Before(planet, m_CameraGalaxyViewDistance), Quaternion.Identity);

    /// <summary>Turns the sector to the camera and stands the planet upright. The current planet always shows the current sector.</summary>
    private void FocusOnSector(int planetIndex, int sectorIndex)
    {
        PlanetInstance planet = m_Planets[planetIndex];
        if (planet.GetSector(planetIndex == m_CurrentPlanet ? m_CurrentSector : sectorIndex) is { } sector)
        {
            Vector3 outwards = planet.Transform.InverseTransformPoint(sector.Transform.Position);
            planet.Transform.Rotation = Quaternion.Inverse(Rotations.Look(-outwards));
        }
    }

    /// <summary>The timing of one move. Its curve may overshoot.</summary>
    public struct TransitionData
    {
        public float m_StartTime;
        public float m_Duration;

        /// <summary>Left out, the move eases in and out.</summary>
        public Curve? m_AnimationCurve;

        /// <summary>Waits for the start, then hands out the progress once a frame, up to the curve's end.</summary>
        public readonly IEnumerator<Wait> Run(Action<float> apply)
        {
            if (m_StartTime > 0f)
            {
                yield return Wait.Seconds(m_StartTime);
            }

            float share = 0f;
            while (share < 1f)
            {
                share = MathF.Min(share + Time.DeltaTime / MathF.Max(m_Duration, float.Epsilon), 1f);
                apply(m_AnimationCurve?.Evaluate(share) ?? share * share * (3f - 2f * share));
                yield return Wait.NextFrame;
            }
        }
    }
}
