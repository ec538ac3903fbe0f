/*
 * Presses the game's own cheats in the developer console and checks what they do to the wallet,
 * outfits, boosts, levels and ship. Most tests boot to the ship or start a run, press entries by
 * their labels through Call or OpenConsole, and then run the game until the effect shows. Labels
 * are matched as text, so renaming an entry breaks the tests that press it. Effects that take time
 * are awaited in steps of a tenth of a second.
 */
namespace Tests;

public sealed class CheatTests : ConsoleTest
{
    /// <summary>
    /// The labels, separated by bars and compared as whole strings, so the space at the end of
    /// "Boost Target Drone " belongs to it. Some carry a state, such as "Camera Filter Test: OFF",
    /// and are listed as they read before anyone presses them. The resolution entry is missing here
    /// because it is checked by its prefix.
    /// </summary>
    private const string EveryEntry = "Reset All Data|Zero Coins & Gems|Add 3000 Coins|Add 30,000 Coins|Add 500 Blue Coins|Add 5000 Blue Coins|"
        + "Acquire 31 Stars|Acquire 40 Stars|Acquire 52 Stars|Acquire 68 Stars|Acquire 77 Stars|Acquire 91 Stars|Complete All First Missions|"
        + "Complete Current Level|Unlock All Outfits|Unlock All Costumes|Give Outfit XP|Unlock All Boosts|Unlock Ability Room 1|Use English|"
        + "Use Brazilian Portuguese|Show Coming Soon Popup|Add Replicator Tokens|Super Magnet|Show Touch Input|Server time wrong|"
        + "Advert Lives in 1 Minute|Infinite Lives|Zero Out Lives|Satellite in 1 Minute|Tilt|Kill Player|Finish Level|Reset FPS Counter On Death|"
        + "Boost Coin Doubler|Boost Target Drone |Force Events Off|Force Events Active|Complete Event Tier|Lane Move Lane Size|Lane Move Swipe Needed|"
        + "Min Velocity|Max Velocity|Tilt Sensitivity|Tilt Filtering Factor|Tilt Direct Min|Drag Acceleration|Camera FOV|Camera Distance|Camera Pitch|"
        + "Camera Height|Show Fps Display|Collision Debug: Off|Rendering: None|Camera Filter Test: OFF";

    private static PlanetMenuController Map => PlanetMenuController.Instance;

    private static LevelManager Galaxy => LevelManager.Instance;

    [Fact]
    public void EveryEntryStandsOnceAfterTenLevelsAndAResetEndsAsAFirstBootDoes()
    {
        // Remembers what a first boot looks like, to be compared with the state after the reset.
        BootToShip();
        (int coins, Type? panel) = (Wallet.CurrencyCoins, UIManager.Instance.TopPanel?.GetType());
        AssertEveryEntryStandsOnce();
        // The added coins move the wallet away from the remembered amount, so finding that amount
        // again later shows that the reset did something.
        Call("Infinite Lives", "Add 3000 Coins");
        for (int levels = 0; levels < 10; levels++)
        {
            FinishALevel();
        }

        AssertEveryEntryStandsOnce();
        // Plants a stored console value by hand; its key must be gone after the reset.
        Preferences.SetFloat("DBGVAR_Camera Pitch", 5f);
        GameController old = Game;
        OpenConsole("User", "Reset All Data", "X");
        Player.Click("Yes");
        Player.Click("OK");
        // The old controller equals null once it is destroyed, so this waits for the real restart
        // and not for the game that was already running.
        RunUntil(() => old == null && Game != null, dt: 0.1f);
        RunUntilAboard();

        Assert.Equal((coins, panel, false), (Wallet.CurrencyCoins, UIManager.Instance.TopPanel?.GetType(), Preferences.HasKey("DBGVAR_Camera Pitch")));
        Assert.Empty(Galaxy.GetCompletedLevels());
        Assert.Null(SceneObject.Find("[Loading Camera]"));
        AssertEveryEntryStandsOnce();
        OpenConsole("User", "Add 3000 Coins");
        Assert.Equal(coins + 3000, Wallet.CurrencyCoins);
    }

    [Fact]
    public void AResetLeadsIntoTheFirstRunWhereTheShipsCheatsDoNothing()
    {
        BootToShip();
        FinishALevel();
        // Has to come before the reset, so that the boot after it leads into the special first
        // level and not aboard the ship.
        BeginWithTheFirstRun();
        GameController old = Game;
        Call("Reset All Data");
        Player.Click("Yes");
        Player.Click("OK");
        RunUntil(() => old == null && Game != null && Game.state == GameController.State.LevelGameplay, dt: 0.1f);
        Assert.True(Galaxy.IsSpecialLevel(Game.CurrentLevelField));

        // Here even the reset is ignored: no question pops up, and neither stars nor missions are
        // handed out.
        Call("Reset All Data", "Acquire 31 Stars", "Complete All First Missions", "Unlock Ability Room 1");
        Assert.Equal(0, Wallet.Stars);
        Assert.IsNotType<AreYouSurePopup>(UIManager.Instance.TopPanel);
    }

    [Fact]
    public void TheSmallCheatsDoWhatTheySay()
    {
        BootToShip();
        // The order matters: zeroing comes first, so 30,000 coins and 500 + 5000 = 5500 gems are
        // exact amounts and not additions to what the boot gave.
        Call("Zero Coins & Gems", "Add 30,000 Coins", "Add 500 Blue Coins", "Add 5000 Blue Coins", "Add Replicator Tokens", "Unlock All Boosts", "Zero Out Lives");
        Assert.Equal((30000, 5500, 0), (Wallet.CurrencyCoins, Wallet.CurrencyGems, LivesManager.Instance.NumberOfLives));
        Assert.Equal(1, GameProgress.Instance.GetReplicatorUserData("Prism").Tokens);

        // The English text is kept so that both changes of language can be seen, there and back.
        string english = Texts.Of(LocalisationEnum.LevelLocked);
        Call("Use Brazilian Portuguese");
        Assert.NotEqual(english, Texts.Of(LocalisationEnum.LevelLocked));
        Call("Use English", "Complete Event Tier", "Show Coming Soon Popup");
        Assert.Equal(english, Texts.Of(LocalisationEnum.LevelLocked));
        Player.WaitFor<ComingSoonPopup>();
    }

    [Fact]
    public void OutfitsAndBoostsAreHandedOut()
    {
        BootToShip();
        (CharacterManager outfits, BoostManager boosts) = (CharacterManager.Instance, BoostManager.Instance);
        // Makes sure that the outfit is not ready beforehand, or the check after the cheat would
        // prove nothing.
        Assert.False(outfits.CurrentCharacter.ReadyToLevelUp);
        Call("Give Outfit XP");
        Assert.True(outfits.CurrentCharacter.ReadyToLevelUp);

        Call("Unlock All Outfits", "Unlock All Costumes", "Unlock All Boosts", "Boost Coin Doubler", "Boost Target Drone ");
        Assert.All(outfits.Characters, outfit => Assert.Equal((true, outfit.FinalCostume), (outfit.Unlocked, outfit.CurrentMaxCostume)));
        Assert.DoesNotContain(boosts.Boosts, boost => boost.IsLocked);
        Assert.Equal((1, 1), (BoostManager.Active<CoinMultiplier>()?.BoostQuantity, BoostManager.Active<TargetDrone>()?.BoostQuantity));
    }

    [Fact]
    public void TheSatelliteIsDueAMinuteLater()
    {
        BootToShip();
        List<Satellite> satellites = [];
        // Inactive objects are searched too, so a satellite that is switched off is found as well.
        ShipHubController.Instance.GetComponentsInChildren(satellites, includeInactive: true);
        Call("Satellite in 1 Minute");
        // Looks at 55 and at 65 seconds, five to each side of the minute, so small delays do not
        // decide the result.
        Run(55f, dt: 0.1f);
        Assert.False(satellites[0].ReadyToShowSatellite);
        Run(10f, dt: 0.1f);
        Assert.True(satellites[0].ReadyToShowSatellite);

        Player.GoDown();
        Player.WaitUntil(() => ShipHubController.Instance == null);
        // The entry belongs to the ship and leaves the console with it.
        Assert.DoesNotContain("Satellite in 1 Minute", Entries);
    }

    /// <summary>
    /// The first of two endings decides and the second must do nothing, whether they are different
    /// or the same. Two of the rows press them while the game is paused.
    /// </summary>
    [Theory]
    [InlineData("Kill Player", "Finish Level", false)]
    [InlineData("Kill Player", "Kill Player", true)]
    [InlineData("Finish Level", "Kill Player", false)]
    [InlineData("Finish Level", "Finish Level", true)]
    public void ARunEndsOnceAlsoFromThePause(string first, string second, bool paused)
    {
        StartARun();
        if (paused)
        {
            Player.Press(Key.Escape);
            Player.Wait(1f);
            // Proves that the pause has taken hold, so the endings below really are asked for
            // while scaled time stands still.
            Assert.Equal(0f, Time.Scale);
        }

        Call(first, second);
        if (first == "Kill Player")
        {
            Player.WaitFor<ContinuePopup>();
            // If the second press had counted, finishing would have completed a level here.
            // Continuing must lead back into a running game.
            Assert.Empty(Galaxy.GetCompletedLevels());
            Player.Click("Continue");
            RunUntil(() => Hero.GameRunning);
        }
        else
        {
            Player.LeaveSummary();
            RunUntilAboard();
            // One completed level, even where "Finish Level" was pressed twice.
            Assert.Single(Galaxy.GetCompletedLevels());
        }
    }

    [Fact]
    public void AboardThereIsNoRunToEnd()
    {
        BootToShip();
        (int lives, UIPanel? hud) = (LivesManager.Instance.NumberOfLives, UIManager.Instance.TopPanel);
        Call("Kill Player", "Finish Level");
        Run(3f, dt: 0.1f);

        Assert.Equal((lives, hud), (LivesManager.Instance.NumberOfLives, UIManager.Instance.TopPanel));
        Assert.Empty(Galaxy.GetCompletedLevels());
    }

    [Fact]
    public void EveryOtherButtonMayBePressedInARunAndTiltChangesTheSteering()
    {
        StartARun();
        // The names are collected into an array before the first press, so entries that come, go
        // or change their label meanwhile do not disturb the walk. The two endings and the popup
        // are left out, because the run has to go on.
        Call([.. Dev.Registered.Functions.Listed.Select(listed => listed.Entry.Name).Except(["Kill Player", "Finish Level", "Show Coming Soon Popup"])]);
        Player.Play(1f);

        InputFeed.PointerUp(Input.MousePointer, Input.MousePosition);
        // The label tells the state: it read OFF until the round above pressed it, so it has to be
        // addressed as ON now.
        Call("Camera Filter Test: ON");
        OpenConsole("User", "Toggle", "Tilt");
        Assert.Equal(PlayerController.eControlMethod.Tilt, Hero.Controls);
        Press("Tilt", "X");
        Assert.Equal(PlayerController.eControlMethod.DragModified, Hero.Controls);
        Call("Finish Level");
        Player.LeaveSummary();
        RunUntilAboard();
    }

    [Fact]
    public void EverySectorCanBeUnlockedAtOnce()
    {
        BootToShip();
        Player.OpenMap();
        Map.UnlockAllSectorsAndLevels();

        // Unlocking goes on over several frames, so the test waits for it. The ten seconds
        // afterwards have no check of their own; the game only has to get through them.
        RunUntil(() => Galaxy[0].All(planet => planet.PersistentData.PlanetUnlocked && planet.All(sector => sector.PersistentData.SectorUnlocked)), dt: 0.1f);
        Run(10f, dt: 0.1f);
    }

    [Fact]
    public void StarsAreAcquiredUpToTheTargetAndNoFurther()
    {
        BootToShip();
        Call("Acquire 40 Stars");
        int stars = Wallet.Stars;
        Call("Acquire 31 Stars");

        // The target may be overshot by up to two stars. Asking for 31 afterwards is already
        // fulfilled and must neither add nor take any.
        Assert.InRange(stars, 40, 42);
        Assert.Equal(stars, Wallet.Stars);
    }

    [Fact]
    public void TheAbilityRoomOpensLeavesTheCameraFreeAndLocksAgain()
    {
        BootToShip();
        ShipRoomBase room = ShipHubController.Instance.GetShipRoomByID("AbilityRoom1")!;
        // The entry works as a switch, so the second round shows that a room locked again can be
        // opened again.
        for (int round = 0; round < 2; round++)
        {
            Call("Unlock Ability Room 1");
            // The ship refuses a change of room while the opening is shown. The test first sees
            // that begin and then end; waiting only for the end could succeed before anything had
            // started.
            RunUntil(() => !ShipHubController.Instance.CanSetRoom && room.Unlocked, dt: 0.1f);
            RunUntil(() => ShipHubController.Instance.CanSetRoom, dt: 0.1f);
            Assert.True(room.SceneObject.ActiveInHierarchy);
            Call("Unlock Ability Room 1");
            Assert.False(room.Unlocked);
        }
    }

    [Fact]
    public void TheSelectedLevelIsCompletedAndTheNextOneOpens()
    {
        BootToShip();
        // With no level selected on the map, the cheat has nothing to complete.
        Call("Complete Current Level");
        Assert.Empty(Galaxy.GetCompletedLevels());

        Player.OpenMap();
        SectorInstance sector = Map.GetCurrentPlanetInstance(0)!.GetSector(0)!;
        Player.Click(sector.GetLevel(0)!);
        Call("Complete Current Level");

        Assert.Equal([sector.Data[0]], Galaxy.GetCompletedLevels());
        // The level counts as fully collected, not just as played, and the level after it is
        // unlocked.
        Assert.Equal(sector.GetLevel(0)!.TotalZimbleBeansCount, sector.GetLevel(0)!.PlayerZimbleBeansCount);
        Assert.False(sector.Data[1].LevelLocked);
    }

    [Fact]
    public void AfterAllFirstMissionsTheGameCanBePlayedOn()
    {
        BootToShip();
        Call("Complete All First Missions");
        Run(10f, dt: 0.1f);

        // Walks from planets through sectors down to levels; each must be played and hold its full
        // count of beans.
        Assert.All(Galaxy[0].SelectMany(planet => planet).SelectMany(sector => sector), level =>
            Assert.Equal((true, level.ZimbleBeansInLevel), (level.PersistentData.LevelPlayed, level.PersistentData.ZimbleBeansCollectedCount)));
        Assert.True(Wallet.Stars > 0);
        Player.GoDown();
        Player.Play(1f);
    }

    /// <summary>
    /// Both sides are sorted, so places do not matter, but a missing, additional or doubled entry
    /// makes the lists differ. The resolution entry has a changing end and is counted by itself.
    /// </summary>
    private static void AssertEveryEntryStandsOnce()
    {
        Assert.Single(Entries, entry => entry.StartsWith("Resolution: "));
        Assert.Equal(EveryEntry.Split('|').Order(), Entries.Where(entry => !entry.StartsWith("Resolution: ")).Order());
    }

    private void StartARun()
    {
        BootToShip();
        GameProgress.Instance.HasPlayedFirstLevel = true;
        Player.GoDown();
        RunUntil(GameController.State.LevelGameplay);
        Player.Play(1f);
    }

    /// <summary>
    /// Starts the first level directly, without map or cockpit, and returns only when the main menu
    /// state is back and two more seconds have passed. That lets a test call it in a loop.
    /// </summary>
    private void FinishALevel()
    {
        UIManager.Instance.ClearStack();
        Track.SetLevelScene(Galaxy[0][0][0][0]);
        UI.Instance.PlayGameWithoutCalibration(true);
        RunUntil(() => Game.state == GameController.State.LevelGameplay, dt: 0.1f);
        Call("Finish Level");
        Player.LeaveSummary();
        RunUntil(() => Game.state == GameController.State.MainMenu, dt: 0.1f);
        Run(2f, dt: 0.1f);
    }
}
