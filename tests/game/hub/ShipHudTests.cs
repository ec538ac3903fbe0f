/*
 * Tests the bar of counters and the strip of task icons over the ship. The first half follows
 * money and lives: counters lag behind the wallet until the flying rewards arrive. The second half
 * follows tasks: their saved order, the four that are shown, and those that come from events,
 * tokens and backend messages. SavedOrder reads the whole order from the quest save, while Tasks
 * holds what the strip shows. BoardDuring sets the clock and starts an event for the tests that
 * need one.
 */
using static Zimbler.Hub.ShipTaskIcons;

namespace Tests;

public sealed class ShipHudTests : TaskTest
{
    [Fact]
    public void TheBarShowsMoneyAndHowNearTheNextLifeIs()
    {
        Board();
        CanvasImage refill = Sight.Named("Refill/Fill").Single().GetComponent<CanvasImage>()!;
        Assert.Equal(("x5", 1f), (Player.Read("Lives/Number"), refill.Fill));

        (Wallet.CurrencyCoins, Wallet.CurrencyGems) = (1234, 56);
        LivesManager.Instance.SpendLife();
        // Three quarters of the time for one life has gone by, so the ring stands at 0.75; the
        // tolerance covers the time that runs during the wait below.
        Clock.UtcNow += TimeSpan.FromMinutes(LivesManager.Instance.MinutesForLife * 0.75f);
        Player.Wait(1.5f);
        Assert.Equal(["1234", "56", "x4"], [Player.Read("Coins/Number"), Player.Read("Gems/Number"), Player.Read("Lives/Number")]);
        Assert.Equal(0.75f, refill.Fill, 0.03f);
    }

    /// <summary>In a tall window the sign is still in the picture when the camera is close to somebody.</summary>
    [Theory]
    [InlineData(720, 1280)]
    [InlineData(800, 1280)]
    public void ASignThatTheCountersWouldHideFadesUntilTheyAreClear(int width, int height)
    {
        Screen.SetSize(width, height);
        Board();
        Enter("Cockpit");
        CanvasGroup sign = Room("Cockpit").Transform.Find("Body/Sign")!.GetComponent<CanvasGroup>()!;
        Assert.Equal(1f, sign.Alpha);

        // Talking brings the camera close, which is what moves the sign under the counters.
        Player.Click(Hub.ShipZimbler!);
        Player.WaitFor<NarrativePopup>();
        Player.Wait(0.3f);
        Assert.Equal(0f, sign.Alpha);

        // Hearing the speech out sends the camera back, and the sign has to return with it.
        Listen();
        Settle();
        Assert.Equal(1f, sign.Alpha);
    }

    [Journey(EnglishOnly = true)]
    public void ARewardFliesToItsCounterWhenItsPopupHasClosed()
    {
        Board();
        int before = Wallet.CurrencyCoins;
        Player.Open<RewardPopup>(popup => popup.InitialSetup(new CoinRewardItem(50), Content.Load<Sprite>("ui/sprites/coin")!, null));
        // The wallet already has the coins while the popup is open, but the counter must keep the
        // old amount until they have flown to it.
        Wallet.CurrencyCoins += 50;
        Player.Wait(RewardPopup.InputDelay);
        Assert.Equal($"{before}", Player.Read("Coins/Number"));

        Player.Click("OK");
        Player.Wait(0.3f);
        // The fifty coins are shown as eight flying pieces, not one for each coin.
        Assert.Equal(8, Sight.Named("flying-reward").Count());
        Picture("in flight");

        Player.Wait(1.5f);
        Assert.Equal($"{before + 50}", Player.Read("Coins/Number"));
        Assert.Empty(Sight.Named("flying-reward"));
    }

    [Fact]
    public void WhatWasWonWhileTheCountersWereAwayFliesInButALifeThatHasGrownBackDoesNot()
    {
        Board();
        int before = Wallet.CurrencyCoins;
        SceneObject counters = ShipHubController.Instance.ShipHUD!.SceneObject;
        // The coins are added while the counters are inactive, so they have to notice the
        // difference when they come back.
        counters.SetActive(false);
        Wallet.CurrencyCoins += 50;
        counters.SetActive(true);
        // Read before any frame has passed: the counter starts from the old amount and does not
        // jump.
        Assert.Equal($"{before}", Player.Read("Coins/Number"));
        Player.Wait(0.3f);
        Assert.NotEmpty(Sight.Named("flying-reward"));

        LivesManager.Instance.SpendLife();
        Player.Wait(1.5f);
        Assert.Equal([$"{before + 50}", "x4"], [Player.Read("Coins/Number"), Player.Read("Lives/Number")]);

        // The lost life grows back by time alone, so the number rises to five without anything
        // flying.
        Clock.UtcNow += TimeSpan.FromMinutes(LivesManager.Instance.MinutesForLife);
        Player.Wait(0.3f);
        Assert.Empty(Sight.Named("flying-reward"));
        Player.Wait(1f);
        Assert.Equal("x5", Player.Read("Lives/Number"));
    }

    /// <summary>
    /// Two reasons hide the strip, and HUDFocus outranks HUDInput. Taking back the weaker one
    /// changes nothing; taking back the stronger one is enough, although it was given first.
    /// </summary>
    [Fact]
    public void OnlyAReasonAsStrongAsTheStrongestShowsTheStripAgain()
    {
        Board();
        Hub.HideShipHUD(VisibilityChanger.HUDFocus);
        Hub.HideShipHUD(VisibilityChanger.HUDInput);
        Hub.ShowShipHUD(VisibilityChanger.HUDInput);
        Player.Wait(0.3f);
        Assert.False(Strip.AreIconsVisible || Player.CanClick("To Cockpit"));

        Hub.ShowShipHUD(VisibilityChanger.HUDFocus);
        // The click proves that the bar is usable again, not merely visible.
        Player.Click("Settings");
        Player.WaitFor<SettingsPopup1>();
        Player.Wait(0.5f);
        Player.Press(Key.Escape);
        Settle();
    }

    [Fact]
    public void TheShopButtonHasToBeEarnedAndTheCockpitButtonLeadsBack()
    {
        Board();
        // A fresh start offers one shortcut; the one to the shop appears with the half-played
        // save.
        Assert.Equal(["To Cockpit"], Strip.ShownIcons.Select(icon => icon.Name));
        Player.Quit();

        Board(Save.HalfPlayed);
        Player.Click("To Shop");
        Player.WaitFor<ShopMain>();
        Player.Click("Close");
        Settle();
        Assert.Equal(Room("Shop"), Hub.SelectedRoom);
        Player.Click("To Cockpit");
        Settle();
        Assert.Equal(Room("Cockpit"), Hub.SelectedRoom);
    }

    [Fact]
    public void NewTasksGoFirstIntoTheSavedOrderAndThoseThatAreDoneLeaveIt()
    {
        BoardWithShopping(done: true);
        string[] before = SavedOrder();
        GameProgress.Instance.GetReplicatorUserData("Silver").Tokens = 1;
        Settle();
        Assert.Equal([ExtraTaskIcons.ReplicatorTokenIdentifier, .. before], SavedOrder());
        // The first four of the saved order are shown, and false sorts before true, so those
        // without Task in their name lead. The sort is stable: two extras and two tasks keep their
        // order within each pair.
        Assert.Equal(SavedOrder().Take(4).OrderBy(id => id.Contains("Task")), Tasks);

        KestraneSaveFile.Instance.Save();
        Strip.RefreshTaskIconsInstant();
        // Saving has cleared the flag, so a refresh that rewrites an unchanged order would be
        // caught here.
        Assert.False(QuestSaveFile.Instance.IsDirty);
        Assert.Equal(Tasks.Count(id => !id.Contains("Task")), Strip.GetAmountReward());

        Player.Click(IconOf(ExtraTaskIcons.ReplicatorTokenIdentifier));
        Listen();
        Settle();
        Assert.Equal(Room("Replicator"), Hub.SelectedRoom);

        GameProgress.Instance.GetReplicatorUserData("Silver").Tokens = 0;
        Settle();
        // When the token is gone, its entry leaves and the rest stands in the same order as
        // before.
        Assert.Equal(before, SavedOrder());
    }

    [Fact]
    public void TheTaskThatTheStoryWaitsForIsAmongThoseShown()
    {
        // With their intros marked as shown, the story tasks of a finished save outnumber the four
        // places, so the last one is left out.
        Board(Save.Finished, () => QuestDataManager.Instance.AllQuests.Where(quest => quest.StoryData != null).ToList().ForEach(task => task.IntroShown = true));
        Settle();
        Player.Wait(3f);
        string unseen = SavedOrder()[^1];
        Assert.DoesNotContain(unseen, Tasks);
        // The first request finds nothing, but it makes the strip bring the task in: once settled,
        // the second request succeeds and there are still four icons.
        Assert.Null(Strip.FindIcon(unseen));
        Settle();
        Assert.Equal(unseen, Strip.FindIcon(unseen)?.Data?.Identifier);
        Assert.Equal(4, Tasks.Length);
    }

    [Fact]
    public void NoExtraTaskIsOfferedBeforeTheWardrobeIsOpen()
    {
        // Unseen offers and a running event are both set up, so an empty list means that the early
        // save holds them back.
        Board(Save.New, () => MiscData.Instance.StorePlayerData.HasUnseenOffers = true);
        Event(EventID.A01).EventInProgress = true;
        Assert.Empty(QuestManager.Instance.GetAdditionalTaskShortcuts());
    }

    /// <summary>
    /// The last value of the enum is checked because a picture missing anywhere before it would
    /// shift the list and give it the wrong one.
    /// </summary>
    [Fact]
    public void EveryKindOfTaskHasItsPicture() =>
        Assert.Equal("token", Path.GetFileName(Content.Load<TaskShortcutIcons>("ui/tasks/icons")!.GetSprite(Enum.GetValues<StoryQuestData.eIconType>()[^1]).Name));

    [Fact]
    public void AMessageFromTheBackendIsSpokenAndPaysItsGift()
    {
        DataFolder.Replace("backend/messages.json", """{ "messages": [{ "id": "A", "text": "Sorry {for} the wait", "localise": true, "gems": 7 }] }""");
        Board(Save.HalfPlayed);
        Settle();
        int gems = Wallet.CurrencyGems;
        // The message stands last among the extra tasks.
        Assert.Equal(ServerMessage_TaskShortcutData.ID, QuestManager.Instance.GetAdditionalTaskShortcuts().Last().Identifier);

        QuestManager.Instance.GetAdditionalTaskShortcuts().Last().OnCollect();
        // The braces must come through unchanged, so the text may not be treated as a format or a
        // key that has to exist.
        Assert.Equal("Sorry {for} the wait", Listen());
        TakePrize();
        Settle();
        Assert.Equal(gems + 7, Wallet.CurrencyGems);

        // Every player finds one gift that the game was shipped with.
        Assert.True(LocalisationManager.Instance.HasLocalisation(GameSparksMessages.Current!.GetMessageTop().TextLocalisationId));
    }

    /// <summary>
    /// Two days after the base date the guest's own task stands alone; after four days the
    /// announcement of the next guest joins it.
    /// </summary>
    [Theory]
    [InlineData(2, "EventTask1")]
    [InlineData(4, "EventTask1", "ComingSoonEvent")]
    public void TheNextGuestIsAnnouncedInTheLastFourDaysOfAWeekAndOnlyOnce(int day, params string[] icons)
    {
        BoardDuring(EventID.A01, new DateTime(2026, 1, 22, 1, 0, 0, DateTimeKind.Utc).AddDays(day));
        TaskShortcutData[] tasks = [.. EventManager.Instance.GetCurrentEventTaskIcons()];
        Assert.Equal(icons, tasks.Select(task => task.Identifier));

        Player.Click(IconOf("EventTask1"));
        Assert.Equal(Event(EventID.A01).TaskIconClickText, Listen());
        Settle();
        // Once its speech has been heard, the task is no longer shown.
        Assert.DoesNotContain("EventTask1", Tasks);
        if (icons.Length > 1)
        {
            Player.Click(IconOf("ComingSoonEvent"));
            Player.WaitFor<ComingSoonEventPopup>();
            // Two entries have become one, so opening the announcement has used it up.
            Assert.Single(EventManager.Instance.GetCurrentEventTaskIcons());
        }
    }

    [Fact]
    public void AHolidayPaysOnePresentADayEvenAcrossAKill()
    {
        BoardDuring(EventID.X01, new DateTime(2025, 12, 20, 9, 0, 0, DateTimeKind.Utc));
        for (int day = 0; day < 2; day++)
        {
            (int, int) purse = (Wallet.CurrencyCoins, Wallet.CurrencyGems);
            Player.Click(IconOf("EventTaskX01"));
            Assert.Equal(Event(EventID.X01).TaskIconClickText, Listen());
            Player.WaitFor<RewardPopup>();
            // The kill comes while the reward is still on screen, so the present must have been
            // saved before the popup appeared.
            Player.Kill();
            BootToShip();
            Settle();
            // The tier counts from zero and goes up by one a day; being full is what keeps the
            // present from being paid twice.
            Assert.Equal((day, true), (Event(EventID.X01).CurrentRewardTier, Event(EventID.X01).CurrentTierIsFull));
            // The purse is compared on the first day alone; the second is judged by its tier.
            Assert.True(day > 0 || purse != (Wallet.CurrencyCoins, Wallet.CurrencyGems));
            Assert.DoesNotContain("EventTaskX01", Tasks);

            Clock.UtcNow += TimeSpan.FromDays(1);
            Player.Wait(11f);
            Settle();
        }
    }

    private static EventBase Event(EventID id) => EventManager.Find(id)!;

    private static string[] SavedOrder()
    {
        List<string> order = [];
        QuestSaveFile.Instance.GetTaskOrder(order);
        return [.. order];
    }

    /// <summary>
    /// The clock is set before boarding, and the event starts after the time check has succeeded,
    /// so that the event sees the intended date as correct.
    /// </summary>
    private void BoardDuring(EventID id, DateTime when)
    {
        Clock.UtcNow = when;
        Player.FramesPerSecond = 20f;
        Board(Save.HalfPlayed);
        Player.WaitUntil(() => ServerTimeCheck.LocalTimeIsCorrect);
        Settle();
        Event(id).StartEvent();
        Settle();
    }
}
