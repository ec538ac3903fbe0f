using State = Zimbler.Lifecycle.GameController.State;

namespace Tests;

public sealed class SummaryRoadTests : SummaryTest
{
    [Theory]
    [InlineData("Go On", State.MainMenu)]
    [InlineData("Play Again", State.LevelGameplay)]
    public void EachButtonLeadsOutTwiceAndOnlyTheFirstChoiceCounts(string button, State end)
    {
        Lay(Bare);
        Player.FramesPerSecond = 30f;
        Player.Boot();
        for (int run = 1; run <= 2; run++)
        {
            if (Game.state == State.MainMenu)
            {
                Track.SetLevelScene(FirstSector[0]);
                UI.Instance.PlayGame(day: true);
            }

            int endings = 0;
            LevelSummaryManager.Instance.OnLevelSummaryEnd += () => endings++;
            PlayToSummary();
            Player.Click(button);
            Game.LevelSummaryScreen!.OnClickReset();
            Player.Press(Key.Escape);
            Player.WaitUntil(() => Game.state == State.MainMenu && !UI.Instance.IsLoadingMainMenu);
            Player.Wait(1f);
            Player.WaitUntil(() => Game.state == end && !UIManager.Instance.IsFading);

            Assert.Equal((1, run, 1, 1f, 0), (endings, Record.NumberOfTimesCompleted, (int)Wallet.Stars, Time.Scale, Preferences.GetInt("ResetLevel")));
            Assert.True(SceneObject.Find("[Loading Camera]") == null, "A blank screen covers the game.");
        }
    }

    [Fact]
    public void ClicksSkipThePagesButNotTheirNumbersOrTheStar()
    {
        Start(Rich);
        PlayToSummary();
        for (int page = 0; page < 4; page++)
        {
            Assert.False(Player.CanClick("Go On"));
            Player.Wait(0.55f);
            Player.ClickAt(0.8f, 0.7f);
        }

        Player.Wait(0.3f);
        Assert.True(Player.CanClick("Go On"));
        Assert.Equal(($"{Game.CoinsCollected}", $"{Hero.ScoreManager.LevelScore}", 1), (Player.Read("Coins"), Player.Read("Plate/Count"), (int)Wallet.Stars));
        Assert.Equal(CharacterManager.Instance.CurrentCharacter.CurrentLevelProgress, Top!.GetComponentInChildren<XPBarFill>()!.Value);
        Assert.Contains("New best!", Player.Texts);

        Player.Press(Key.Escape);
        Player.WaitUntil(() => Game.state == State.MainMenu);
    }

    [Theory]
    [InlineData("proving-ride", 9)]
    [InlineData("proving-arena", 12)]
    public void ARideAndAnArenaEndInTheirStarAndTheMenu(string course, int level)
    {
        Player.Boot();
        FirstSector[0].PersistentData.LevelPlayed = true;
        Player.Quit();
        AddFile($"levels/{SceneOf(level)}.course", FolderContentSource.NearProgram().Read($"levels/{course}.course")!.Replace("speed:22", ""));
        Player.StartLevel(SceneOf(level));

        for (int run = 1; run <= 2; run++)
        {
            PlayToSummary();
            WaitForMenu();
            Assert.True(Record.LevelComplete);
            Assert.Equal(run == 1, Player.Texts.Contains("Mission complete!") && Wallet.Stars == 1);
            Player.LeaveSummary();
        }
    }

    [Fact]
    public void AnEndTriggerSavesTheRunWithoutASummaryAndTheStarWaits()
    {
        Start(Bare);
        BoxCollider end = Spawn<BoxCollider>();
        (end.Size, end.Transform.Position) = (new Vector3(20f, 40f, 1f), new Vector3(0f, 0f, 9f));
        (end.SceneObject.Layer, end.SceneObject.Tag) = (HeroLayers.Triggers, "Trigger_EndLevel");

        for (int run = 1; run <= 2; run++)
        {
            Player.WaitUntil(() => Game.state == State.MainMenu);
            Player.WaitUntil(() => Game.state == State.LevelGameplay);
            Assert.Equal((run, 1f, false), (Record.NumberOfTimesCompleted, Time.Scale, UIManager.Instance.IsFading));
        }

        Assert.Equal((null, 0), (Game.LevelSummaryScreen, (int)Wallet.Stars));
    }

    [Fact]
    public void AKillAtAnyFrameLeavesTheWholeRunOrNoneAndAStarNotShownWaits()
    {
        Start(Rich);
        KestraneSaveFile.Instance.Save(true);
        var before = Kept();
        var kills = Player.DataAtEveryFrame(
            () =>
            {
                PlayToSummary();
                Player.LeaveSummary();
            },
            () => (Finished: Game.LastLevelCompleted != null, Stars: (int)Wallet.Stars));
        var after = Kept();

        foreach ((MemoryDataFolder data, (bool finished, int stars)) in kills)
        {
            Player.Kill(data);
            Player.Boot();
            Assert.Equal((finished ? after : before, stars), (Kept(), (int)Wallet.Stars));
        }

        Player.Kill(kills.First(kill => kill.Note is (true, 0)).Data);
        Start(Bare);
        PlayToSummary();
        WaitForMenu();
        Assert.Equal([true, false, false], QuestManager.Instance.GetAllQuestsForLevel(FirstSector[0]).Select(quest => quest.RewardCollected));

        static (int, int, int, long, bool) Kept() => (
            Wallet.CurrencyCoins, CharacterManager.Instance.CurrentCharacter.XP, FirstSector[0].PersistentData.HighScore,
            FirstSector[0].PersistentData.RawZimbleBeansCollected, QuestManager.Instance.GetAllQuestsForLevel(FirstSector[0])[0].IsComplete);
    }

    [Fact]
    public void TheSummaryIsHeardInItsOrderAndDoesNotClip()
    {
        Start(Rich);
        PlayToSummary();
        var tape = new SoundTape();
        List<string> heard = [];
        Player.WaitUntil(() =>
        {
            tape.Follow();
            heard.AddRange(Audio.Voices.ToArray().Select(voice => voice.Clip.Name).Except(heard));
            return Player.CanClick("Go On");
        });

        string[] story = ["tick", "counted", "new_best", "bar_filling", "star"];
        Assert.Equal(story, heard.Intersect(story));
        Assert.InRange(Hearing.Left(tape.Frames).Peak(), 0.15f, 0.9f);
    }
}
