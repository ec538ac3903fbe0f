/*
 * Plays runs into pauses and deaths and checks what the ways out do: going on, starting again or
 * going home. The tests board, start a run, open a popup with Pause or Fall, click an answer and
 * wait with AssertComesToRun or AssertComesHome. Lives, coins, boosts, camera, time scale, sound
 * and missions are then read back. Several tests play two rounds, so that anything left over from
 * the first would show in the second. Those about sound gather samples through Stepped, which has
 * to be hooked before the moment they watch.
 */
namespace Tests;

public sealed class PauseAndDeathTests : RunTest
{
    [Fact]
    public void EveryAnswerToADeathLeadsOnAndOnlyTheDeathTakesALife()
    {
        Board();
        Lives.NumberOfLives = 20;
        for (int round = 0; round < 2; round++)
        {
            StartRun(CourseLevels.Find("proving-pickups"));
            Player.PlayUntil(() => Hero.CheckpointActive);
            // Taken at the checkpoint. The coins picked up after it must be gone when the run goes
            // on.
            var banked = (Game.BankedCoins, Game.BankedZimbleBeans);
            Player.PlayUntil(() => Game.CoinsCollected > banked.BankedCoins);
            Fall();
            Assert.Equal($"{Game.CoinsCollected}", Player.Read("Counters/Coins"));
            // A round holds three falls and nothing else in it takes a life: 20 becomes 19, 18 and
            // 17 in the first round and 16, 15 and 14 in the second.
            Assert.Equal($"{19 - 3 * round}", Player.Read("Counters/Lives"));
            Assert.Contains(Texts.Of(LocalisationEnum.Death_Checkpoint), Player.Texts);
            Assert.Contains(Texts.Of(LocalisationEnum.Death_CostsNoLife), Player.Texts);
            Player.Click("Continue");
            AssertComesToRun();
            Assert.Equal(banked, (Game.CoinsCollected, Game.ZimbleBeansCollected));
            // A stack of one means that the death popup has really gone and does not lie under the
            // HUD.
            Assert.Equal(1, UIManager.Instance.StackSize);

            Fall();
            Player.Click("Restart");
            AssertComesToRun();
            Assert.Equal((0, 0, false), (Game.CoinsCollected, Hero.ScoreManager.LevelScore, Hero.CheckpointActive));

            int coins = Wallet.CurrencyCoins;
            Player.PlayUntil(() => Game.CoinsCollected > 0);
            Fall();
            // This run began anew and has met no checkpoint yet, so the popup must not speak of
            // one.
            Assert.DoesNotContain(Texts.Of(LocalisationEnum.Death_Checkpoint), Player.Texts);
            Player.Click("Home");
            AssertComesHome();
            // The coins collected since the restart are lost by going home from a death, so the
            // wallet stays as it was.
            Assert.Equal((17 - 3 * round, coins), (Lives.NumberOfLives, Wallet.CurrencyCoins));
        }
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void APauseStopsAllAndGivingUpCostsALifeOnceDeathsCount(bool deathsCount, int cost)
    {
        // While deaths do not count, giving up is free and the pause must not warn of a cost.
        Board(deathsCount);
        Lives.NumberOfLives = 20;
        for (int round = 0; round < 2; round++)
        {
            StartRun();
            Player.PlayToRow(3);
            Pause();
            Vector3 paused = Hero.CurrentPlayerPosition;
            Player.Wait(1f);
            // Compared without a tolerance, since even a slow crawl would mean that the run goes
            // on under the pause.
            Assert.Equal(paused, Hero.CurrentPlayerPosition);
            Assert.Equal(0.25f, MusicGain / UsualMusicGain, 0.01f);
            Assert.Equal(deathsCount, Player.Texts.Contains(Texts.Of(LocalisationEnum.Pause_CostsALife)));
            Player.Click("Continue");
            AssertComesToRun();

            Pause();
            Player.Click("Restart");

            // Escape passes the fade, and must not turn the restart into going on.
            Player.Press(Key.Escape);
            AssertComesToRun();
            Assert.Equal(0, Track.RowCurrentIndex);
            Player.PlayToRow(3);
            Assert.Equal(1, UIManager.Instance.StackSize);

            Pause();
            Player.Click("Home");
            AssertComesHome();
            // Restart and Home take a life each when deaths count, which leaves 18 after the first
            // round and 16 after the second. Otherwise it stays at 20.
            Assert.Equal(20 - 2 * cost * (round + 1), Lives.NumberOfLives);
        }
    }

    [Fact]
    public void GoingOnBringsBackTheAmbienceOfTheCheckpointAndARestartThatOfTheStart()
    {
        Board();
        StartRun();
        AudioControllerNew sound = AudioControllerNew.Instance;
        AudioControllerNew.AmbientClip start = sound.CurrentAmbientClip, later = start with { m_Volume = start.m_Volume / 2f };
        sound.PlayAmbient(later);
        // The checkpoint comes after the change of ambience, so the later clip is the one that
        // going on has to bring back.
        Game.LevelCheckPoint();

        Fall();
        Player.Click("Continue");
        AssertComesToRun();
        Assert.Equal(later, sound.CurrentAmbientClip);

        Fall();
        Player.Click("Restart");
        AssertComesToRun();
        Assert.Equal(start, sound.CurrentAmbientClip);
        // Had the start been silent, half its volume would give an equal clip and the comparisons
        // above would prove nothing.
        Assert.NotEqual(later, start);
    }

    [Fact]
    public void ALevelWithoutAmbienceStaysWithoutAfterADeath()
    {
        Board();
        StartRun();
        Pause();
        Player.Click("Home");
        AssertComesHome();

        // With the music off a level starts no ambience.
        LocalData.VolumeMusic = 0f;
        StartRun(Level(1));
        // The run before was started with the music still on. Neither answer may bring its
        // ambience into this one.
        foreach (string answer in (string[])["Continue", "Restart"])
        {
            Fall();
            Player.Click(answer);
            AssertComesToRun();
            Assert.DoesNotContain(Audio.Voices.ToArray(), voice => voice.Clip.Name is "day" or "night");
        }
    }

    [Theory]
    [InlineData(false, "Home", "floating")]
    [InlineData(true, "Home", "floating")]
    [InlineData(false, "Restart", "level")]
    [InlineData(true, "Restart", "level")]
    public void ASecondAfterTheRunOneTuneSoundsAtATimeAndTheGlowWormIsGone(bool fallen, string choice, string next)
    {
        Board();
        StartRun();
        // The glow worm adds a hum and a lamp, two things that must both end with the run.
        QzPickupManager.Current!.OnPickup(null, typeof(PickupGlowWorm), playEffect: true);
        Player.Play(3f);
        Assert.Equal("level glow_worm_hum", Sounding());

        // The cast gives the two branches a common type; the popup itself is not needed.
        _ = fallen ? (RunPopup)Fall() : Pause();
        Player.Click(choice);
        // Tunes may still overlap during this second, so listening begins only after it.
        Player.Wait(1f);
        var heard = new HashSet<string>();
        Stepped += () => heard.Add(Sounding());
        if (choice == "Home")
        {
            AssertComesHome();
        }
        else
        {
            AssertComesToRun();
            Player.Play(2f);
        }

        // The set may hold silence and the next tune alone. Two tunes at once would add a joined
        // entry such as "level floating".
        Assert.Equal(["", next], heard.Order());
        Assert.Equal(0f, ShaderGlobals.Values.GetVector("_Lamp").W);

        // A voice counts only if it has some gain and its start time has come, so one that is
        // scheduled ahead is left out.
        static string Sounding() => string.Join(' ', Audio.Voices.ToArray()
            .Where(voice => voice.Gain > 0f && voice.StartTime <= Audio.Now && voice.Clip.Name is "level" or "floating" or "glow_worm_hum")
            .Select(voice => voice.Clip.Name));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARestartEndsTheMuffledTuneBeforeItCanSwell(bool fallen)
    {
        Board();
        StartRun();
        Player.Play(3f);
        _ = fallen ? (RunPopup)Fall() : Pause();
        float muffled = Tune();
        var heard = new List<float>();
        Stepped += () => heard.Add(Tune());
        Player.Click("Restart");
        Player.Wait(1f);
        // The greatest gain is the muffled one, so the tune did not rise after the click, and the
        // last sample shows that it has ended.
        Assert.Equal((muffled, 0f), (heard.Max(), heard[^1]));

        static float Tune() => Audio.Voices.ToArray().Where(voice => voice.Clip.Name == "level").Sum(voice => voice.Gain);
    }

    [Fact]
    public void WithoutLivesTheShopOpensAndALifeThatComesBackCanBeUsedAtOnce()
    {
        Board();
        StartRun();
        for (int round = 0; round < 2; round++)
        {
            // With one life held the fall takes the last, so Restart is blocked and Continue leads
            // to the lives popup instead of the run.
            HoldLives(1);
            Fall();
            Assert.False(Player.CanClick("Restart"));
            Player.Click("Continue");
            Player.WaitFor<LivesPopup>();
            Player.Press(Key.Escape);
            Player.WaitFor<ContinuePopup>();

            // Makes the next life due at this moment. The popup that is already open has to show
            // it and free its button without being opened again.
            Lives.TimeForNextLife = Clock.UtcNow.Ticks;
            Player.Wait(0.1f);
            Assert.Equal(("1", true), (Player.Read("Counters/Lives"), Player.CanClick("Restart")));
            // Escape now counts as going on, because there is a life to go on with.
            Player.Press(Key.Escape);
            AssertComesToRun();
        }
    }

    [Theory]
    [InlineData(2, "x2")]
    [InlineData(0, null)]
    public void AFallShowsTheLifeThatItTakesUntilThePopupCoversIt(int lives, string? count)
    {
        Board();
        StartRun();
        HoldLives(lives);
        Pause();
        Assert.Equal(count != null, Player.Texts.Contains(Texts.Of(LocalisationEnum.Pause_CostsALife)));
        Player.Click("Continue");

        Player.Die();
        // With no life to lose the banner is left out and the continue popup comes straight away,
        // so the wait has to accept either.
        Player.WaitUntil(() => Top is LoseLifeUI { Showing: true } or ContinuePopup);
        Player.Wait(0.2f);
        // The banner still shows the number before the loss, x2 for two lives and not x1.
        Assert.Equal(count, Top is LoseLifeUI ? Player.Read("Banner/Count") : null);
        Player.WaitFor<ContinuePopup>();
        Assert.Equal(1, UIManager.Instance.StackSize);
    }

    [Theory]
    [InlineData("Zimbler", "1 left, 1 hit, coins x2, warned", "0 left, 1 hit, coins x2, warned", "0 left, 0 hit, coins x1")]
    [InlineData("GlassKnight", "1 left, 1 hit, coins x2, warned", "0 left, 1 hit, coins x2, warned", "0 left, 1 hit, coins x1")]
    public void ARestartTakesAnotherUseOfEachBoostAndWhatHasNoneGoesOffButForTheOutfits(string outfit, params string[] runs)
    {
        Board();
        CharacterManager.Instance.UnlockAllCharacters();
        CharacterManager.Instance.SetCharacter(outfit);
        BoostBase shield = BoostManager.Instance.GetBoost<Shield>()!, doubler = BoostManager.Instance.GetBoost<CoinMultiplier>()!;
        // Each boost has two uses. The start takes one, the first restart the other, and the
        // second restart finds none. The doubler is then off and the warning gone, while
        // GlassKnight keeps one hit that comes with the outfit.
        Array.ForEach([shield, doubler], boost =>
        {
            boost.IncreaseBoostQuantity(2);
            BoostManager.Instance.ActivateBoost(boost);
        });
        StartRun();
        foreach (string run in runs)
        {
            Pause();
            string warned = Player.Texts.Contains(Texts.Of(LocalisationEnum.Run_TakesBoosts)) ? ", warned" : "";
            Assert.Equal(run, $"{shield.BoostQuantity} left, {Hero.ShieldCount} hit, coins x{Game.TimesACoinCounts}{warned}");
            Player.Click("Restart");
            AssertComesToRun();
        }
    }

    [Fact]
    public void TheFirstIntroCannotBeGivenUpButThatOfARestartCan()
    {
        Board();
        GoDown();
        Player.WaitUntil(() => Top is LevelHUD);
        PausePopup pause = Pause();
        Assert.False(Player.CanClick("Restart") || Player.CanClick("Home"));
        // Calls the handler behind the blocked button. It must lead on into the run instead of
        // home, and take no life.
        pause.OnClickHome();
        AssertComesToRun();
        Assert.Equal(5, Lives.NumberOfLives);

        // The first Restart is clicked during the run, the second one and Home during the intro
        // that a restart brings. Each takes a life, which leaves 2 of 5.
        foreach (string choice in new[] { "Restart", "Restart", "Home" })
        {
            Pause();
            Player.Click(choice);
            Player.WaitUntil(() => Top is not PausePopup && (Hero.GameRunning || choice == "Home"));
            // The state is still Intro right after Home, so IsRunActive is what tells that the run
            // was given up.
            Assert.Equal((GameController.State.Intro, choice != "Home"), (Game.state, Game.IsRunActive));
        }

        AssertComesHome();
        Assert.Equal(2, Lives.NumberOfLives);
    }

    [Theory]
    [InlineData("proving-ride")]
    [InlineData("proving-arena")]
    public void ARestartIsSeenThroughTheSameCamera(string course)
    {
        Board();
        StartRun(CourseLevels.Find(course));
        Player.Play(3f);
        // Noted three seconds into the run, as far in as the comparison after the restart, so that
        // both look at the same stretch of the course.
        CameraBehaviourBase? usual = CameraController.Instance.CurrentBehaviour;
        Pause();
        Player.Click("Restart");
        AssertComesToRun();
        Player.Play(3f);
        Assert.Equal(usual, CameraController.Instance.CurrentBehaviour);
        // The course must use a camera of its own by then, or a restart that fell back to the
        // straight one would go unnoticed.
        Assert.NotEqual(CameraController.Instance.GetBehaviour(PlayerController.CameraFollowStraight), usual);
    }

    [Fact]
    public void AFlyingStartIsBackAfterARestartButNotAfterADeath()
    {
        Board();
        BoostManager.Instance.AddAndActivateBoost<SpeedBoost>();
        // Adds a second use, since the restart takes one as the first start did.
        BoostManager.Instance.GetBoost<SpeedBoost>()!.IncreaseBoostQuantity(1);
        StartRun();
        int flying = Hero.ScoreManager.SpeedMeterLevel;
        Assert.NotEqual(0, flying);
        Fall();
        Player.Click("Continue");
        AssertComesToRun();
        // Going on after a death begins without the flying start, even though a use is left. Only
        // the restart below brings it back.
        Assert.Equal(0, Hero.ScoreManager.SpeedMeterLevel);

        Pause();
        Player.Click("Restart");
        AssertComesToRun();
        Assert.Equal(flying, Hero.ScoreManager.SpeedMeterLevel);
    }

    [Fact]
    public void APauseGivesBackTheSlowMotionThatItFoundOrThatBeganInItsFrame()
    {
        Board();
        StartRun();
        // The pause has to restore this very value and not simply 1.
        Time.Scale = 0.25f;
        Pause();
        Player.Press(Key.Escape);
        Assert.Equal(0.25f, Time.Scale);

        PausePopup.Open();
        // The scale changes after the pause was asked for and before it shows. It must give back
        // this later value and not the one from the moment of the request.
        Time.Scale = 0.5f;
        Player.WaitFor<PausePopup>();
        Assert.Equal(0f, Time.Scale);
        Player.Click("Continue");
        Assert.Equal(0.5f, Time.Scale);
    }

    [Fact]
    public void ARestartRunsAtFullSpeedAfterASlowedLeap()
    {
        Board();
        StartRun();
        // Sets off a slow motion that is still going on at the pause. What is left of it must not
        // reach the new run.
        Hero.SlowDownTime = 3f;
        Player.Wait(0.5f);
        Assert.InRange(Time.Scale, 0f, 0.5f);
        Pause();
        Player.Click("Restart");
        AssertComesToRun();
        Player.Wait(0.5f);
        Assert.Equal(1f, Time.Scale);
    }

    [Fact]
    public void ThePauseIsHeardComingAndGoing()
    {
        Board();
        StartRun();
        // Only the sound of the pause is wanted on the tape. The music is silenced, the game
        // nearly stands still, and three seconds let earlier sounds die away.
        Content.Load<AudioMixer>("sound/mixer/mixer")!.SetParameter("Ex_Music", AudioMixer.Silence);
        Time.Scale = 0.001f;
        Player.Wait(3f);
        var tape = new SoundTape();
        tape.Follow();
        Stepped += tape.Follow;

        Player.Wait(0.5f);
        for (int press = 0; press < 2; press++)
        {
            Player.Press(Key.Escape);
            // Two frames are taken off for the press itself, so that the presses lie two seconds
            // apart, at 0.5 and 2.5 on the tape.
            Player.Wait(2f - 2f / Player.FramesPerSecond);
        }

        float[] heard = Hearing.Left(tape.Frames);
        float before = heard.Between(0, 0.5).Peak();
        // The pause must be heard at half as loud again as the peak before it. The added 0.01
        // keeps silence from passing when that peak is zero.
        Assert.InRange(heard.Between(0.5, 0.9).Peak(), 1.5f * before + 0.01f, 0.5f);
        Assert.InRange(heard.Between(2.5, 2.9).Peak(), 1.5f * before + 0.01f, 0.5f);
    }

    [Fact]
    public void ARestartKeepsBankedResourcesAndABoughtContinueResumes()
    {
        Board();
        StartRun();
        Game.Collect(eCollectableStoreType.Resource1);
        Game.Collect(eCollectableStoreType.Coin);
        // Banks one resource and one coin. The resource collected next is lost by the fall, so
        // going on shows 1 and 1. The restart then drops the coin but keeps the banked resource.
        Game.LevelCheckPoint();
        Game.Collect(eCollectableStoreType.Resource1);
        Fall();
        Game.ContinuePurchaseComplete();
        AssertComesToRun();
        Assert.Equal((1, 1), (Game.Resource1Collected, Game.CoinsCollected));

        Pause();
        Player.Click("Restart");
        AssertComesToRun();
        Assert.Equal((1, 0), (Game.Resource1Collected, Game.CoinsCollected));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GoingHomeEndsTheLevelOnceAndLeavesTheNextRunsBoostsAlone(bool menuAutomatically)
    {
        Board();
        BoostManager.Instance.AddAndActivateBoost<Shield>();
        StartRun();
        int ends = 0;
        // Whether the summary goes to the menu by itself must make no difference to how often the
        // level ends.
        LevelSummaryManager.Instance.MenuAutomatically(menuAutomatically);
        LevelSummaryManager.Instance.OnLevelSummaryEnd += () => ends++;
        Pause();
        Player.Click("Home");
        AssertComesHome();

        // Activated at home for the next run. A late end of the old level would raise the count
        // again or take this boost away, so five seconds are waited out.
        BoostManager.Instance.AddAndActivateBoost<Shield>();
        Player.Wait(5f);
        Assert.Equal((1, 1), (ends, BoostManager.Instance.ActiveBoosts.Count));
    }

    [Fact]
    public void TheMissionBoxFollowsTheRunAtEveryOpening()
    {
        Board();
        StartRun();
        Quest mission = QuestManager.Instance.GetCurrentQuestForLevel(Level(0), ignoreAvailability: false)!;
        // The second opening shows that the box is filled from the run again and does not repeat
        // the progress of the first.
        for (int round = 0; round < 2; round++)
        {
            Fall();
            Assert.Equal(mission.TranslatedSimpleDescriptionWithTagsAndRestrictions(Colour.White), Player.Read("Mission/Words/Description"));
            Assert.Equal($"{QuestManager.LevelQuestLog.GetTotalRunProgress(mission)}/{mission.GetTotalSubTaskCount}", Player.Read("Words/Progress"));
            Player.ComeBack();
        }

        // ToList copies the quests before the first is skipped, so that skipping cannot disturb
        // the enumeration.
        QuestManager.Instance.GetAllQuestsForLevel(Level(0)).ToList().ForEach(QuestManager.Instance.SkipQuest);
        Fall();
        Assert.Equal("Mission No missions left here", Player.Read("Mission"));
    }

    [Fact]
    public void AMetMissionSaysSoAndOneWithoutFallsIsGoneUntilARestart()
    {
        Board();
        Quest[] missions = [.. QuestManager.Instance.GetAllQuestsForLevel(Level(0))];
        QuestManager.Instance.SkipQuest(missions[0]);
        StartRun();
        // Logs as many coins as the mission asks for, so that it is met within the run but not yet
        // replaced by the next one.
        for (int coin = 0; coin < missions[1].GetTotalSubTaskCount; coin++)
        {
            QuestManager.LevelQuestLog.LogCollectPickup(QuestCollectXPickups.ePickupType.Coin);
        }

        Pause();
        Assert.Equal(Texts.Of(LocalisationEnum.QuestComplete), Player.Read("Words/Progress"));

        // Moves on to the next mission, one that allows no falls. The fall rules it out for this
        // run, hence no box, and the restart opens it again at 0/1.
        QuestManager.Instance.SkipQuest(missions[1]);
        Player.Click("Continue");
        Assert.Null(Fall().GetComponentInChildren<MissionBox>());
        Player.Click("Restart");
        AssertComesToRun();
        Pause();
        Assert.Equal("0/1", Player.Read("Words/Progress"));
    }

    [Fact]
    public void ASpecialLevelCannotBeGivenUpAndAnArenaHasNoLine()
    {
        Board();
        StartRun();
        // Swaps only the level field under the running game. That is enough to block both buttons,
        // while the track and its progress line stay.
        Game.CurrentLevelField = LevelManager.Instance.SpecialSystems.First().Levels.First();
        Assert.NotNull(Pause().GetComponentInChildren<LevelProgressLine>());
        Assert.False(Player.CanClick("Restart") || Player.CanClick("Home"));

        // The running game is ended first, because the arena is started as a game of its own.
        Player.Kill();
        Player.StartLevel("proving-arena");
        Assert.Null(Pause().GetComponentInChildren<LevelProgressLine>());
    }
}
