namespace Tests;

public sealed class GuestTests : GuestTest
{
    private const string Intro = nameof(EventIntroPopup);
    private const string Prize = nameof(RewardPopup);

    /// <summary>Something for the Marshal and the DJ to count. The King has levels of his own.</summary>
    private const string ShortCourse = """
        * run day-sounds
        StartLine
        Wide set
        Wide
        Wide
        Wide
        Wide HoveringBat
        Wide
        Finish
        """;

    private static TaskShortcutIcon? Present =>
        Hub.ShipHUD!.GetComponentInChildren<ShipTaskIcons>()!.ShownIcons.SingleOrDefault(icon => icon.Data?.Identifier == "EventTaskV01");

    [Theory]
    [InlineData(EventID.A01)]
    [InlineData(EventID.B01)]
    [InlineData(EventID.C01)]
    public void FromHisIntroThroughALevelToAPaidTier(EventID id)
    {
        BoardAt(WeekOf(id));
        Assert.Equal([Intro], Settle());
        EventBase guest = Event(id);
        guest.UserData.PointsCollected = guest.CurrentPointsNeeded - 1;
        Player.Click("Prize Machine");
        Assert.Equal((0, true), (guest.CurrentRewardTier, IsFree));
        var place = PlaceOnMap();

        Accept();
        if (id != EventID.C01)
        {
            Player.WaitUntil(() => PlanetMenuController.Instance.AcceptsInput && Hears("map/sounds/galaxy"));
            Sector offered = PlanetMenuController.Instance.CurrentSector;
            Files.Write(offered[0].Path!, ShortCourse);
            LevelInstance token = PlanetMenuController.Instance.GetCurrentPlanetInstance(0)!.GetSector(offered.Index)!.GetLevel(0)!;
            Player.Click(token);
            Player.Click(token);
        }

        Player.WaitUntil(() => Game.state == GameController.State.LevelGameplay);
        Assert.Equal(id == EventID.C01 ? id : EventID.None, Game.EventLevel);
        Player.FramesPerSecond = 60f;
        Player.PlayToRow(3);
        Assert.Equal(id == EventID.C01, Hears("events/king/chase"));
        Assert.Equal(id == EventID.B01, EventManager.Instance.GetCoinMelody(eMelodyTypes.CoinMultiplier) != null);
        Player.PlayToFinish();
        Assert.True(id != EventID.C01 || Wallet.EventCCurrency >= 20, $"The King paid {Wallet.EventCCurrency} jellies.");
        Player.FramesPerSecond = 20f;
        Player.LeaveSummary();
        Player.WaitUntil(() => Top is ShipHUD || PlanetMenuController.Instance is { Initialised: true, AcceptsInput: true });
        BackToShip();
        Assert.Empty(Settle());
        Assert.True(id != EventID.C01 || place == PlaceOnMap(), $"The King's road moved the map from {place} to {PlaceOnMap()}.");

        int coins = Wallet.CurrencyCoins;
        Enter($"{id}EventRoom");
        Player.Click("Prize Machine");
        Assert.Equal([Prize], Settle());
        Assert.Equal((1, coins + 300), (guest.CurrentRewardTier, Wallet.CurrencyCoins));
    }

    private static (int, int, int) PlaceOnMap() =>
        (GameProgress.Instance.CurrentSystem, GameProgress.Instance.CurrentPlanet, GameProgress.Instance.CurrentSector);

    [Theory]
    [InlineData(EventID.A01)]
    [InlineData(EventID.B01)]
    [InlineData(EventID.C01)]
    public void HisTokensTurnAWheelThatBearsHisName(EventID id)
    {
        BoardWith(id);
        GameProgress.Instance.GetReplicatorUserData("Event").Tokens = 1;

        Assert.Equal(id, ((ReplicatorRoom)Room("Replicator")).CurrentStandardReplicatorData.RelatedEvent);
    }

    [Fact]
    public void ListAndMachinePayOneTierEachUpToTheLastAndTheGuestStays()
    {
        EventBase marshal = BoardWith(EventID.A01, points: 400);
        Enter("A01EventRoom");
        for (int tier = 1; tier <= marshal.RewardCount; tier++)
        {
            Player.Click(tier == 1 ? "Prize List" : "Prize Machine");
            Player.WaitFor<RewardPopup>();
            Assert.Equal(tier, marshal.CurrentRewardTier);
            Player.Click("OK");
            for (Player.Wait(0.5f); !IsFree; Player.Wait(0.5f))
            {
                Player.Click("OK");
            }
        }

        Player.Click("Prize Machine");
        StayUntil(Clock.UtcNow.AddDays(1));
        Assert.Equal(("Done!", "6 days", true), (Sign("Score"), Sign("Time Left"), IsFree));
        Assert.True(CharacterManager.Instance.GetCharacter("Deputy")!.Unlocked);
        Player.Click("Prize List");
        Assert.Equal("Ends in 6 days", Player.WaitFor<EventRewardsPopup>().GetComponentInChildren<CountdownTimer>()!.GetComponent<Label>()!.Text);
    }

    [Theory]
    [InlineData("Prize Machine", 0.05f, 1)]
    [InlineData("Prize List", 0.05f, 1)]
    [InlineData("Prize List", 0.3f, 1)]
    [InlineData("Gate", 0.05f, 0)]
    [InlineData("Gate", 0.3f, 0)]
    public void ADoubleClickInThePodPaysAtMostOneTierAndLeavesTheShipFree(string thing, float gap, int tiers)
    {
        EventBase marshal = BoardWith(EventID.A01, points: 100);
        Enter("A01EventRoom");
        Player.DoubleClicksAfter = gap;
        Player.Click(thing);
        Player.DoubleClicksAfter = null;
        Player.Wait(6f);
        if (Top is EventLevelPopup)
        {
            Player.Click("Close");
        }

        BackToShip();
        Settle();
        Player.Wait(1f);
        Assert.Equal((tiers, true), (marshal.CurrentRewardTier, Player.CanClick("To Cockpit")));
    }

    [Fact]
    public void AnOfferHoldsTheShipUntilItIsTakenAndThenLetsGo()
    {
        EventBase dj = BoardWith(EventID.B01, points: 8);
        Enter("B01EventRoom");
        Player.Click("Gate");
        Player.WaitUntil(() => Player.CanClick("Close"));
        Assert.False(Hub.TouchControls.AllowCameraMovement);
        Assert.False(Pod(EventID.B01).GetRoomObjectByID("GiveReward")!.Transform.Find("Marker")!.SceneObject.ActiveSelf);
        Player.Click("EventDJ");
        Assert.IsType<EventLevelPopup>(Top);

        Player.Click("Gate");
        Player.WaitUntil(() => PlanetMenuController.Instance.AcceptsInput);
        Assert.Equal(PlanetMenuController.View.Sector, PlanetMenuController.Instance.CurrentView);
        BackToShip();
        WaitUntilFree();
        Enter("B01EventRoom");
        Player.Click("Prize Machine");
        Assert.Equal(1, dj.CurrentRewardTier);
    }

    [Fact]
    public void TheKingWantsALifeAndStartsOnceHoweverOftenHeIsClicked()
    {
        EventBase king = BoardWith(EventID.C01);
        Enter("C01EventRoom");
        (LivesManager.Instance.NumberOfLives, LivesManager.Instance.TimeForNextLife) = (0, Clock.UtcNow.AddHours(1).Ticks);
        Accept();
        Player.WaitFor<LivesPopup>();
        Player.Press(Key.Escape);
        WaitUntilFree();
        string[] levels = king.EventLevelGuids;

        LivesManager.Instance.NumberOfLives = 1;
        States.Clear();
        Accept();
        Pod(EventID.C01).GetRoomObjectByID("LevelSelect")!.ShipClick();
        Assert.IsNotType<EventLevelPopup>(Top);
        Player.WaitUntil(() => Game.state == GameController.State.LevelGameplay);
        Assert.Equal(States.Distinct(), States);
        Assert.Equal(levels[1..], king.EventLevelGuids);
    }

    [Fact]
    public void WithoutALevelTheOfferSaysSoAndCanBeLeft()
    {
        EventBase marshal = BoardWith(EventID.A01);
        Enter("A01EventRoom");
        LevelManager.Instance.Levels.ToList().ForEach(level => level.PersistentData.LevelPlayed = false);
        Accept();
        Player.WaitFor<TextAlertPopup>();
        Assert.Contains("no more event levels to play.", Player.Texts);
        Player.Click("OK");
        Player.Click("Close");
        WaitUntilFree();
        Assert.Empty(marshal.EventLevelGuids);
    }

    [Fact]
    public void AKingWhosePlanetIsGoneHasNoLevelToOffer()
    {
        Files.Write("events/king/event.object", Files.Read("events/king/event.object")!.Replace("8000-000000000001", "8000-000000000099"));
        BoardWith(EventID.C01);
        Enter("C01EventRoom");
        Accept();
        Player.WaitFor<TextAlertPopup>();
        Assert.Contains("no more event levels to play.", Player.Texts);
    }

    [Fact]
    public void GuestsTakeTurnsUnderAPlayerWhoStaysAboard()
    {
        EventBase marshal = BoardWith(EventID.A01, points: 100);
        (int coins, int gems) = (Wallet.CurrencyCoins, Wallet.CurrencyGems);
        Enter("A01EventRoom");
        Hub.CollectTask("EventTask1");
        StayUntil(WeekOf(EventID.B01));
        Assert.Equal([Prize, Prize, Intro], Settle());
        Assert.Equal((coins + 300, gems + 10, false), (Wallet.CurrencyCoins, Wallet.CurrencyGems, Pod(EventID.A01).SceneObject.ActiveInHierarchy));
        Assert.Equal([EventID.B01], Running);
        Assert.False(Hub.ReadyToUnlockRoom());

        StayUntil(WeekOf(EventID.A01).AddDays(21));
        Assert.Equal([Intro], Settle());
        Assert.Equal([EventID.A01], Running);
        Assert.False(Hub.HasTaskBeenCollected("EventTask1"));
        Assert.Equal((0, "0/30", "7 days"), (marshal.CurrentRewardTier, Sign("Score"), Sign("Time Left")));
        Assert.Same(Pod(EventID.A01).Transform.Parent, Pod(EventID.A01).PositionNode);
    }

    [Theory]
    [InlineData(2, EventID.A01, 20, 5)]
    [InlineData(7, EventID.B01, 0, 7)]
    [InlineData(21, EventID.A01, 0, 7)]
    [InlineData(365, EventID.B01, 0, 6)]
    public void WhoComesBackFindsTheRightGuestWithTheRightTimeLeft(int days, EventID id, int marshalsPoints, int daysLeft)
    {
        BoardWith(EventID.A01, points: 20);
        ComeBackAt(WeekOf(EventID.A01).AddDays(days));
        Assert.Equal(marshalsPoints > 0 ? [] : [Intro], Settle());
        Assert.Equal([id], Running);
        Assert.Equal((1, true), (Hub.TotalUnlockedEventRooms, Pod(id).SceneObject.ActiveInHierarchy));
        Assert.True(id != EventID.A01 || Event(id).UserData.PointsCollected == marshalsPoints);
        Assert.Equal(daysLeft * 24 - 1, Event(id).TimeRemaining.TotalHours, 0.1);
    }

    [Fact]
    public void AVisitGoesOnAfterAnEveningWithTheClockSetBack()
    {
        BoardWith(EventID.A01, points: 20);
        ComeBackAt(WeekOf(EventID.A01).AddDays(-8));
        Assert.Equal([Intro], Settle());
        Assert.Equal([EventID.B01], Running);

        ComeBackAt(WeekOf(EventID.A01).AddDays(1));
        Assert.Empty(Settle());
        Assert.Equal([EventID.A01], Running);
        Assert.Equal(20, Event(EventID.A01).UserData.PointsCollected);
    }

    [Theory]
    [InlineData(8)]
    [InlineData(21)]
    public void WhoOnlyLooksInAfterAVisitStillFindsNewPrizesInTheNext(int days)
    {
        BoardWith(EventID.A01, points: 20);
        Player.Quit();
        Clock.UtcNow = WeekOf(EventID.A01).AddDays(days);
        Player.Launch();
        Player.WaitUntil(() => UIManager.Instance != null && Top is ShipHUD);
        ComeBackAt(WeekOf(EventID.A01).AddDays(22));

        Assert.Equal([Intro], Settle());
        Assert.Equal(0, Event(EventID.A01).UserData.PointsCollected);
    }

    [Fact]
    public void WhoWakesHisComputerInTheNextVisitIsPaidForTheLastAndFindsNewPrizes()
    {
        EventBase marshal = BoardWith(EventID.A01, points: 100);
        StayUntil(WeekOf(EventID.A01).AddDays(21));

        Assert.Equal([Prize, Prize, Intro], Settle());
        Assert.Equal((0, 0), (marshal.CurrentRewardTier, marshal.UserData.PointsCollected));
    }

    [Fact]
    public void WhatWasWonInAVisitSurvivesARestartOfAGameLeftOpenSinceTheLastOne()
    {
        EventBase marshal = BoardWith(EventID.A01);
        StayUntil(WeekOf(EventID.A01).AddDays(21));
        Assert.Equal([Intro], Settle());
        (marshal.UserData.PointsCollected, marshal.UserData.CurrentPrizeTier) = (40, 1);

        ComeBackAt(WeekOf(EventID.A01).AddDays(22));

        Assert.Empty(Settle());
        Assert.Equal((40, 1), (Event(EventID.A01).UserData.PointsCollected, Event(EventID.A01).CurrentRewardTier));
    }

    [Fact]
    public void NobodyComesBeforeTheShipLooksLivedInOrWhileTheClockIsInDoubt()
    {
        Board(Save.New, () => MarkPlayed(1));
        StayUntil(WeekOf(EventID.A01));
        Assert.Equal((1, true), (Hub.MainFlows!.ChildCount, IsFree));
        Assert.Empty(Running);

        Player.Quit();
        BoardWith(EventID.A01);
        ServerTimeCheck.DebugServerTimeWrong = true;
        StayUntil(WeekOf(EventID.B01));
        Assert.Equal([EventID.A01], Running);

        ServerTimeCheck.DebugServerTimeWrong = false;
        StayUntil(WeekOf(EventID.B01));
        Assert.Equal([Intro], Settle());
    }

    [Fact]
    public void APodWhoseSavedNodeDoesNotExistGetsAnother()
    {
        BoardAt(WeekOf(EventID.A01), () => (Event(EventID.A01).EventInProgress, Event(EventID.A01).RoomNode) = (true, 9));
        Settle();
        Assert.Same(Hub.EventNode(Event(EventID.A01).RoomNode), Pod(EventID.A01).Transform.Parent);
    }

    [Fact]
    public void AKillAnywhereInAFarewellPaysEachTierOnce()
    {
        BoardWith(EventID.A01, points: 100);
        (int coins, int gems) = (Wallet.CurrencyCoins, Wallet.CurrencyGems);
        KestraneSaveFile.Instance.Save();
        List<MemoryDataFolder> states = Player.DataAtEveryFrame(() =>
        {
            StayUntil(WeekOf(EventID.B01));
            Settle();
        });

        Assert.InRange(states.Count, 3, 12);
        foreach (MemoryDataFolder data in states)
        {
            Player.Kill(data);
            Player.Boot();
            Settle();
            Assert.Equal((coins + 300, gems + 10, EventID.B01), (Wallet.CurrencyCoins, Wallet.CurrencyGems, Running.Single()));
        }
    }

    [Fact]
    public void TheLastGuestOfTheRoundLeavesBeforeTheFirstComes()
    {
        EventBase king = BoardWith(EventID.C01);
        king.GiveAllRemainingTierPoints();
        StayUntil(WeekOf(EventID.C01).AddDays(7));
        Assert.Equal([Prize, Intro], Settle());
    }

    [Fact]
    public void AGuestWhosePrizesAreAllWonIsReportedAsHeGoesAndBringsNewOnes()
    {
        EventBase marshal = BoardWith(EventID.A01, points: 330);
        marshal.UserData.CurrentPrizeTier = marshal.RewardCount;
        StayUntil(WeekOf(EventID.B01));
        Assert.Equal([Intro], Settle());
        Assert.Single(OnlineTest.Events, entry => entry == "Event_Complete [EventType, A01]");

        StayUntil(WeekOf(EventID.A01).AddDays(21));
        Settle();
        Assert.Equal((true, 0), (Pod(EventID.A01).Unlocked, marshal.CurrentRewardTier));
    }

    [Fact]
    public void AGuestWhoseWeekRunsOutDuringHisIntroGetsNoPod()
    {
        BoardAt(WeekOf(EventID.A01));
        Player.WaitFor<EventIntroPopup>();
        StayUntil(WeekOf(EventID.B01));
        Assert.Equal([Intro, Intro], Settle());
        Assert.Equal("B01EventRoom", Hub.Rooms.Single(room => room.IsEventRoom).ID.ID);
    }

    [Fact]
    public void InTheKingsWeekAnOrdinaryLevelKeepsItsOwnMusic()
    {
        BoardWith(EventID.C01);
        Player.OpenMap();
        LevelInstance token = PlanetMenuController.Instance.GetCurrentPlanetInstance(0)!.GetSector(GameProgress.Instance.CurrentSector)!.GetLevel(0)!;
        Player.Click(token);
        Player.Click(token);
        Player.WaitUntil(() => Game.state == GameController.State.LevelGameplay);
        Player.FramesPerSecond = 60f;
        Player.PlayToRow(3);

        Assert.Equal((true, false), (Hears("themes/mossbell/sounds/level"), Hears("events/king/chase")));
    }

    [Theory]
    [InlineData(EventID.A01, "marshal")]
    [InlineData(EventID.B01, "dj")]
    [InlineData(EventID.C01, "king")]
    public void InHisPodTheGuestsTuneTakesTheTurnOfTheShipsMusic(EventID id, string guest)
    {
        BoardWith(id);
        Player.WaitUntil(() => Hears("ship/sounds/home"));
        foreach (string room in (string[])[$"{id}EventRoom", "Canteen", $"{id}EventRoom"])
        {
            Enter(room);
            Player.Wait(1f);
            Assert.Equal((room != "Canteen", room == "Canteen"), (Hears($"ship/guests/{guest}/tune"), Hears("ship/sounds/home")));
        }

        Hub.ShowAllRooms();
        Player.Wait(1f);
        Assert.Equal((false, true), (Hears($"ship/guests/{guest}/tune"), Hears("ship/sounds/home")));
    }

    [Fact]
    public void TheCalendarWaitsForAnOfferAndLeavesTheMusicAlone()
    {
        BoardWith(EventID.A01);
        AudioSource music = SourceOf("ship/sounds/home")!;
        StayUntil(Clock.UtcNow);
        Assert.Same(music, SourceOf("ship/sounds/home"));

        Enter("A01EventRoom");
        Player.Click("Gate");
        StayUntil(WeekOf(EventID.B01));
        Assert.Equal([EventID.A01], Running);
        Player.Click("Close");
        Assert.Equal([Intro], Settle());
    }

    [Theory]
    [InlineData("Gate")]
    [InlineData("Prize List")]
    [InlineData("Prize Machine")]
    public void EscapeAtAnyStepInThePodLeavesTheShipFreeAndPaysAtMostOnce(string thing)
    {
        BoardWith(EventID.A01, points: 30);
        int coins = Wallet.CurrencyCoins;
        Player.Quit();
        Player.BreakOffAtEveryStep(Road, instead: () =>
        {
            for (int presses = 0; presses == 0 || !IsFree; presses++)
            {
                Assert.InRange(presses, 0, 8);
                Player.Press(Key.Escape);
                Player.Wait(1.5f);
            }

            Assert.Equal(coins + (300 * Event(EventID.A01).CurrentRewardTier), Wallet.CurrencyCoins);
            Enter("A01EventRoom");
            Player.Click("Prize Machine");
            Settle();
            Assert.Equal(coins + 300, Wallet.CurrencyCoins);
        });

        void Road()
        {
            Player.Boot();
            Settle();
            Enter("A01EventRoom");
            Player.Click(thing);
            if (thing == "Gate")
            {
                Player.WaitUntil(() => Top is EventLevelPopup && Hub.TakesClicks);
                Player.Click("Gate");
            }
            else
            {
                Player.WaitFor<RewardPopup>();
                Player.Click("OK");
            }
        }
    }

    [Fact]
    public void WhileItsGraphsWaitTheFullShipAllocatesOnlyToAskForTheTime()
    {
        Clock.UtcNow = WeekOf(EventID.A01);
        Board(Save.Finished, () => Event(EventID.A01).EventInProgress = true);
        Settle();
        StayUntil(Clock.UtcNow);
        List<string> costs = [];
        for (int frame = 0; frame < 20 * 60; frame++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Step();
            if (GC.GetAllocatedBytesForCurrentThread() - before is > 0 and var bytes)
            {
                costs.Add($"{frame}: {bytes} B");
            }
        }

        // Two requests, each sent in one frame and answered in the next; and once a minute the pod writes its signs.
        Assert.True(costs.Count <= 5, string.Join(", ", costs.Take(20)));
    }

    [Fact]
    public void ADragPastTheEdgeGoesOverToThePod()
    {
        BoardWith(EventID.A01);
        float side = MathF.Sign(Pod(EventID.A01).Transform.Position.X);
        Player.Drag(new Vector2(0.5f + (0.3f * side), 0.6f), new Vector2(-0.6f * side, 0f));
        Player.WaitUntil(() => Hub.SelectedRoom == Pod(EventID.A01) && IsFree);
    }

    [Theory]
    [InlineData(EventID.A01)]
    [InlineData(EventID.B01)]
    [InlineData(EventID.C01)]
    public void TheFullShipWithAPodStaysWithinItsTriangles(EventID id)
    {
        Clock.UtcNow = WeekOf(id);
        Board(Save.Finished, () =>
        {
            Hub.Rooms.ToList().ForEach(room => RecordOf(room.ID.ID).CurrentLevel = room.MaxLevel);
            Event(id).EventInProgress = true;
        });
        Settle();
        Assert.InRange(TrianglesOfTheWholeShip(), 10_000, 100_000);
    }

    [Theory]
    [InlineData(30, 20.0)]
    [InlineData(6, 6.0)]
    [InlineData(-1)]
    public void WhoLeavesIsRemindedTenHoursBeforeTheGuestGoesOrElseAtTheEnd(int hoursLeft, params double[] reminders)
    {
        EventBase dj = BoardWith(EventID.B01);
        StayUntil(Clock.UtcNow + dj.TimeRemaining - TimeSpan.FromHours(hoursLeft));
        World.SetFocus(false);
        var his = ((RecordedNotifications)LocalNotification.Service).Scheduled.Where(note => note.Title.Contains(dj.EventName));
        Assert.Equal(reminders, his.Select(note => Math.Round(note.Delay.TotalHours, 1)));
    }

    [Fact]
    public void AHolidayFollowsItsDaysBringsItsMusicAndPaysNothingWhenItEnds()
    {
        var start = new DateTime(2025, 12, 20, 0, 0, 0, DateTimeKind.Utc).AddDays(365.2425);
        BoardAt(start.AddHours(1));
        Assert.Equal([Intro, nameof(ChristmasEventIntroPopup)], Settle());
        EventBase soup = Event(EventID.X01);
        Hub.ShowAllRooms();
        Player.WaitUntil(() => Hears("events/soup/carol"));
        StayUntil(start.AddDays(1.1));
        Assert.Equal(1, soup.CurrentRewardTier);

        ComeBackAt(start.AddDays(9.5));
        Assert.Equal([Intro], Settle());
        Assert.Equal(9, soup.CurrentRewardTier);
        soup.GiveAllRemainingTierPoints();
        StayUntil(start.AddDays(10.3));
        Assert.Empty(Settle());
        Assert.False(soup.EventInProgress);
        Hub.ShowAllRooms();
        Player.WaitUntil(() => Hears("ship/sounds/home") && !Hears("events/soup/carol"));
    }

    [Fact]
    public void TheLetterComesBeforeTheAdmirersIntro()
    {
        BoardAt(new DateTime(2026, 2, 11, 12, 0, 0, DateTimeKind.Utc), () => Event(EventID.C01).EventInProgress = true);
        Player.WaitFor<ValentinesLetterPopup>();
        Player.Wait(0.7f);
        Player.Click("Opener");
        Player.Wait(1f);
        Player.Drag(new Vector2(0.5f, 0.3f), new Vector2(0f, 0.6f));
        for (int line = 0; line < 2; line++)
        {
            Player.WaitFor<NarrativePopup>();
            Player.Wait(2f);
            Player.Click("OK");
            Player.Wait(0.4f);
        }

        Assert.Equal([nameof(DailyRewardEventIntroPopup)], Settle());
        Assert.Equal((true, 2), (Event(EventID.V01).EventInProgress, Event(EventID.V01).CurrentRewardTier));
    }

    [Fact]
    public void EachDaysPresentComesOnceToAPlayerWhoStaysAboard()
    {
        BoardOnTheAdmirersFirstDay();
        (int coins, int gems) = (Wallet.CurrencyCoins, Wallet.CurrencyGems);
        Player.DoubleClicksAfter = 0.05f;
        for (int day = 0; day < 3; day++)
        {
            Unwrap();
            Assert.Equal([Prize], Settle());
            Player.Wait(2f);
            Assert.Null(Present);
            StayUntil(Clock.UtcNow.AddDays(1));
            Player.Wait(2f);
        }

        Assert.Equal((coins + 150, gems + 5), (Wallet.CurrencyCoins, Wallet.CurrencyGems));
    }

    [Fact]
    public void AGiftThatIsAskedForTwiceIsPaidOnceAndAlwaysReportsBack()
    {
        BoardOnTheAdmirersFirstDay();
        (int coins, int reports) = (Wallet.CurrencyCoins, 0);
        for (int time = 0; time < 2; time++)
        {
            Content.Load<FlowCallback>("events/admirer/claim")!.Copy(null).Callback = () => reports++;
            Settle();
        }

        Assert.Equal((coins + 150, 2), (Wallet.CurrencyCoins, reports));
    }

    [Fact]
    public void AKillFindsThePresentAndItsDayPaidTogetherOrNeither()
    {
        BoardOnTheAdmirersFirstDay();
        int coins = Wallet.CurrencyCoins;
        List<MemoryDataFolder> states = Player.DataAtEveryFrame(() =>
        {
            Unwrap();
            Settle();
        });

        Assert.Equal([(0, false), (150, true)], states.Select(data =>
        {
            Player.Kill(data);
            Player.Boot();
            return (Wallet.CurrencyCoins - coins, Event(EventID.V01).CurrentTierIsFull);
        }).Distinct());
    }

    /// <summary>Mystery has a word to say first. He hides, so the camera stays where it is.</summary>
    private void Unwrap()
    {
        Vector3 eye = Eye;
        Player.Click(Present!);
        Player.WaitFor<NarrativePopup>();
        Player.Wait(2f);
        Assert.Contains(Event(EventID.V01).TaskIconClickText, Player.Texts);
        Assert.Equal(eye, Eye);
        Player.Click("OK");
        Player.WaitFor<RewardPopup>();
    }

    private void BoardOnTheAdmirersFirstDay()
    {
        BoardAt(new DateTime(2026, 2, 9, 12, 0, 0, DateTimeKind.Utc), () => Event(EventID.C01).EventInProgress = Event(EventID.V01).EventInProgress = true);
        Settle();
        Player.Wait(2f);
    }

    private static bool Hears(string music) =>
        Array.Exists(Audio.Voices.ToArray(), voice => voice.Clip == Content.Load<AudioClip>(music) && voice is { Gain: > 0f, Rate: > 0f });

    private static AudioSource? SourceOf(string music)
    {
        List<AudioSource> sources = [];
        SceneObject.FindAll(sources);
        return sources.Find(source => source.IsPlaying && source.Clip == Content.Load<AudioClip>(music));
    }

    private static void BackToShip()
    {
        if (PlanetMenuController.Instance.IsOpen)
        {
            PlanetMenuController.Instance.DirectBackToShip();
        }
    }

    private void Accept()
    {
        Player.Click("Gate");
        Player.WaitUntil(() => Top is EventLevelPopup && Hub.TakesClicks);
        Player.Click("Gate");
    }
}
