/*
 * Runs whole levels on small courses written as text and checks what pickups add to the run, the
 * wallet and the saved level data. Start writes the rows over the first level's course and starts
 * it, so a test must make its Edit and AddFile changes before that call. The tests then drive the
 * run by row or by condition and read the counters through Tally, Wallet and Saved. All and
 * LooksOf turn the registered pickups into ordered lists that can be compared.
 */
using static Zimbler.Player.PlayerController;

namespace Tests;

/// <summary>Courses in place of the first level, so that they keep progress.</summary>
public sealed class CollectingTests : GameTest
{
    /// <summary>
    /// A coins entry gives 3 coins here, so the course holds 6, with one half before the checkpoint
    /// and one half after it. The numbers after bean and secret are bit positions in the saved
    /// masks: beans 0 and 3 give 0b1001, secret 1 gives 0b10.
    /// </summary>
    private const string WithCheckpoint = """
        Wide bean:0 coins
        Wide Resource1
        Checkpoint
        Wide bean:3 coins
        Wide secret:1 Resource2
        Wide
        Wide
        Wide
        Wide
        """;

    private static LevelField.LevelUserData Saved => LevelManager.Instance.Levels.First().PersistentData;

    /// <summary>
    /// These are the counters of the current run, not what is saved. A named tuple lets one
    /// assertion compare the five and show them together when it fails.
    /// </summary>
    private static (int Coins, int Beans, int Secrets, int Moss, int Glass) Tally =>
        (Game.CoinsCollected, Game.ZimbleBeansCollected, Game.SecretRoutesCollected, Game.Resource1Collected, Game.Resource2Collected);

    [Fact]
    public void ADeathFallsBackToTheCheckpointAndTheFinishPaysEverythingOnce()
    {
        Start(WithCheckpoint);
        Player.PlayToRow(6);
        Assert.Equal((6, 2, 1, 1, 1), Tally);

        // The second coins entry, bean 3, the secret and Resource2 lie past the checkpoint, so the
        // death takes them back. What is left is 3 coins, bean 0 and Resource1.
        Player.Die();
        Player.PlayUntil(() => Hero.GameRunning);
        Assert.Equal((3, 1, 0, 1, 0), Tally);
        Assert.Equal(0b1, Game.ZimbleBeansRaw);
        Assert.Equal("3", Player.Read("Coins/Count"));

        Player.PlayToFinish();
        Player.Kill();
        // The wallet and masks are read only after Kill and a new start, so they must have
        // outlived the run that earned them. Collecting the second half again after the death must
        // not pay twice: 6 coins, not 9.
        Player.StartLevel(FirstLevelScene);
        Assert.Equal((6, 1, 1), (Wallet.CurrencyCoins, Wallet.Resource1, Wallet.Resource2));
        Assert.Equal((0b1001, 0b10), (Saved.RawZimbleBeansCollected, Saved.RawSecretRoutesCollected));
        Assert.Equal(2, GameProgress.Instance.BeansCollectedSinceShip.Value);
        Assert.Equal(Game.CurrentLevelField!.Sector.Planet.CurrencyBGuid, GameProgress.Instance.BeanTypeLastCollected.Value);

        // What was brought home is not there again, and stays home.
        Player.PlayToFinish();
        Assert.Equal((6, 0, 0, 1, 1), Tally);
        Assert.Equal((12, 0b1001), (Wallet.CurrencyCoins, Saved.RawZimbleBeansCollected));
    }

    /// <summary>
    /// The first run brings two beans and the second one more, with Kill between them, so the sum
    /// of 3 shows that the count is kept across runs.
    /// </summary>
    [Fact]
    public void TheShipGetsToKnowTheBeansOfAllRunsSinceItWasLastSeen()
    {
        Start("Wide bean:0\nWide bean:1\nWide");
        Player.PlayToFinish();
        Player.Kill();
        Start("Wide\nWide\nWide bean:2");
        Player.PlayToFinish();
        Assert.Equal(3, GameProgress.Instance.BeansCollectedSinceShip.Value);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ANewKindIsOneClassWithATemplateAndARecordAndItsEffectEndsWithAFall(bool falls)
    {
        // The duration is the only difference between the cases: 60 s still lasts at row 4, so the
        // death has to end the effect, while 1 s has run out by then.
        AddFile("themes/common/pickups/feather.object", $$"""
            { "template": "themes/common/pickups/pickup", "components": { "LevelPickup": { "ModelType": {
              "$type": "{{nameof(PickupFeather)}}", "m_Size": [1.8, 2, 2], "upgradeLevel": { "m_Duration": {{(falls ? 60 : 1)}} } } } } }
            """);
        Edit("themes/common/pickups/records.asset", "\"m_CollectableDetails\": [", """
            "m_CollectableDetails": [
                { "m_ObjectName": "Feather", "m_Day": true, "m_Night": true, "m_ObjectTemplate": "themes/common/pickups/feather" },
            """);
        Start("Wide\nWide Feather\nWide\nWide\nWide\nWide");
        // Wearer is static and may still be set from an earlier case, which would end the wait
        // below at once.
        PickupFeather.Wearer = null;
        Player.PlayUntil(() => PickupFeather.Wearer == Hero, "the feather");
        Player.PlayToRow(4);
        Assert.Equal(falls, PickupFeather.Wearer == Hero);
        if (falls)
        {
            Player.Die();
            Assert.Null(PickupFeather.Wearer);
        }
    }

    /// <summary>It reaches coins beyond the checkpoint before he has landed there.</summary>
    [Fact]
    public void AMagnetBringsNoCoinTwiceAcrossADeath()
    {
        Start("Wide coins\nCheckpoint coins\nWide coins\nWide\nWide\nWide");
        // Counted before any coin is taken, so it is the most that a run may pay. A coin pulled in
        // before the death and met again after it would push the total above this.
        int coins = All<PickupModelCoin>().Length;
        BoostManager.Instance.GetBoost<ConstantMagnet>()!.ToggleBoost(true);
        Player.PlayToRow(4);
        Player.Die();
        Player.PlayUntil(() => Hero.GameRunning);
        // The magnet is switched on again for the second attempt, so that both sides of the death
        // run with it.
        BoostManager.Instance.GetBoost<ConstantMagnet>()!.ToggleBoost(true);
        Player.PlayToFinish();
        Assert.Equal(coins, Game.CoinsCollected);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARunThatIsLeftOrKilledBeforeItsFinishCountsNothing(bool killed)
    {
        Start(WithCheckpoint);
        Player.PlayToRow(6);
        (killed ? () => Player.Kill() : (Action)Player.Quit)();
        Player.StartLevel(FirstLevelScene);

        Assert.Equal((0, 0, 0L, 0L), (Wallet.CurrencyCoins, Wallet.Resource1, Saved.RawZimbleBeansCollected, Saved.RawSecretRoutesCollected));
        Assert.All(QuestManager.Instance.GetAllQuestsForSector(Game.CurrentLevelField!.Sector), mission => Assert.Equal(0f, mission.FractionComplete));
    }

    /// <summary>
    /// By row 4 the checkpoint has banked coins, a bean and Resource1. ResetGame sets the first two
    /// to zero, and the 1 left in Tally is Resource1.
    /// </summary>
    [Fact]
    public void StartingAgainForgetsAlsoWhatWasBankedExceptResources()
    {
        Start(WithCheckpoint);
        Player.PlayToRow(4);
        Game.ResetGame();
        RunUntil(GameController.State.Intro);

        Assert.Equal((0, 0, 0, 1, 0), Tally);
    }

    [Fact]
    public void TheHudCountsBeansAndSecretRoutesAgainstTheLevelsTotals()
    {
        AddFile("levels/trial.course", $"* run\nStartLine\n{WithCheckpoint}\nFinish");
        Player.StartLevel("trial");
        Player.PlayToRow(2);
        Assert.Equal(("1/2", "0/1"), (Player.Read("Beans/Count"), Player.Read("Secrets/Count")));

        Player.PlayToRow(6);
        Assert.Equal(("2/2", "1/1"), (Player.Read("Beans/Count"), Player.Read("Secrets/Count")));
    }

    [Fact]
    public void ASecretIsCheeredForAMomentWhileHeRunsOn()
    {
        Start("Wide\nWide secret:0\nWide\nWide\nWide\nWide\nWide");
        Player.PlayUntil(() => UIManager.Instance.TopPanel is SecretAlertPopup);
        Assert.Equal(1, Game.SecretRoutesCollected);

        // The popup has to give way to the HUD by itself, with the game still in LevelGameplay, so
        // the cheer does not end the run.
        Player.PlayUntil(() => UIManager.Instance.TopPanel is LevelHUD);
        Assert.Equal(GameController.State.LevelGameplay, Game.state);
    }

    /// <summary>
    /// A set has 7 coins. After 2 are taken, the remaining 5 show one Next and four Musical. The
    /// sixth coin still pays nothing; the seventh completes the set and brings 100 points.
    /// </summary>
    [Fact]
    public void ASetShowsItsNextCoinAndPaysWhenItIsWhole()
    {
        PickupModelCoin[] coins = StartWithSet();
        Assert.Equal("Next Regular Regular Regular Regular Regular Regular", LooksOf(coins));

        RunUntil(() => Game.CoinsCollected == 2);
        Assert.Equal("Next Musical Musical Musical Musical", LooksOf(coins[2..]));

        RunUntil(() => Game.CoinsCollected == 6);
        Assert.Equal((0, 0), (Game.CoinSetsCollected, Hero.ScoreManager.LevelScore));
        RunUntil(() => Game.CoinsCollected == 7);
        Assert.Equal((1, 100), (Game.CoinSetsCollected, Hero.ScoreManager.LevelScore));
    }

    [Fact]
    public void AMissedCoinBreaksItsSet()
    {
        PickupModelCoin[] coins = StartWithSet();
        // Nine units to the side puts the second coin out of his reach. The coins taken are then
        // the first and third, so coins[3..] are the four still ahead, and they fall back to
        // Regular.
        coins[1].Transform.Position += Vector3.UnitX * 9f;

        RunUntil(() => Game.CoinsCollected == 2);
        Assert.Equal("Regular Regular Regular Regular", LooksOf(coins[3..]));
        RunUntil(() => Hero.PlayerState == eState.Finish);
        Assert.Equal((6, 0), (Game.CoinsCollected, Game.CoinSetsCollected));
    }

    [Fact]
    public void OnTheMusicEventsLevelCoinsWearItsLooks()
    {
        AddFile($"levels/{FirstLevelScene}.course", "* run\nStartLine\nWide set\nWide\nWide\nFinish");
        Boot();
        // The event has to be set while the track is loading and before gameplay begins, so this
        // test boots and waits by itself instead of using Start.
        RunUntil(() => Track != null && Track.State == GeneratedTrackManager.LoadState.Loading);
        Game.EventLevel = EventID.B01;
        RunUntil(() => Game.state == GameController.State.LevelGameplay);

        Assert.Equal("Event Next Event Regular", LooksOf(All<PickupModelCoin>()[..2]));
    }

    [Fact]
    public void ARingSendsItsSixCoinsAfterHim()
    {
        Start("Wide arc:CoinRing\nWide\nWide");
        Player.PlayToFinish();

        Assert.Equal(6, Game.CoinsCollected);
    }

    [Fact]
    public void BeansSqueakInAShuffledOrderThatRepeats()
    {
        Start("Wide bean:0\nWide bean:1\nWide bean:2\nWide bean:3");
        AudioClip[] squeaks = Game.CurrentLevelField!.Sector.Planet.CurrencyBType!.PickupInfo.AudioClips;
        List<AudioClip> heard = [];
        // The number of clips heard so far is also the bean count to pass, so one squeak is noted
        // per bean. Several voices may hold squeaks, and the highest Serial picks the latest.
        // Three clips make a round, so the fourth must equal the first.
        while (heard.Count < 4)
        {
            RunUntil(() => Game.ZimbleBeansCollected > heard.Count);
            heard.Add(Audio.Voices.ToArray().Where(voice => squeaks.Contains(voice.Clip)).MaxBy(voice => voice.Serial)!.Clip);
        }

        Assert.Equal(3, heard.Distinct().Count());
        Assert.Same(heard[0], heard[3]);
    }

    [Theory]
    [InlineData("Coin", 0)]
    [InlineData("Resource4", 2)]
    public void BlueCoinsAreThereOnlyWhileTheMissionAsksForThem(string asked, int found)
    {
        // The swapped quest asks for 3 of the given kind. Only Resource4 brings out the two blue
        // coins, and after either run SaveBlueCoin must refuse another.
        Edit("data/quests/stars.json", """{ "$use": "Finish", "p": "<p>", "s": "<s>", "l": "<l>" }""", $$"""{ "$use": "Collect", "n": 3, "what": "{{asked}}" }""");
        Start("Wide blue:0\nWide blue:1");
        Player.PlayToFinish();

        Assert.Equal(found, Game.BlueCoinsCollected);
        Assert.False(Game.SaveBlueCoin());
    }

    [Fact]
    public void WhoeverTheLevelNamesWavesAndIsRescuedFromAcrossTheRow()
    {
        // The level data has to name the crew member, as the course row only says where one
        // stands. The 2 in crew:2 is the bit that ends up saved, hence 0b100.
        Edit("data/levels/mossbell.json", "\"m_ZimbleBeansInLevel\": 0,", "\"m_ZimbleBeansInLevel\": 0, \"m_RescueCharacter\": \"data/crew/engineer\",");
        Start("Wide\nWide\nWide crew:2@15\nWide");
        Player.Play(1f);
        Animator figure = All<PickupModelCharacter>()[0].GetComponentInChildren<Animator>()!;
        Assert.Contains("engineer", figure.Name);
        Assert.True(figure.Transform.Find("Model/Body/ArmR")!.LocalEulerAngles.Z > 70f);

        Player.PlayToFinish();
        Assert.Equal(0b100, Saved.RawCharactersCollected);
    }

    [Theory]
    [InlineData("Wide coins:6\n", 25)]
    [InlineData("Wide set:1\n", 36)]
    public void CollectingCoinsAllocatesNothing(string row, int from)
    {
        // The first hops make the voices that so many sounds at once need.
        Start(string.Concat(Enumerable.Repeat(row, 6)));
        RunUntil(() => Game.CoinsCollected == from);

        // Only this thread's bytes count, so the loop calls Step directly: RunUntil would need a
        // delegate, whose allocation would be measured too. The loop also stops if the run ends
        // early, and the coin count in the assertion then shows it. The byte count is read before
        // Assert.Equal is entered, so the assertion's own allocations stay out.
        long before = GC.GetAllocatedBytesForCurrentThread();
        while (Game.CoinsCollected < from + 4 && Hero.GameRunning)
        {
            Step();
        }

        Assert.Equal((before, from + 4), (GC.GetAllocatedBytesForCurrentThread(), Game.CoinsCollected));
    }

    /// <summary>
    /// Sorting by Z gives the order in which he meets them, which the tests rely on when they index
    /// or slice the result.
    /// </summary>
    private static T[] All<T>()
        where T : Component => [.. QzPickupManager.Current!.Registered.OfType<T>().OrderBy(pickup => pickup.Transform.Position.Z)];

    /// <summary>
    /// Asks only for active renderers, so a coin is described by the look it shows now. Halo is
    /// left out as it is no such look.
    /// </summary>
    private static string LooksOf(PickupModelCoin[] coins) => string.Join(' ', coins
        .SelectMany(coin => coin.SceneObject.GetInterfacesInChildren<Renderer>(false).Where(look => look.Name != "Halo").Select(look => look.Name)));

    /// <summary>
    /// Replace leaves the text unchanged when it finds no match, so the searched text must equal
    /// the file's, spaces included.
    /// </summary>
    private void Edit(string file, string from, string to) => AddFile(file, Files.Read(file)!.Replace(from, to));

    private void Start(string rows)
    {
        AddFile($"levels/{FirstLevelScene}.course", $"* run\nStartLine\n{rows}\nFinish");
        Player.StartLevel(FirstLevelScene);
    }

    private PickupModelCoin[] StartWithSet()
    {
        Start("Wide set\nWide\nWide");
        return All<PickupModelCoin>();
    }
}
