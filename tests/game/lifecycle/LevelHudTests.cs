/*
 * Checks the heads-up display of a running level: the strip of collected things, the speed meter,
 * the mission toast, the floating points and pausing under a tip. PlayRescueLevel starts the
 * level, and the tests then collect, score or kill through the game's own calls and look at what
 * hangs under the HUD. A death ends in a new HUD once Resume has run, so the helpers look it up
 * through Hud at each use instead of keeping it. One test also requires that steady frames
 * allocate nothing.
 */
using static Zimbler.Lifecycle.eCollectableStoreType;

namespace Tests;

public sealed class LevelHudTests : HudTest
{
    private static int Models => Hud.SceneObject.GetInterfacesInChildren<StripModel>(false).Count();

    /// <summary>
    /// Models that have left the strip hang under UIGameElements while they hop away, which tells
    /// them from those still counted by Models.
    /// </summary>
    private static int Leaving => UIGameElements.Instance.SceneObject.GetInterfacesInChildren<StripModel>(false).Count();

    private static EventCollectToast? Toast => Hud.GetComponentInChildren<EventCollectToast>();

    [Fact]
    public void TheStripFillsTierByTierAndKeepsAPlaceForTheCrew()
    {
        PlayRescueLevel();
        Transform first = Hud.Find("Collected/Bean Strip/1")!, second = Hud.Find("Collected/Bean Strip/2")!;

        // Five beans fill the first tier but for its last place, and the sixth goes to the second
        // tier. The free place waits for the character.
        Collect(ZimbleBean, 6);
        Assert.Equal(("xxxxx.", 1), (Taken(first), Taken(second).Count('x')));
        // 26 beans are more than the 11 places open to them, and the surplus must not take the
        // place of the character.
        Collect(ZimbleBean, 20);
        Assert.Equal(("xxxxx.", "xxxxxx"), (Taken(first), Taken(second)));
        Collect(Character);
        Assert.Equal(("xxxxxx", 12), (Taken(first), Models));

        // The strip must hold the beans of the richest level with one place to spare for the
        // character.
        int mostBeans = LevelManager.Instance.Levels.Max(level => level.ZimbleBeansInLevel);
        Assert.InRange(mostBeans, 1, Models - 1);

        static string Taken(Transform tier) => string.Concat(tier.Children.ToArray().Select(anchor => anchor.SceneObject.ActiveSelf ? 'x' : '.'));
    }

    [Fact]
    public void AtADeathTheModelsHopAwayAndTheNextHudHasThoseOfTheCheckpoint()
    {
        PlayRescueLevel();
        Collect(ZimbleBean, 2);
        Collect(Character);
        Game.LevelCheckPoint();
        Collect(ZimbleBean, 2);

        Hero.KillPlayer(ePlayerDeaths.Generic);
        Run(0.3f);
        // Two beans and the character from before the checkpoint and two beans from after it make
        // five. The new HUD gets back only the first three.
        Assert.Equal(5, Leaving);
        Assert.Equal("Leave", UIGameElements.Instance.GetComponentInChildren<StripModel>()!.GetComponent<Animator>()!.GetState().Name);

        Resume();
        Assert.Equal((3, 0), (Models, Leaving));
    }

    [Fact]
    public void WhatAChaseHasBankedStaysOutOfTheStripAfterADeathButNotAfterARestart()
    {
        PlayRescueLevel(EventID.C01);
        Collect(EventCCurrency, 3);
        Game.LevelCheckPoint();
        // The checkpoint banks the three and sends their models off at once, so the strip starts
        // again from nothing.
        Assert.Equal((0, 3), (Models, Leaving));
        Assert.NotNull(Toast);
        Collect(EventCCurrency, 2);
        Assert.Equal(2, Models);

        Hero.KillPlayer(ePlayerDeaths.Generic);
        Resume();
        Collect(EventCCurrency);
        Assert.Equal(1, Models);

        Hero.KillPlayer(ePlayerDeaths.Generic);
        Step();
        UIManager.Instance.ClearStack();
        // Unlike the resumed run, the one that follows a reset shows the whole count on the strip
        // again.
        Game.ResetGame();
        RunUntil(() => Game.LevelHUD != null && Hero.GameRunning);
        Collect(EventCCurrency);
        Assert.Equal(Game.EventCCurrencyCollected, Models);
    }

    /// <summary>
    /// The marks stand for the boxes from the lowest up, with # for a lit one. Without the boost
    /// level 8 lights no more than 7, yet the score is still multiplied by 8. Level 0 multiplies by
    /// 1.
    /// </summary>
    [Theory]
    [InlineData(false, 0, "-------")]
    [InlineData(false, 5, "#####--")]
    [InlineData(false, 8, "#######")]
    [InlineData(true, 9, "########")]
    public void TheColumnIsFullAtSevenAndABoostAddsARow(bool encore, int level, string rows)
    {
        PlayRescueLevel();
        BoostManager.Instance.GetBoost<ComboIncrease>()!.ToggleBoost(encore);
        // The reset comes after the toggle, so that the meter is set up with the boost as it now
        // is.
        Hero.ScoreManager.ResetSpeedMeter(startOfLevel: false);

        Hero.ScoreManager.SetSpeedMeter(level);

        Assert.Equal(rows, Boxes(Hud.GetComponentInChildren<MultiplierMeter>()!));
        Assert.Equal(Math.Max(level, 1) * 100, Hero.ScoreManager.AddScore(100) / CharacterManager.Instance.CurrentCharacter.CurrentScoreBoost);
    }

    [Fact]
    public void ARowHasABoxForEachOfItsLevelsAndLightsThemFromBelow()
    {
        // Levels 1 and 2 share the multiplier 1 and levels 3 to 5 the multiplier 2, so the meter
        // has two rows, of two boxes and of three. Speed 3 lights both boxes of the first row and
        // one of the second, which reads ###--.
        AddFile("table.asset", """
            { "$type": "SpeedIncrementData", "m_MultiplierDatas": [{ "Value": 1 }], "m_SpeedLevels": [
              {}, { "m_Multiplier": 1 }, { "m_Multiplier": 1 }, { "m_Multiplier": 2 }, { "m_Multiplier": 2 }, { "m_Multiplier": 2 } ] }
            """);
        PlayRescueLevel();
        MultiplierMeter meter = Hud.GetComponentInChildren<MultiplierMeter>()!;

        meter.Setup(Content.Load<SpeedIncrementData>("table")!);
        meter.SetSpeed(3);
        Step();

        Assert.Equal((2, "###--"), (meter.MaxMultiplierLevelShown, Boxes(meter)));
    }

    [Fact]
    public void AMetMissionShowsAToastThatLeavesByItself()
    {
        PlayRescueLevel();
        Assert.Null(Toast);

        // The kind of the current mission is left open, so each pass feeds it score, speed and
        // trampolines. The limit of 1000 ends the loop if no toast ever comes.
        for (int coin = 0; coin < 1000 && Toast == null; coin++)
        {
            Hero.ScoreManager.AddScore(1000);
            Hero.ScoreManager.AddSpeedMeter(1);
            QuestManager.LevelQuestLog.LogInteractObject(QuestInteractXObjects.eObjectType.Trampoline);
        }

        Run(0.5f);
        Assert.NotEmpty(Toast!.GetComponentInChildren<Label>()!.Text);
        Assert.Single(UIManager.Instance.SceneObject.GetInterfacesInChildren<AudioSource>(false), source => source.IsPlaying && source.Clip!.Name.EndsWith("met"));
        Run(2f);
        Assert.Null(Toast);
    }

    [Fact]
    public void WhileHitsCountForAnEventItsPointsFloatUpAndTheScoreStillGrows()
    {
        PlayRescueLevel();
        GameProgress.Instance.GetEventUserData("A01").InProgress = true;
        ScoreAwarder enemy = Spawn<ScoreAwarder>();

        // Two hits give two event points, shown as +2, and the ordinary score must rise all the
        // same.
        enemy.Award(Vector3.Zero, 2);

        ScoreText text = UIGameElements.Instance.GetComponentInChildren<ScoreText>()!;
        Assert.Equal((true, "+2", "2"), (text.IsEventPointType, text.Text, text.SceneObject.Name));
        Assert.True(Hero.ScoreManager.LevelScore > 100);
    }

    [Theory]
    [InlineData("button")]
    [InlineData("escape")]
    [InlineData("focus")]
    public void TheRunCanBePausedWhileATipLiesOverTheHud(string how)
    {
        PlayRescueLevel();
        UIManager.Instance.Push<TipPopup>()!.Setup("Tip");
        Run(0.3f);

        switch (how)
        {
            case "button": Player.Click("Pause"); break;
            case "escape": Player.Press(Key.Escape); break;
            default: World.SetFocus(false); break;
        }

        Run(0.5f);
        Assert.IsType<PausePopup>(UIManager.Instance.TopPanel);
        // One Escape has to close the pause and bring time back to full scale, with the tip still
        // having been underneath.
        Player.Press(Key.Escape);
        Run(0.5f);
        Assert.Equal((false, 1f), (PausePopup.IsDisplayed, Time.Scale));
    }

    [Fact]
    public void NeitherASteadyFrameNorACoinAllocates()
    {
        PlayRescueLevel();
        Collect(ZimbleBean, 5);
        Collect(Character);
        Game.Collect(Coin);
        Hero.ScoreManager.SetSpeedMeter(7);
        // Lets one-off work from the setup finish first, since a single allocated byte in the
        // measured frames fails the test.
        Run(1.5f);

        // A landing may allocate, so these frames lie within one jump.
        int row = Track.RowCurrentIndex;
        RunUntil(() => Track.RowCurrentIndex > row);
        Step(3);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < 10; frame++)
        {
            Game.Collect(Coin);
            Step();
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>From the lowest box up.</summary>
    private static string Boxes(MultiplierMeter meter)
    {
        // The nodes carry images of their own that are no boxes, so they are left out. The heights
        // must differ, or the order from below would be undefined.
        List<CanvasImage> boxes = [.. meter.SceneObject.GetInterfacesInChildren<CanvasImage>(false).Where(image => image.GetComponent<MultiplierMeterNode>() == null)];
        Assert.Distinct(boxes.Select(box => MathF.Round(Canvas.PixelsOf(box.Transform).Min.Y)));
        return string.Concat(boxes.OrderBy(box => Canvas.PixelsOf(box.Transform).Min.Y).Select(box => box.Alpha == 0f ? '#' : '-'));
    }

    private void Resume()
    {
        // The step lets the death take effect before the popups are cleared and the run resumes.
        // Callers may use Hud afterwards, because the wait ends only when a HUD exists.
        Step();
        UIManager.Instance.ClearStack();
        Game.ResumeGame();
        RunUntil(() => Game.LevelHUD != null && Hero.GameRunning);
    }
}
