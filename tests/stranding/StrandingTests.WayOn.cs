using Xunit.Sdk;
using static Zimbler.Lifecycle.GameController;
using static Zimbler.Player.PlayerController;

namespace Tests;

// The sensible player: from wherever he finds the game to the end of a level, by pointer and keys, and without a restart.
public sealed partial class StrandingTests
{
    private const double MostSecondsToAFinish = 400;

    /// <summary>What closes a popup or goes on, in the order in which he likes them.</summary>
    private static readonly string[] s_WaysOn = ["Go On", "Continue", "Close", "OK", "Next", "Collect", "No", "Cancel"];

    private string m_LastStep = "";

    private static bool IsUp => UIManager.Instance != null && Game != null && InitialLoadingScreen.Instance == null;

    private static bool IsInALevel => IsUp && Game.state is State.Calibration or State.Intro or State.LevelGameplay;

    private static bool IsInTheHub => IsUp && Game.state == State.MainMenu && Hub != null && Map != null && !UI.Instance.IsLoadingMainMenu;

    private static LevelField LevelToPlay
    {
        get
        {
            LevelField[] open = [.. LevelManager.Instance[0].Where(planet => planet.PersistentData.PlanetUnlocked).SelectMany(planet => planet)
                .Where(sector => sector.PersistentData.SectorUnlocked).SelectMany(sector => sector)];
            return open.FirstOrDefault(level => !level.PersistentData.LevelPlayed) ?? open.LastOrDefault() ?? LevelManager.Instance.Levels.First();
        }
    }

    /// <summary>A level that the monkey has begun does not count.</summary>
    private void FinishALevel()
    {
        m_Monkey.Note("the burst is over");
        double end = Clock.Seconds + MostSecondsToAFinish;
        foreach (Func<bool> goal in (Func<bool>[])[() => IsInTheHub, () => IsInALevel, () => IsUp && Hero.PlayerState == eState.Finish])
        {
            while (!goal())
            {
                if (Clock.Seconds > end)
                {
                    Assert.Fail($"Stranded {Whereabouts()}, after:\n{m_Monkey.LastDeeds}");
                }

                Try(Answer);
                AssertNoErrors();
            }
        }
    }

    private static string Whereabouts() => !IsUp ? "while the game starts"
        : $"under {Top?.GetType().Name} in {Game.state}, {Hero.PlayerState}, at time scale {Time.Scale} and beat {Story}"
            + (IsInTheHub ? $" (map: {Map.CurrentView}, input {Map.AcceptsInput}; ship: quiet {Hub.IsQuiet}, clicks {Hub.TakesClicks})" : "");

    /// <summary>What he reaches for may go away by itself. That is no fault; only never getting on is.</summary>
    private void Try(Action step)
    {
        try
        {
            if (IsUp)
            {
                step();
            }
        }
        catch (FailException miss)
        {
            Tell(miss.Message);
        }

        Player.Wait(0.3f);
    }

    private void Tell(string step)
    {
        if (step != m_LastStep)
        {
            m_Monkey.Note($"sensibly, {m_LastStep = step}");
        }
    }

    protected override void Answer()
    {
        OnSight = Tell;
        switch (Top)
        {
            case LivesPopup:
                WaitForALife();
                break;
            case ValentinesLetterPopup:
                Do("opens the letter", () => Player.ClickAt(0.5f, 0.5f));
                Player.Drag(new Vector2(0.5f, 0.3f), new Vector2(0f, 0.6f));
                break;
            case LevelHUD or TutorialPopup when Hero.GameRunning:
                Do("plays", () => Player.Play(0.5f));
                break;
            case NavigationHUD { HoldsInput: true }:
                Do("declines", () => Player.Press(Key.Escape));
                break;
            case ReplicatorPopup when m_Whim.Next(2) == 0:
            case LootBoxPopup:
            case ShipHUD or NavigationHUD when Arrow != null && !IsAtRest:
                base.Answer();
                break;
            case ShipHUD when IsInTheHub && IsAtRest:
                GoToTheMap();
                break;
            case NavigationHUD when IsInTheHub && IsAtRest:
                ChooseALevel();
                break;
            case null or ShipHUD or NavigationHUD or LevelHUD or TeleportDownHUD:
                break;
            default:
                GetPast(Top);
                break;
        }
    }

    private void GetPast(UIPanel panel)
    {
        List<Button> buttons = [];
        panel.GetComponentsInChildren(buttons);
        if (s_WaysOn.SelectMany(name => buttons.Where(button => button.Name == name)).FirstOrDefault(button => Player.CanClick(button)) is { } offered)
        {
            Do(offered.Name, () => Player.Click(offered));
        }
        else if (m_Whim.Next(2) == 0)
        {
            Do("clicks or presses Escape", () => Player.ClickAt(0.5f, panel is SpeechPopup ? 0.9f : 0.5f));
        }
        else
        {
            Do("clicks or presses Escape", () => Player.Press(Key.Escape));
        }
    }

    private void WaitForALife()
    {
        var wait = new TimeSpan(LivesManager.Instance.TimeUntilNextLife);
        Assert.True(wait.TotalMinutes <= LivesManager.Instance.MinutesForLife, $"The next life comes in {wait}, after:\n{m_Monkey.LastDeeds}");
        Do("waits for a life", () => Clock.UtcNow += wait > TimeSpan.Zero ? wait : TimeSpan.Zero);
        Player.Press(Key.Escape);
    }

    private void GoToTheMap()
    {
        ShipRoomBase cockpit = Room("Cockpit");
        InRoomObject scanner = cockpit.GetRoomObjectByID("NavigationMachine")!;
        if (cockpit.Focused && Player.CanClick(scanner))
        {
            Do("the scanner", () => Player.Click(scanner));
        }
        else
        {
            Do("to the cockpit", () => Player.Click(Player.CanClick(cockpit) ? cockpit : "To Cockpit"));
        }
    }

    private void ChooseALevel()
    {
        LevelField level = LevelToPlay;
        Assert.Equal((1f, 1f), (Time.Scale, AudioListener.Volume));
        if (Missions.IsOpen)
        {
            Do("closes the missions", () => Player.Press(Key.Escape));
        }
        else if (Map.CurrentSector != level.Sector || Map.CurrentView != PlanetMenuController.View.Sector)
        {
            Do($"towards {level.Sector}", () => Player.StepTowards(level.Sector));
        }
        else if (Player.CanClick("Play Level"))
        {
            Do("sets off", () => Player.Click("Play Level"));
        }
        else
        {
            LevelInstance token = Map.GetCurrentPlanetInstance(level.Sector.Planet.Index)!.GetSector(level.Sector.Index)!.GetLevel(level.Index)!;
            Do($"chooses {level}", () => Player.Click(token));
            Player.Wait(0.7f);
        }
    }
}
