using View = Zimbler.Hub.PlanetMenuController.View;

namespace Tests;

public sealed class MapTests : MapTest
{
    private static readonly Vector2 s_Sky = new(0.5f, 0.3f);

    [Fact]
    public void KeysPointAndDragsPull()
    {
        BootWithPlayed(5);
        OpenMap(View.Galaxy);
        Press(Key.Left);
        Assert.Equal((0, 0, 0), Place);
        Press(Key.Up);
        Swipe(-0.2f);
        Swipe(-0.2f);
        Assert.Equal((0, 2, 0), Place);
        Click(Globe);
        Assert.Equal(View.Galaxy, Map.CurrentView);

        Press(Key.Down);
        Swipe(0.2f);
        Assert.Equal((0, 0, 1), Place);
        Assert.Equal(70f, Distance, 0.01f);

        Click(Globe);
        Press(Key.Left);
        Press(Key.Left);
        Click(Site);
        Assert.Equal(((0, 0, 3), View.Planet), (Place, Map.CurrentView));
        Swipe(-0.2f);
        Assert.Equal((0, 0, 0), Place);
        Assert.Equal(0f, Vector3.Distance(Globe.Transform.Position - Vector3.UnitZ * 10f, Site.Transform.Position), 0.01f);
    }

    [Fact]
    public void AShortSwipeIsNoClickAndNothingCountsDuringAMoveOrUnderAPopup()
    {
        BootWithPlayed(0);
        OpenMap(View.Galaxy);
        Player.Drag(Globe, new Vector2(0.04f, 0f));
        Settle();
        Assert.Equal(View.Galaxy, Map.CurrentView);

        Player.Click(Globe);
        Player.Press(Key.Right, Key.Escape);
        Settle();
        Click(Site);
        Player.Click(Site.GetLevel(1)!);
        Player.WaitFor<TextAlertPopup>();
        Player.Press(Key.Right);
        Assert.Equal(((0, 0, 0), View.Sector), (Place, Map.CurrentView));
    }

    [Fact]
    public void TheBackKeyLeadsOutAndTheMapOpensAgainAsNearAsItWas()
    {
        BootWithPlayed(5);
        OpenMap(View.Sector);
        OpenMap(View.Sector);
        Assert.Equal(26f, Distance, 0.01f);
        Press(Key.Escape);
        Press(Key.Escape);
        Player.Press(Key.Escape);
        Player.WaitFor<ShipHUD>();
        Assert.Equal((false, true, true), (Map.IsOpen, ShipHubController.Instance.ShipCamera.IsActiveAndEnabled, Game.PlayerOnShip));

        Player.OpenMap();
        Assert.Equal(26f, Distance, 0.01f);
        Assert.DoesNotContain(Sight.Named("Sector Token/Stars"), bar => bar.ActiveInHierarchy);
    }

    [Fact]
    public void OpenedInTheSameViewAtAnyPlaceThatPlaceTakesClicks()
    {
        BootWithPlayed(17);
        foreach (int sector in (int[])[0, 1, 1])
        {
            OpenMap(View.Sector, sector: sector);
            Click(Site.GetLevel(0)!);
            Assert.True(Player.CanClick("Play Level"));
        }

        OpenMap(View.Planet);
        OpenMap(View.Planet, planet: 1);
        Click(Site);
        Assert.Equal(((0, 1, 0), View.Sector), (Place, Map.CurrentView));
    }

    [Fact]
    public void AFarPlanetsNameGoesWhenTheGalaxyDoes()
    {
        BootWithPlayed(14);
        OpenMap(View.Galaxy);
        Transform name = Map.GetCurrentPlanetInstance(1)!.Transform.Find("Air/Title")!;
        Assert.Equal(1f, name.LocalScale.X, 0.01f);
        Click(Globe);
        Assert.Equal(0f, name.LocalScale.X, 0.01f);
    }

    [Fact]
    public void TheNewerOfTwoViewMovesTakesOverAndBothCallBack()
    {
        BootWithPlayed(0);
        OpenMap(View.Galaxy);
        string calls = "";
        Map.ChangeView(View.Sector, false, () => calls += "a");
        Player.Wait(0.2f);
        Map.ChangeView(View.Planet, false, () => calls += "b");
        Settle();
        Assert.Equal(("ab", 46f), (calls, MathF.Round(Distance)));
    }

    [Fact]
    public void ASecondClickStartsANightLevelOnceAndByNight()
    {
        BootWithPlayed(1);
        OpenMap(View.Sector);
        LevelInstance night = Site.GetLevel(1)!;
        Assert.Equal((false, true), (Site.GetLevel(0)!.IsActiveLevel, night.IsActiveLevel));
        Click(night);
        Player.Click(night);
        Map.StartRoutine(Map.PlayLevel(Galaxy[0][0][0][0]));
        RunUntil(GameController.State.LevelGameplay);
        Assert.Equal((Galaxy[0][0][0][1], false), (Game.CurrentLevelField, Track.Day));
        EarlyAccess steps = GameProgress.EarlyAccess;
        Assert.Equal((true, false, false), (steps.Level1Started, steps.Level2Started, steps.Level2Selected));
    }

    [Theory]
    [InlineData("GoPlanet")]
    [InlineData("ResetLevel")]
    public void ALevelCanAskForTheMapOrAReplay(string wish)
    {
        BootWithPlayed(0);
        Player.GoDown();
        RunUntil(GameController.State.LevelGameplay);
        Preferences.SetInt(wish, 1);
        Hero.EndGame(testNextLevel: false, levelFinished: false);
        RunUntil(GameController.State.MainMenu);
        if (wish == "GoPlanet")
        {
            Player.WaitFor<NavigationHUD>();
            Settle();
            Assert.Equal(View.Sector, Map.CurrentView);
        }
        else
        {
            RunUntil(GameController.State.LevelGameplay);
        }

        Assert.Equal((0, false), (Preferences.GetInt(wish), UIManager.Instance.IsFading));
    }

    [Fact]
    public void AReplayThatOutlivedAKillStartsNothing()
    {
        Preferences.SetInt("ResetLevel", 1);
        BootToShip();
        Player.Wait(1f);
        Assert.Equal((0, false, false), (Preferences.GetInt("ResetLevel"), Map.IsStartingLevel, UIManager.Instance.IsFading));
    }

    [Fact]
    public void ADueSectorIsRevealedTokenByTokenAndADuePlanetAfterAFlight()
    {
        BootWithPlayed(0);
        OpenMap(View.Sector);
        MarkPlayed(Galaxy[0][0][0]);
        Wallet.AddStars(2);
        bool started = false;
        Map.CheckAndUnlockSector(() => started = true);
        Player.WaitUntil(() => started);
        Assert.Equal(((0, 0, 1), false, false), (Place, Site.GetLevel(0)!.IsActiveLevel, Map.AcceptsInput));
        Player.Wait(3.5f);
        Assert.Equal((View.Sector, true, true), (Map.CurrentView, Site.GetLevel(0)!.IsActiveLevel, Map.AcceptsInput));
        Assert.True(Site.Transform.Find("Path")!.SceneObject.ActiveSelf);
        AssertIsHereAfterARestart();

        OpenMap(View.Sector);
        MarkPlayed(Galaxy[0][0].Levels.Concat(Galaxy[0][1].Levels));
        bool done = false;
        Map.CheckAndUnlockPlanet(() => done = true);
        Player.WaitUntil(() => done);
        Assert.All(Galaxy[0], planet => Assert.True(planet.PersistentData.PlanetUnlocked));
        Assert.True(Game.UnlockedPlanet);
        Click(Globe);
        Assert.Equal(((0, 2, 0), View.Planet), (Place, Map.CurrentView));
        AssertIsHereAfterARestart();

        void AssertIsHereAfterARestart()
        {
            (int, int, int) place = Place;
            Player.Quit();
            Player.Boot();
            Assert.Equal(place, Place);
        }
    }

    [Journey(Once = true)]
    public void TravelToAnotherSystemLeadsThroughAWarpHoleAndCallsBackOnArrival()
    {
        Rewrite("data/galaxy/galaxy.json", """[{ "$include": "data/galaxy/home-system" }""", """, { "$include": "data/galaxy/home-system", "m_SystemName": "Away" }""");

        // The copy's sectors have no missions, so each would have its bonus due.
        AddFile("flow/ship.flow", Files.Read("flow/ship.flow")!.Replace("\"AllBonusMissionsReward\",", "", StringComparison.Ordinal));
        BootWithPlayed(0);
        OpenMap(View.Galaxy, planet: 2);
        Planet? arrivedAt = null;
        Map.Transition(1, 0, 0, () => arrivedAt = Globe.Data);
        Player.Wait(0.55f);
        Picture("warp hole");
        Settle();
        Assert.Same(Galaxy[1][0], arrivedAt);
        Assert.Equal(70f, Distance, 0.01f);
        Assert.Single(Sight.Named("Away/Whirl"));

        Press(Key.Left);
        Assert.Equal(((0, 2, 0), Galaxy[0][2], false), (Place, Globe.Data, UIManager.Instance.IsFading));

        Map.Transition(0, 3, 0, () => Assert.Fail("There is no such planet."));
        ExpectError("Planet Index 3 is out of range");

        Map.UnlockPlanet(1, 1, null);
        Player.Quit();
        Player.Boot();
        Assert.Equal((1, 1, 0), Place);
    }

    [Fact]
    public void AMapThatIsOpenShowsAPlanetThatHasComeDue()
    {
        BootWithPlayed(12);
        MarkPlayed(Galaxy[0][0].Levels);
        Array.ForEach(Galaxy[0][0].Sectors, sector => sector.PersistentData.RewardGivenOut = true);
        OpenMap(View.Galaxy);
        ShipHubController.Instance.RedoLevelCheckFlow();
        RunUntil(() => Galaxy[0][1].PersistentData.PlanetUnlocked && Map.AcceptsInput, seconds: 120f, dt: 0.1f);
        Assert.Equal(((0, 1, 0), true), (Place, Globe.WasBuiltUnlocked));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void RandomInputNeverLeavesTheMapStuck(int seed)
    {
        var dice = new Random(seed);
        Key[] keys = [Key.Left, Key.Right, Key.Up, Key.Down, Key.Escape];
        Player.FramesPerSecond = 20f;
        BootWithPlayed(17);
        OpenMap(View.Planet);
        for (int i = 0; i < 250 && !Map.IsStartingLevel; i++)
        {
            if (!Map.IsOpen)
            {
                Assert.True(ShipHubController.Instance.IsOnScreen);
                OpenMap(View.Sector);
            }

            var point = new Vector2(0.3f + 0.4f * dice.NextSingle(), 0.3f + 0.4f * dice.NextSingle());
            Action act = dice.Next(3) switch
            {
                0 => () => Player.Press(keys[dice.Next(keys.Length)]),
                1 => () => Player.Drag(point, new Vector2(dice.NextSingle(), dice.NextSingle()) * 0.4f - new Vector2(0.2f), 0.1f),
                _ => () => Player.ClickAt(point.X, point.Y),
            };
            act();
            if (i % 10 == 0 && Map.IsOpen && UIManager.Instance.TopPanel is NavigationHUD)
            {
                Player.WaitUntil(() => Map.AcceptsInput || Map.IsStartingLevel);
                Assert.Equal(Map.CurrentView switch { View.Galaxy => 70f, View.Planet => 46f, _ => 26f }, Distance, 0.01f);
                Assert.False(ShipHubController.Instance.IsOnScreen);
            }
        }
    }

    [Fact]
    public void TheMapHasMusicOfItsOwnAndFallsSilentAboard()
    {
        BootWithPlayed(0);
        OpenMap(View.Galaxy);
        Player.Wait(2f);
        Assert.Equal(["galaxy", "wind"], Loops());
        Player.Press(Key.Escape);
        Player.Wait(2f);
        Assert.Empty(Loops());

        static string[] Loops() =>
            [.. Audio.Voices.ToArray().Where(voice => voice.Loops && voice.Gain > 0f && voice.Clip.Path.StartsWith("map/")).Select(voice => voice.Clip.Name).Order()];
    }

    [Theory]
    [InlineData("Resources/map/cinderglass.object", "\"holds\": [", """{ "template": "map/parts/three_levels" },""", "Number of sectors in the planet data 4")]
    [InlineData("map/parts/four_levels.object", "[2.7, 0.7, 0.18]", """, "active": false""", "Number of levels 4 in the sector data 0")]
    [InlineData("map/parts/level.object", "\"layer\": \"WorldMap\",", "\"active\": false,", "Sector does not contain any valid counters.")]
    public void TheDataCheckComparesGlobesWithTheGalaxy(string file, string after, string insert, string problem)
    {
        Rewrite(file, after, insert);
        Assert.Contains(ShippedDataCheck.Run(), line => line.Contains(problem));
    }

    private void Rewrite(string file, string after, string insert) =>
        AddFile(file, Files.Read(file)!.Replace(after, after + insert));

    private void Swipe(float by)
    {
        Player.Drag(s_Sky, new Vector2(by, 0f));
        Settle();
    }
}
