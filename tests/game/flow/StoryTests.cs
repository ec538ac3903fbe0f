/*
 * Plays the story's beats in the whole game with a simulated player. A test usually calls
 * SaveBefore for the save a beat starts from, then BootInto to boot and see the beat through;
 * Follow and PlayOnTo carry on from there. The hooks OnSight, Meanwhile and Stepped let a test act
 * or check in the middle of a beat, so they are set before the part they watch. What the player
 * has dealt with is gathered in Answered, which is cleared wherever only the next stretch is to be
 * compared.
 */
namespace Tests;

public sealed class StoryTests : StoryTest
{
    private static bool IsPlaying => Game.state is not (GameController.State.MainMenu or GameController.State.Outro);

    [Fact]
    public void ANewPlayerIsLedToTheSecondSectorByFewClicksAndNeverWithoutACamera()
    {
        // Entry 0 is what beat 1 asks of the player, so the loop compares beats[beat - 1] before
        // it plays the next level. The last entry is compared after the loop.
        string[] beats =
        [
            "The AI, The AI, Navigation Machine", "The AI", "The AI, The AI, Missions", "The Golden Bean, Gumballs, Wheel, CostumeRewardPopup, The AI",
            "RewardPopup, The Host, The AI, TextAlertPopup",
        ];
        BeginWithTheFirstRun();
        Player.FramesPerSecond = 30f;
        Player.Launch();
        Player.WaitUntil(() => Game != null && Game.state == GameController.State.LevelGameplay);
        // Checked at each step from here on, but not during the launch, when no level has begun.
        Stepped += () => Assert.True(IsPlaying || Camera.Running.ToArray().Any(ShowsAWorld), $"No camera under {Top}.");
        Finish("Go On");
        Follow(1);
        for (int beat = 1; beat < beats.Length; beat++)
        {
            Assert.Equal(beats[beat - 1], string.Join(", ", Answered));
            Answered.Clear();
            Player.Click("Play Level");
            Finish("Go On");
            // The first run does not count as a level of the map: beat 1 plays the level with
            // index 0.
            Assert.Equal(beat - 1, Game.LastLevelCompleted!.Index);

            // Timed from here, the 55 seconds cover the beat alone and not the level before it.
            double start = Clock.Seconds;
            Follow(beat + 1);
            Assert.InRange(Clock.Seconds - start, 0, 55);
        }

        Assert.Equal(beats[^1], string.Join(", ", Answered));
        Assert.Equal((1, true, true), (Map.CurrentSector.Index, Map.CurrentSector.PersistentData.SectorUnlocked, LivesManager.Instance.InfiniteLivesActive));
        Assert.Equal("MossCap", CharacterManager.Instance.CurrentCharacter.DefaultCostume);
    }

    /// <summary>The first test times the beats between these, behind played levels.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    [InlineData(7)]
    public void AnEarlyBeatIsOverWithinAMinute(int beat)
    {
        SaveBefore(beat);
        double start = Clock.Seconds;
        BootInto(beat);
        Assert.InRange(Clock.Seconds - start, 0, 55);
    }

    [Fact]
    public void TheSettingsCanBeUsedWhileAnArrowGuides()
    {
        // Opens and closes the settings at the moment the arrow appears. Afterwards its target
        // must still take clicks.
        OnSight = what =>
        {
            if (what == "Navigation Machine")
            {
                Assert.True(Game.PlayerOnShip);
                Player.Click("Settings");
                Player.WaitFor<SettingsPopup1>();
                Player.Wait(0.5f);
                Player.Press(Key.Escape);
                Player.WaitUntil(() => Top is ShipHUD);
                Assert.True(Player.CanClick(Arrow!.Target!));
            }
        };
        BootInto(1);
        // Without this the test would pass even if the arrow had not come and nothing above had
        // been checked.
        Assert.Contains("Navigation Machine", Answered);
    }

    [Fact]
    public void TheFirstVisitToTheWardrobeCannotEndBeforeAnOutfitThatIsReadyHasLevelledUp()
    {
        SaveBefore(8);
        CharacterManager.CharacterData Worn() => CharacterManager.Instance.CurrentCharacter;
        // Gives all the XP for the next level while there is none, and 0 after that, so the outfit
        // becomes ready once and is not fed further on later calls.
        Meanwhile = () => Worn().RewardXP(Worn().XP == 0 ? Worn().XPForNextLevel : 0);

        // He looks around until the plinth is up, and then tries to leave.
        OnSight = what => Player.Wait(what == nameof(CostumeSelectionPopup) ? 2f : 0f);
        BootInto(8);

        // Leaving the wardrobe the first time leads to Level and back to the popup, not out of it.
        Assert.Contains("CostumeSelectionPopup, Level, CostumeSelectionPopup", string.Join(", ", Answered));
        Assert.Equal(2, Worn().Level);
    }

    [Fact]
    public void AReplayPutsOffTheBeatAndWhereNoneIsDueTheNextDescentIsThreeClicksAway()
    {
        SaveBefore(2);
        BootInto(2);
        Player.Click("Play Level");
        Finish("Play Again");
        Answered.Clear();
        Finish("Go On");
        // The level has been completed twice, yet the story still stands at 2: the beat begins
        // only once the summary is left with Go On.
        Assert.Equal((2f, 2), (Story, Game.LastLevelCompleted!.PersistentData.NumberOfTimesCompleted));
        Follow(3);
        Assert.Equal(["The AI", "The AI", "Missions"], Answered);

        // The first level once more.
        LevelInstance token = Map.GetCurrentPlanetInstance(0)!.GetSector(0)!.GetLevel(0)!;
        Player.Click(token);
        Player.Click("Play Level");
        Finish("Go On");
        Follow(3);
        // Still the three answers from before, so the replay has set off no new beat.
        Assert.Equal((3, 0, "Cockpit"), (Answered.Count, GameProgress.Instance.BeansCollectedSinceShip.Value, Hub.SelectedRoom!.ID.ID));
        Player.GoDown();
        Player.WaitUntil(() => IsPlaying);
    }

    [Theory]
    [InlineData(1, 8)]
    [InlineData(9, 16)]
    [InlineData(17, 22)]
    public void EscapeAndStrayClicksWithoutABeanOrACoinChangeNothing(int first, int last)
    {
        // The seed is fixed for each row, so a failure comes again with the same clicks.
        var dice = new Random(first);
        int beat = first;
        // This reads the loop's own beat, so it follows each round. It disturbs the player while
        // the beat is unfinished or the map's HUD holds the input, and leaves him alone otherwise.
        Meanwhile = () =>
        {
            // His last click may have asked what an upgrade is.
            if (Story >= beat && Top is not NavigationHUD { HoldsInput: true })
            {
                return;
            }

            Player.Press(Key.Escape);
            if (Top is not ShopBundlePopup)
            {
                Player.ClickAt(dice.NextSingle(), dice.NextSingle());
            }
        };

        // A finished sector is praised before the scene, not after it.
        OnSight = _ => Assert.Empty(LevelManager.Instance.GetSectorsWithRewards());
        SaveBefore(first, withBeans: false);
        for (; beat <= last; beat++)
        {
            BootInto(beat);
            // The listed beats end aboard the ship, the others on the map: after beat 9 the map is
            // shut, after beat 10 it is open.
            Assert.Equal(beat is not (7 or 8 or 9 or 11 or 15 or 19 or 20 or 22), Map.IsOpen);
            Assert.False(Hub.ReadyToUnlockRoom() || Hub.BuildPlanetToUnlockList() || LevelManager.Instance.GetSectorsWithRewards().Count > 0);
            AssertTheScannerIsHis();
            (Wallet.CurrencyCoins, Wallet.CurrencyGems) = (0, 0);
            // The purse has just been emptied, so the next beat starts without earlier coins or
            // gems. Min keeps the last round from asking for a beat beyond LastBeat.
            PlayOnTo(Math.Min(beat + 1, LastBeat), withBeans: false);
        }
    }

    [Fact]
    public void OverdueBeatsPlayOneAfterAnotherAndEachFloorIsCountedOnce()
    {
        SaveBefore(2);
        Player.Boot();
        // The levels are played without their beats, so the boot below finds all the beats from 2
        // on overdue.
        PlayOnTo(LastBeat);
        // Gathers each room that had a placeholder at any sight during the boot, not just those
        // that have one at the end.
        HashSet<ShipRoomBase> placeholders = [];
        OnSight = _ => placeholders.UnionWith(Hub.Rooms.Where(room => room.LockedRoomObject != null));
        BootInto(LastBeat);

        ShipRoomBase[] floors = [.. Hub.Rooms.Where(room => !room.IsEventRoom)];
        // Floors stand 8.5 apart in the order of the list, from 0 up to 93.5 for the twelfth.
        Assert.Equal(Enumerable.Range(0, 12).Select(floor => floor * 8.5f), floors.Select(room => room.Transform.Position.Y));
        Assert.All(floors, room => Assert.True(room.SceneObject.ActiveInHierarchy && room.Unlocked));
        // Single hands back its one element, so this also proves that no room but LastDoor ever
        // showed a placeholder.
        Assert.Equal((12, Room("LastDoor")), (Hub.TotalUnlockedRooms, Assert.Single(placeholders)));
        Assert.Equal(5, BoostManager.Instance.Boosts.Count(boost => !boost.IsLocked));
        Assert.Equal(3, Answered.Count(what => what == "Locked Floor"));

        // Also for whoever comes back, the last room has company.
        Assert.True(Room("LastDoor").Transform.Find("Body/Company")!.SceneObject.ActiveSelf);
        Player.Quit();
        BootInto(LastBeat);
        Assert.True(Room("LastDoor").Transform.Find("Body/Company")!.SceneObject.ActiveSelf);
    }

    [Fact]
    public void ZimblerStepsOutOfAPodWhenEngineeringOpensAfterLivesWereLost()
    {
        SaveBefore(14);
        // Launched by hand instead of with BootInto, because the lost lives have to be set after
        // the hub has come up and before the beat is followed.
        Player.Launch();
        Player.WaitUntil(() => Hub != null && Hub.IsShown);
        GameProgress.Instance.LivesSpentSinceTeleporterUpdate = 2;
        Follow(14);
        Assert.Equal((true, Room("Engineering")), (Hub.ShipZimbler!.SceneObject.ActiveInHierarchy, Hub.ShipZimbler.CurrentRoom));
        Assert.Equal(0, GameProgress.Instance.LivesSpentSinceTeleporterUpdate.Value);
    }

    [Fact]
    public void AnArrowThatWaitsForAClickAllocatesNothing()
    {
        BootInto(0, until: () => Arrow?.Target != null);
        // Three seconds let the arrow settle, so that its arrival is not measured.
        Player.Wait(3f);
        long[] costs = [.. Enumerable.Range(0, 30).Select(_ =>
        {
            // Both readings enclose a single step, which keeps the list of costs out of the sum.
            // Up to 3 of the 30 steps may allocate.
            long before = GC.GetAllocatedBytesForCurrentThread();
            Step();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        })];

        // The hub asks for the time every ten seconds.
        Assert.InRange(costs.Count(bytes => bytes > 0), 0, 3);
    }

    [Fact]
    public void TheLabHasItsChargeAsItOpens()
    {
        SaveBefore(15);
        BootInto(15);
        // The charge is checked twice: in the state of the room's activator and as one Shield in
        // the player's stock.
        Assert.Equal("Active", Room("AbilityRoom1").GetComponentInChildren<ShipAbilityActivator>()!.GetComponent<Animator>()!.GetState().Name);
        Assert.Equal(1, BoostManager.Instance.GetBoost(BoostIDTable.BoostID("Shield"))!.BoostQuantity);
    }

    /// <summary>
    /// The map is tested for null because this also runs while there is none.
    /// </summary>
    private static bool ShowsAWorld(Camera camera) =>
        camera == CameraController.Instance.MainCamera || camera.Name is "Ship Camera" or "[Loading Camera]" || (Map != null && camera == Map.PlanetMenuCamera);

    /// <summary>
    /// Takes a level from its start to behind the summary. After "Play Again" it returns without
    /// waiting for the new run, for the next call begins by waiting for gameplay.
    /// </summary>
    private void Finish(string choice)
    {
        Player.FramesPerSecond = 30f;
        Player.WaitUntil(() => Game.state == GameController.State.LevelGameplay);
        Player.PlayToFinish();
        Player.WaitUntil(() => Game.state == GameController.State.Outro);
        Player.LeaveSummary(choice);
        Player.WaitUntil(() => !UI.Instance.IsLoadingMainMenu);
    }

    /// <summary>No lock and no restriction has outlived the beat.</summary>
    private void AssertTheScannerIsHis()
    {
        if (Map.IsOpen)
        {
            Player.WaitUntil(() => Map.AcceptsInput);
            Map.BackToShip();
            // Coming aboard can set off more of the story, which has to be over before the scanner
            // is tried.
            Follow((int)Story);
        }

        Enter("Cockpit");
        Player.OpenMap();
        Assert.True(Map.AllowSwiping && TaskShortcutIcon.AllowInput);
    }
}
