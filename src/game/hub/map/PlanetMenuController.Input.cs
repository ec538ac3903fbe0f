/*
 * Turns input into movement between three views: the galaxy, a planet and a sector. OnFrame
 * handles swipes and keys, OnClick casts a ray at counters and planets, and BackButton climbs one
 * view at a time; the first two do nothing unless AcceptsInput holds. A step starts the
 * transition, moves the current indices, and only then is the transition performed. The selected
 * level is shared with the console commands: ActiveCounter sets it and Deselect clears it.
 */
using Swipe = Zimbler.Player.InputController.State;

namespace Zimbler.Hub;

// Swipes, keys, clicks and the way back.
public sealed partial class PlanetMenuController
{
    private LevelInstance? m_SelectedLevel;
    private Action? m_ActiveCounterCallback;

    public bool AllowSwiping { get; set; } = true;

    public bool AllowClicking { get; set; } = true;

    /// <summary>Runs once, when the next level is selected.</summary>
    public Action? ActiveCounterCallback { set => m_ActiveCounterCallback = value; }

    /// <summary>The map is open, at rest and under no other panel. Keys ask this, since no overlay stops them.</summary>
    public bool AcceptsInput =>
        IsOpen && !m_ControlsDisabled && !IsStartingLevel && Panel is { HoldsInput: false } panel && UIManager.Instance.TopPanel == panel;

    /// <summary>
    /// Selects a level only if it lies in the shown sector. Any refusal is logged and leaves the
    /// earlier selection as it was.
    /// </summary>
    public void ActiveCounter(LevelInstance? level)
    {
        if (level == null)
        {
            s_Log.WriteError("[PlanetMenuController] Tried to active counter with a null instance.");
        }
        else if (level.GetComponentInParent<SectorInstance>() is not { } sector)
        {
            s_Log.WriteError("[PlanetMenuController] Tried to activate counter but could not find its parent sector.");
        }
        else if (GetCurrentPlanetInstance(m_CurrentPlanet) == null)
        {
            s_Log.WriteError("[PlanetMenuController] Could not find planet based on current index.");
        }
        else if (sector != ShownSector)
        {
            s_Log.Write("[PlanetMenuController] Tried to activate counter but its sector is not in focus");
        }
        else
        {
            Deselect();
            m_CounterAudio.PlayClip(m_AudioSource);
            m_SelectedLevel = level;
            level.SetAsSelected(true);
            Panel?.ShowLevelDetails(level.LevelData);
            OneShot.Run(ref m_ActiveCounterCallback);
        }
    }

    public void OnClickCloseInfo()
    {
        Deselect();
        Panel?.HideLevelDetails();
    }

    public void BackButton()
    {
        switch (CurrentView)
        {
            case View.Galaxy:
                BackToShip();
                break;
            case View.Planet:
                ChangeView(View.Galaxy);
                break;
            case View.Sector:
                // The details go before the view changes, so no level stays selected outside its
                // sector. The star bar returns because entering the sector had hidden it.
                OnClickCloseInfo();
                ShownSector?.ShowStarBar();
                ChangeView(View.Planet);
                break;
        }
    }

    protected override void OnFrame()
    {
        if (!AllowSwiping || !AcceptsInput)
        {
            return;
        }

        bool inGalaxy = CurrentView == View.Galaxy;
        int step = StepOf(Swipe.Left, Swipe.Right, "Horizontal");
        // Only the galaxy view moves vertically too, and a horizontal step takes precedence.
        if (step == 0 && inGalaxy)
        {
            step = StepOf(Swipe.Down, Swipe.Up, "Vertical");
        }

        // A step method returns false when there is nowhere to go, and then the selection stays
        // and no transition runs.
        if (step != 0 && (inGalaxy ? StepPlanet(step) : StepSector(step)))
        {
            OnClickCloseInfo();
            PerformTransition();
        }
    }

    /// <summary>A drag pulls the map along, while a key points at where to go. A drag that began on a control is not the map's.</summary>
    private static int StepOf(Swipe pullsNext, Swipe pullsPrevious, string axis)
    {
        InputController swipes = SwipeInterpreter.Instance.InputController;
        int pull = swipes.WasActivated(pullsNext) ? 1 : swipes.WasActivated(pullsPrevious) ? -1 : 0;
        // Under a finger, a swipe to the left gives 1, the next place. With an axis held instead,
        // the sign turns round: Right gives a pull of -1 and so a step of 1. With neither, the
        // step is 0.
        return InputManager.touchCount > 0 ? pull : Input.Axis(axis) != 0f ? -pull : 0;
    }

    private bool StepPlanet(int step)
    {
        // Past the end of a system it goes on to the neighbouring one, entering at its first
        // planet when going forward and at its last when going back. From planet 0 of system 2, a
        // step of -1 leads to the last planet of system 1. Null means the galaxy ends there.
        Planet? target = Galaxy[m_CurrentSystem].Find(m_CurrentPlanet + step)
            ?? Galaxy.Find(m_CurrentSystem + step)?.ElementAt(step > 0 ? 0 : ^1);
        if (target == null)
        {
            return false;
        }

        StartTransition(planetTransition: true, forward: step > 0);
        // Hidden before the indices change, while ShownSector still means the sector being left.
        ShownSector?.HideStarBar();
        m_CurrentSystem = target.SolarSystem.Index;
        // Arrives at the furthest sector unlocked on that planet, or at sector 0 if there is none.
        SetPlanetAndSector(target.Index, target.HighestUnlockedSector?.Index ?? 0);
        Panel?.OnPlanetChanged();
        return true;
    }

    private bool StepSector(int step)
    {
        int count = ShownPlanet.SectorCount;
        if (count < 2)
        {
            return false;
        }

        StartTransition(planetTransition: false, forward: step > 0);
        ShownSector?.HideStarBar();
        // Wraps round at both ends. The count is added because % keeps a negative sign in C#: with
        // 4 sectors, a step of -1 from 0 gives (0 - 1 + 4) % 4 = 3.
        m_CurrentSector = (m_CurrentSector + step + count) % count;
        // Stepping sideways from inside a sector therefore ends in the planet view.
        ChangeView(View.Planet);
        Panel?.OnSectorChanged();
        return true;
    }

    private void OnClick(ITouch touch)
    {
        if (!m_PlanetMenuCamera.Enabled)
        {
            // With the map's camera off, the handler takes itself off the event, so it must be
            // added again before clicks count.
            InputManager.OnClick -= OnClick;
            return;
        }

        // The lock is tried last, so a click refused for another reason, such as the end of a
        // swipe, does not take it.
        if (!AllowClicking || !AcceptsInput || SwipeInterpreter.Instance.HasSwiped(touch.position) || !UserInputLock.AttemptLock())
        {
            return;
        }

        Ray ray = m_PlanetMenuCamera.ScreenPointToRay(touch.position);
        if (Physics.Raycast(ray.Origin, ray.Direction, m_PlanetMenuCamera.Far, LayerMask.Of("WorldMap"), out CastHit hit))
        {
            // A level comes first and ends the click here; otherwise the code at the bottom would
            // close the details just opened.
            if (ClickOnLevelCounter(hit.Collider.GetComponent<LevelInstance>()))
            {
                return;
            }

            // These two act in different views, so one click cannot trigger both.
            ClickOnSectorCounter(hit.Collider.GetComponent<SectorInstance>());
            ClickOnPlanet(hit.Collider.GetComponent<PlanetInstance>());
        }

        if (m_SelectedLevel != null)
        {
            OnClickCloseInfo();
        }
    }

    private bool ClickOnLevelCounter(LevelInstance? level)
    {
        if (level == null || level.GetComponentInParent<SectorInstance>() != ShownSector)
        {
            return false;
        }

        // A second click on the selected level plays it.
        if (level == m_SelectedLevel)
        {
            Panel?.PlayCurrentlySelectedLevel();
            return true;
        }

        level.PlanetMenuClick();
        // If the click did not lead to the level being selected, whatever was selected before is
        // closed.
        if (m_SelectedLevel != level)
        {
            OnClickCloseInfo();
        }

        Panel?.OnLevelChanged();
        return true;
    }

    private void ClickOnSectorCounter(SectorInstance? sector)
    {
        if (CurrentView == View.Planet && sector != null && sector == ShownSector && sector.Data.PersistentData.SectorUnlocked)
        {
            sector.HideStarBar();
            ChangeView(View.Sector);
        }
    }

    private void ClickOnPlanet(PlanetInstance? planet)
    {
        if (CurrentView == View.Galaxy && planet == ShownPlanet && planet.Data.PersistentData.PlanetUnlocked)
        {
            ChangeView(View.Planet);
            ShownSector?.ShowStarBar();
        }
    }

    /// <summary>
    /// Leaves the panel's details alone: ActiveCounter replaces them right after, and
    /// OnClickCloseInfo hides them itself.
    /// </summary>
    private void Deselect()
    {
        if (m_SelectedLevel != null)
        {
            m_SelectedLevel.SetAsSelected(false);
        }

        m_SelectedLevel = null;
    }
}
