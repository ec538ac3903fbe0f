namespace Zimbler.Lifecycle;

/// <summary>The front-end flow: from a chosen level into the game, and from a finished one back to the ship.</summary>
public sealed class UI : SceneSingleton<UI>
{
    /// <summary>Covers the screen between leaving a level and the hub appearing.</summary>
    private SceneObject? m_LoadingScreen;

    /// <summary>The level has been left and the hub may take over.</summary>
    public event Action? OnFinishedLevel;

    /// <summary>From the start of the hub's load until it is shown.</summary>
    public bool IsLoadingMainMenu { get; private set; }

    public void PlayGame(bool day) => PrepareGame(() => GameController.Instance.GameCalibration(day));

    public void PlayGameWithoutCalibration(bool day) => PrepareGame(() => GameController.Instance.LoadLevelAndStartIntro(day));

    public void PrepareGame(Action nextAction)
    {
        Time.Scale = 1f;
        ResetValues();
        GameController.Instance.CurrentLevelField?.Sector.Planet.CurrencyBType?.ShuffleOnPickupAudioClips();
        BoostManager.Instance.ActivateCharacterBoost();
        UnloadMenuLevels();
        nextAction();
    }

    public void UnloadMenuLevels()
    {
        if (PlanetMenuController.Instance != null)
        {
            PlanetMenuController.Instance.End();
        }

        UIManager.Instance.ClearStack();
    }

    public void ResetValues() => GameController.Instance.ResetItemsCollected();

    public void ResetGame() => ResetValues();

    /// <summary>Loads the hub behind the summary. Does nothing while such a load is running.</summary>
    public void StartLoadMainMenu()
    {
        if (!IsLoadingMainMenu)
        {
            IsLoadingMainMenu = true;
            Follow(ShipLoadingService.Load(), LoadPlanetNavigation);
        }
    }

    /// <summary>Its scene is held back until <see cref="OnFinishedLevel"/>.</summary>
    public void LoadPlanetNavigation() => Follow(PlanetNavigationLoadingService.Load(), () => StartRoutine(ShowHub()));

    public void MainMenuDisplay()
    {
        MusicBehaviour.QueueNothing();
        UIManager.Instance.ClearStack();
        ShipHubController.Instance.StartShipHUD();
    }

    public void InstanceBlankScreen() => m_LoadingScreen = GameController.ShowBlankScreen(UIManager.Instance.FadeColour);

    public void EndGameCompleteRestartMainMenu() => ExitGameTrackBuilt();

    public void ExitGameTrackBuilt()
    {
        CameraController.Instance.MainCamera.Enabled = false;
        PlayerController.Instance.AnimationPrefix = PlayerController.eAnimationPrefix.FrontEnd;
        UIManager.Instance.ClearStack();
        OnFinishedLevel?.Invoke();
    }

    private void Follow(LoadingService load, Action next)
    {
        load.OnComplete += next;
        load.OnError += OfferRestart;
    }

    private IEnumerator<Wait> ShowHub()
    {
        MainMenuDisplay();

        // What the level and the making of the hub have left behind goes while the screen is still covered. It takes a step of its own:
        // a longer one would not count in full, and hold up the animation that has just begun.
        World.SkipPicture();
        yield return Wait.NextFrame;
        Resources.GiveBackMemory();
        World.SkipPicture();
        IsLoadingMainMenu = false;
        RemoveBlankScreen();

        if (!PlanetMenuController.Instance.TakesOver)
        {
            UIManager.Instance.FadeOut(0f);
        }
    }

    /// <summary>Without the hub there is nowhere to go back to, so the game offers to start anew.</summary>
    private void OfferRestart()
    {
        Logger.Error("[UI] The ship could not be loaded.");
        StartRoutine(ShowWhenLevelIsLeft());

        IEnumerator<Wait> ShowWhenLevelIsLeft()
        {
            yield return Wait.Until(() => GameController.Instance.state == GameController.State.MainMenu);
            RemoveBlankScreen();
            UIManager.Instance.FadeOut(0f);
            UIManager.Instance.Push<ConnectionPopup>()?.InitialSetup(
                LocalisationManager.Instance.GetLocalisation(LocalisationEnum.Level_Load_Failed),
                tryAgain: () => RestartInitialLoadingService.Restart(),
                close: Application.Quit);
        }
    }

    private void RemoveBlankScreen()
    {
        if (m_LoadingScreen != null)
        {
            m_LoadingScreen.Destroy();
        }
    }
}
