using Zimbler;

namespace Tests;

/// <summary>The whole game without a window, from its first scene on.</summary>
public abstract class GameTest : WorldTest
{
    protected const string FirstLevelScene = "solarsystem01-world1-level0";

    /// <param name="withEvents">Without it, no live event starts or ends by itself, however far the save has come.</param>
    /// <param name="withStory">Without it, the beats that are due pass at once, and open nothing but the way to the first level.</param>
    protected GameTest(bool withEvents = false, bool withStory = false)
    {
        if (!withStory)
        {
            SkipStory.LayOver(Files);
        }

        if (!withEvents)
        {
            Files.Write("events/flow.object", "{}");
        }
    }

    protected static GameController Game => GameController.Instance;

    protected static PlayerController Hero => PlayerController.Instance;

    protected static GeneratedTrackManager Track => GeneratedTrackManager.Instance;

    /// <summary>Every state that the game has entered, in order.</summary>
    protected List<GameController.State> States { get; } = [];

    /// <summary>Boots until the game controller exists; it has entered no state yet. From there it goes straight into the level, again and again.</summary>
    protected void Boot(string? level = null) => BootUntilControllerExists(level ?? FirstLevelScene);

    /// <summary>Boots as a player does, until he is aboard and nothing covers the screen.</summary>
    protected void BootToShip()
    {
        BootUntilControllerExists(null);
        RunUntilAboard();
    }

    protected void RunUntilAboard(float seconds = 30f)
    {
        RunUntil(() => InitialLoadingScreen.Instance == null && UIManager.Instance != null && UIManager.Instance.TopPanel is ShipHUD, seconds, dt: 0.1f);
        Run(0.5f, dt: 0.1f);
    }

    /// <summary>Boots until the hero makes his first jump.</summary>
    protected void StartLevel(string? level = null)
    {
        Boot(level);
        RunUntil(GameController.State.LevelGameplay);
    }

    protected void RunUntil(GameController.State state, float seconds = 30f) => RunUntil(() => Game.state == state, seconds);

    private void BootUntilControllerExists(string? level)
    {
        ZimblerGame.Start(level);
        bool listening = false;
        Logger.Logged += ListenOnceCreated;
        RunUntil(() => listening);
        Logger.Logged -= ListenOnceCreated;

        // The controller's first states come in the frame of its creation, which it announces with a warning.
        void ListenOnceCreated(LogEntry entry)
        {
            if (!listening && Game != null)
            {
                listening = true;
                Game.OnDidBeginState += (_, state) => States.Add(state);
            }
        }
    }
}
