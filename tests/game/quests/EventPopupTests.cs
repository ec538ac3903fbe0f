namespace Tests;

public sealed class EventPopupTests : ShopTest
{
    [Journey]
    [InlineData(EventID.A01)]
    [InlineData(EventID.B01)]
    [InlineData(EventID.C01)]
    public void Guest(EventID id)
    {
        EventBase guest = Start(id);
        Player.Open<ComingSoonEventPopup>(popup => popup.Setup(guest));
        Picture("coming soon");
        Player.Press(Key.Escape);

        guest.ShowEventIntroUI(() => Answers.Add("read"));
        foreach (string page in (string[])["what counts", "prizes", "outfits"])
        {
            Player.Wait(0.4f);
            Picture(page);
            Assert.Empty(Answers);
            Player.Click("Next");
        }

        Assert.Equal(["read"], Answers);
        guest.IncrementEventPoints(guest.CurrentPointsNeeded + 5);
        guest.PurchaseCurrentRewards(null, null);
        if (id != EventID.B01)
        {
            Selector.FetchBundle(DynamicStoreItemCollection.eStoreFrontType.Event);
            Selector.CheckForChange();
        }

        OpenPrizes(guest);
        Picture("prize list");
    }

    [Fact]
    public void APrizeListThatIsOpenAtTheEndSaysThatTimeIsUpAndSellsNothingMore()
    {
        EventBase guest = Start(EventID.A01);
        Selector.CheckForChange();
        OpenPrizes(guest);
        Clock.Advance(guest.TimeRemaining.TotalSeconds - 30);
        Player.Wait(1f);
        Assert.DoesNotContain("Time is up", Player.Texts);
        Assert.True(Player.CanClick("Offer/Bundle"));

        Clock.Advance(60);
        Player.Wait(1f);
        Assert.Contains("Time is up", Player.Texts);
        Assert.False(Player.CanClick("Offer/Bundle"));
    }

    [Fact]
    public void WhoIsFarUpTheListIsOfferedAnotherBundleAsSoonAsHeHasBoughtTheFirst()
    {
        EventBase guest = Start(EventID.A01);
        GameProgress.Instance.GetEventUserData("A01").CurrentPrizeTier = 3;
        Selector.CheckForChange();
        Money = (0, 30);
        OpenPrizes(guest);
        Player.Click("Offer/Bundle");
        Player.Click("Accept");
        CloseRewards();
        Player.Wait(0.5f);

        Assert.Contains("The guest's encore", Player.Texts);
        Assert.True(Player.CanClick("Offer/Bundle"));
    }

    [Journey]
    public void Holidays()
    {
        foreach (EventID id in (EventID[])[EventID.X01, EventID.V01])
        {
            Start(id).ShowEventIntroUI(() => Answers.Add($"{id}"));
            Player.Wait(0.4f);
            Picture($"{id}");
            Assert.True(id == EventID.X01 || Player.Texts.Any(text => text.Contains(Texts.Of(LocalisationEnum.Days, "10"))), "There are ten presents.");
            Player.DoubleClicksAfter = 0f;
            Player.Click("OK");
        }

        Assert.Equal(["X01", "V01"], Answers);
    }

    [Journey]
    public void Letter()
    {
        Player.Open<ValentinesLetterPopup>(letter => letter.InitialSetup(
            [Texts.Of(LocalisationEnum.Letter_Line1), Texts.Of(LocalisationEnum.Letter_Line2)], () => Answers.Add("read")));
        Player.Wait(0.7f);
        Player.Drag(new Vector2(0.1f, 0.2f), new Vector2(0f, 0.6f));
        Picture("shut");
        Player.Click("Opener");
        Player.Wait(1f);
        Picture("open");

        Player.Drag(new Vector2(0.5f, 0.5f), new Vector2(0f, 0.3f));
        Player.Drag(new Vector2(0.5f, 0.5f), new Vector2(0f, 0.3f), 0.1f);
        for (int line = 1; line <= 2; line++)
        {
            Player.WaitFor<NarrativePopup>();
            Player.Wait(2f);
            Picture($"line {line}");
            Player.Click("OK");
            Player.Wait(0.4f);
        }

        Player.Wait(1f);
        Assert.Equal(["read"], Answers);
        Assert.False(Top is NarrativePopup or ValentinesLetterPopup);
    }

    [Journey]
    public void LevelOffer()
    {
        EventBase guest = Start(EventID.A01);
        Player.Open<EventLevelPopup>(offer => offer.InitialSetup(guest.TaskIconClickText, null, eVoiceEmotion.Relaxed, guest, () => Answers.Add("no")));
        Player.Wait(0.3f);
        Player.Press(Key.Escape);
        Player.Wait(0.5f);
        Picture("offer");
        Assert.Empty(Answers);

        Player.Click("Close");
        Player.Press(Key.Escape);
        Player.Wait(0.5f);
        Assert.Equal(["no"], Answers);
    }

    [Theory]
    [InlineData(29, 0, "0.97 0 0 0 0", false)]
    [InlineData(60, 0, "1 0.5 0 0 0", true)]
    [InlineData(165, 1, "1 1 1 0.17 0", true)]
    [InlineData(330, 4, "1 1 1 1 1", true)]
    [InlineData(330, 5, "1 1 1 1 1", false)]
    public void ThePrizeListFillsWhatIsDueAndThenClosesItself(int points, int claimed, string bars, bool closes)
    {
        EventBase guest = Start(EventID.A01);
        (guest.UserData.PointsCollected, guest.UserData.CurrentPrizeTier) = (points, claimed);
        OpenPrizes(guest);
        EventPrizeTemplate[] cards = Shown<EventPrizeTemplate>();
        Assert.DoesNotMatch(@"\d{4}", Player.Read("Score"));
        Player.Wait(4f);

        Assert.Equal(bars, string.Join(' ', cards.Select(card => $"{card.Progress:0.##}")));
        Assert.Equal((closes ? 1 : 0, claimed), (Answers.Count, guest.CurrentRewardTier));
    }

    [Fact]
    public void TheSequenceLeavesAnIntroThatWasOpenedOverItAlone()
    {
        EventBase guest = Start(EventID.A01);
        guest.IncrementEventPoints(30);
        OpenPrizes(guest);
        Player.Click("Info");
        Player.Wait(3f);
        Assert.IsType<EventIntroPopup>(Top);

        for (int page = 0; page < 3; page++)
        {
            Player.Press(Key.Escape);
        }

        Player.Wait(0.3f);
        Assert.Equal(["closed"], Answers);
    }

    private EventBase Start(EventID id)
    {
        if (UIManager.Instance == null)
        {
            Player.Boot();
        }

        EventBase liveEvent = EventManager.Instance.GetEvent(id)!;
        liveEvent.FollowCalendar();
        Clock.UtcNow += liveEvent.TimeUntilNextEvent + TimeSpan.FromHours(1);
        liveEvent.StartEvent();
        return liveEvent;
    }

    private void OpenPrizes(EventBase guest)
    {
        Player.Open<EventRewardsPopup>(list => list.InitialSetup(guest, () => Answers.Add("closed")));
        Player.WaitUntil(() => Shown<EventPrizeTemplate>().Length > 0, "the cards");
    }
}
