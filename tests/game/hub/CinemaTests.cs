/*
 * Follows the ship's cinema from a click on the screen through the advert to its poster, the
 * guest's gems and the prize for a full set. Visit boards a finished save with the room prepared,
 * Watch sits through one advert up to the poster, and CloseAll dismisses what follows until the
 * ship is free again. Most tests then compare the adverts left and the posters held with the
 * wallet or the tokens. The clock matters, since both adverts and posters depend on the day.
 */
namespace Tests;

public sealed class CinemaTests : ShipTest
{
    private static readonly DateTime s_Wednesday = new(2026, 6, 10, 12, 0, 0, DateTimeKind.Utc);

    private static GameProgress Progress => GameProgress.Instance;

    private static int PrismTokens => Progress.GetReplicatorUserData("Prism").Tokens;

    [Journey(EnglishOnly = true)]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AtEveryLevel(int level)
    {
        Visit(() => RecordOf("Cinema").CurrentLevel = level);
        Picture("room");
    }

    [Journey]
    public void AShow()
    {
        // Overrides the notice flag that Visit has just set, because this change runs after
        // Visit's own.
        Visit(() => (RecordOf("Cinema").CurrentLevel, Progress.ShownCinemaAdNotice) = (3, false));
        Player.Click("Cinema/Screen");
        Player.Click("No");
        // Declining must not use up an advert.
        Assert.Equal(3, (int)Progress.CinemaAdvertsRemaining);

        Watch();
        Picture("poster");
        Player.Click("OK");
        NarrativePopup thanks = Player.WaitFor<NarrativePopup>();
        Player.Wait(2.5f);
        Picture("guest");

        // The camera has put his seat in the middle.
        Assert.Equal(Screen.Width / 2f, Canvas.PixelsOf(thanks.Transform.Find("Body")!.Find("Left")!).Centre.X, tolerance: 1f);
        Player.ClickAt(0.5f, 0.97f);
        Player.WaitFor<RewardPopup>();
        Player.Wait(RewardPopup.InputDelay);
        // The wallet already holds the 5 gems while the counter on screen still reads 0: the prize
        // is booked before it is shown flying in.
        Assert.Equal((5, "0"), (Wallet.CurrencyGems, Player.Read("Gems/Number")));
        Player.Click("OK");
        Player.Wait(0.3f);
        Assert.Equal(5, Sight.Named("flying-reward").Count);
        Picture("in flight");
        CloseAll();
        Assert.Equal((2, 1), ((int)Progress.CinemaAdvertsRemaining, Progress.CinemaData.PostersCollected));
    }

    [Journey(EnglishOnly = true)]
    public void AllPosters()
    {
        Visit(() => Progress.CinemaData.PostersShown = [1, 2, 3, 4]);
        Picture("wall");
        Player.Click("Frame 4");
        Player.WaitFor<CinemaPosterPopup>();
        Picture("large");
    }

    /// <summary>
    /// On the Wednesday 3 adverts minus 3 watched leave 0, and the 3 posters stay up. Three days on
    /// it is Saturday, with 5 adverts, so 2 are left and the wall has been cleared.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 3)]
    [InlineData(3, 2, 0)]
    public void ThreePostersEarnAPrizeAndOnAWeekendTheWallBeginsAnew(int daysOn, int advertsLeft, int posters)
    {
        Clock.UtcNow = s_Wednesday.AddDays(daysOn);
        Visit();
        int tokens = PrismTokens;
        for (int advert = 0; advert < 3; advert++)
        {
            // Checked before each advert, so the token can come only with the third poster.
            Assert.Equal(tokens, PrismTokens);
            Watch();
            CloseAll();
        }

        Assert.Equal((tokens + 1, advertsLeft, posters), (PrismTokens, (int)Progress.CinemaAdvertsRemaining, Progress.CinemaData.PostersShown.Distinct().Count()));
        Player.Click("Cinema/Screen");
        Player.Wait(2f);
        // A further click opens an advert only while some remain.
        Assert.Equal(advertsLeft > 0, UIManager.Instance.TopPanel is LocalAdvertPanel);
    }

    [Fact]
    public void EachDayBringsItsAdvertsAndAnEmptyWall()
    {
        Clock.UtcNow = s_Wednesday;
        Visit(() =>
        {
            Progress.CinemaAdvertsRemaining.Set(0);
            (Progress.CinemaData.PostersShown, Progress.CinemaData.PostersCollected) = ([1, 2, 3], 3);
        });
        Assert.Equal((0, 3, 3), Left());

        Player.Quit();
        // The date moves while the game is closed, so the new day has to be noticed at boot.
        Clock.UtcNow = s_Wednesday.AddDays(1);
        BootToShip();
        Assert.Equal((3, 0, 0), Left());

        static (int Adverts, int Posters, int Collected) Left() =>
            (Progress.CinemaAdvertsRemaining, Progress.CinemaData.PostersShown.Count, Progress.CinemaData.PostersCollected);
    }

    [Fact]
    public void ASkippedAdvertCountsForNothingAndGivesSoundAndCameraBack()
    {
        Visit();
        bool over = false;
        Room("Cinema").GetRoomObjectByID("CinemaScreen")!.ActionCompleteCallback = () => over = true;
        Player.Click("Cinema/Screen");
        Player.WaitFor<LocalAdvertPanel>();
        Assert.Equal(0f, AudioListener.Volume);
        // Pressed straight away, unlike in Watch, so the advert counts as skipped: all 3 remain,
        // yet sound returns and the screen's callback still fires.
        Player.Press(Key.Escape);
        WaitUntilFree();
        Assert.Equal((3, 1f, true), ((int)Progress.CinemaAdvertsRemaining, AudioListener.Volume, over));
    }

    [Fact]
    public void AnAdvertWithNeitherGuestNorPosterLeftStillCountsAndGoesOn()
    {
        Visit(() =>
        {
            Progress.CinemaAdvertsWatched.Set(20);
            Progress.CinemaData.PostersShown = [1, 2, 3, 4];
        });
        // Done after boarding, when the figures exist. With all four posters shown as well, there
        // is nobody to thank and nothing to hand out.
        Hub.Characters.ToList().ForEach(figure => figure.ShowInCinemaRoom = false);
        bool over = false;
        Room("Cinema").GetRoomObjectByID("CinemaScreen")!.ActionCompleteCallback = () => over = true;
        Player.Click("Cinema/Screen");
        Player.WaitFor<LocalAdvertPanel>();
        // Watch cannot be used here, as it waits for a poster popup that never comes.
        Player.Wait(5.5f);
        Player.Press(Key.Escape);
        Player.WaitUntil(() => over && IsFree);
        Assert.Equal((2, 1f), ((int)Progress.CinemaAdvertsRemaining, AudioListener.Volume));
    }

    [Fact]
    public void AKillLeavesTheAdvertCountedWithBothPrizesOrNothing()
    {
        // Two posters are already collected, so this show brings the third and with it a token as
        // well as the gems.
        Visit(() => (Progress.CinemaData.PostersShown, Progress.CinemaData.PostersCollected) = ([1, 2], 2));
        (int Gems, int Tokens) before = (Wallet.CurrencyGems, PrismTokens);
        // Records the saved data at each frame of the show. The list is filled completely before
        // the first of the kills below replaces the running game.
        MemoryDataFolder[] kills = [.. Player.DataAtEveryFrame(() =>
        {
            Watch();
            CloseAll();
        })];
        // Booting from each record may give only two results, the untouched state and then the
        // finished one: 1 advert less, 5 gems and 1 token more. A third would mean that the parts
        // were saved separately.
        Assert.Equal([(3, 0, 0), (2, 5, 1)], kills.Select(data =>
        {
            Player.Kill(data);
            Player.Boot();
            return ((int)Progress.CinemaAdvertsRemaining, Wallet.CurrencyGems - before.Gems, PrismTokens - before.Tokens);
        }).Distinct());
    }

    private void Visit(Action? change = null)
    {
        Board(Save.Finished, () =>
        {
            Progress.ShownCinemaAdNotice.Set(true);
            change?.Invoke();
        });
        Enter("Cinema");
        Player.Wait(1f);
    }

    private void Watch()
    {
        Player.Click("Cinema/Screen");
        Player.WaitFor<LocalAdvertPanel>();
        // Long enough for the advert to count as watched when Escape closes it.
        Player.Wait(5.5f);
        Player.Press(Key.Escape);
        Player.WaitFor<CinemaPosterPopup>();
    }

    private void CloseAll()
    {
        // Gives up after 40 turns of half a second, about 20 seconds, so a stuck popup ends in a
        // failed assertion rather than an endless loop.
        for (int turn = 0; turn < 40 && !(IsFree && UIManager.Instance.TopPanel is ShipHUD); turn++)
        {
            Player.Press(Key.Escape);
            Player.Wait(0.5f);
        }

        Assert.True(IsFree);
    }
}
