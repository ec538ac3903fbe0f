using Zimbler;

namespace Tests;

/// <summary>The whole game without a window, from its first scene on.</summary>
public abstract class GameTest : WorldTest
{
    protected static GameController Game => GameController.Instance;

    protected static PlayerController Hero => PlayerController.Instance;

    protected static GeneratedTrackManager Track => GeneratedTrackManager.Instance;

    /// <summary>Every state that the game has entered, in order.</summary>
    protected List<GameController.State> States { get; } = [];

    /// <summary>Boots until the game controller exists; it has entered no state yet.</summary>
    protected void Boot(string? level = null)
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

    /// <summary>Boots until the hero makes his first jump.</summary>
    protected void StartLevel(string? level = null)
    {
        Boot(level);
        RunUntil(GameController.State.LevelGameplay);
    }

    protected void RunUntil(GameController.State state, float seconds = 30f) => RunUntil(() => Game.state == state, seconds);
}
