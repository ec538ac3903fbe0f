using static Zimbler.Hub.ReplicatorRoom;

namespace Tests;

public sealed class PrizeWheelTests : WheelTest
{
    private static Vector2 Middle => Canvas.PixelsOf(Wheel.Transform).Centre;

    [Theory]
    [InlineData(0.0, 60)]
    [InlineData(0.5, 144)]
    [InlineData(1.0, 12)]
    public void EverySpinSlowsToAStopOnThePrizeThatWasGivenAtItsStart(double chance, float framesPerSecond)
    {
        OpenWheel("Gems5");
        HoldChanceAt(chance);
        Player.Click("Spin");
        Assert.Equal((5, 1, 1), (Money.Gems, Tokens("Silver"), GameProgress.Instance.ReplicatorSpins.Value));

        Player.FramesPerSecond = framesPerSecond;
        (float turned, float angle, int segment) = (0f, Wheel.CurrentAngle, Wheel.SegmentUnderFlap);
        List<float> pegs = [];
        Player.WaitUntil(() =>
        {
            turned += Maths.DeltaAngle(angle, Wheel.CurrentAngle);
            pegs.AddRange(segment != Wheel.SegmentUnderFlap ? [Time.Now] : []);
            (angle, segment) = (Wheel.CurrentAngle, Wheel.SegmentUnderFlap);
            return Top is RewardPopup;
        });

        Assert.Equal("Gems5", Segments[segment]);
        Assert.InRange(Maths.DeltaAngle(0f, angle), -12.51f, 12.51f);
        Assert.InRange(-turned / 360f, 3.9f, 6.05f);
        Assert.InRange(pegs[^1] - pegs[^2], 0.3f, 1.5f);
        Player.Click("OK");
        AssertBackAboard();
    }

    [Fact]
    public void APressHurriesASpinToTheSamePrize()
    {
        OpenWheel("Gems5");
        HoldChanceAt(0.5);
        Player.Click("Spin");
        Player.Wait(0.5f);
        Player.ClickAt(0.5f, 0.5f);
        double start = Clock.Seconds;
        Player.WaitUntil(() => Top is RewardPopup);
        Assert.InRange(Clock.Seconds - start, 0, 3);
        Assert.Equal("Gems5", Segments[Wheel.SegmentUnderFlap]);
    }

    [Theory]
    [InlineData(90, 30, 0.2f, true)]
    [InlineData(210, 150, 0.2f, true)]
    [InlineData(150, 210, 0.2f, false)]
    [InlineData(90, 0, 2f, false)]
    [InlineData(90, 88.5f, 0f, false)]
    public void OnlyAQuickClockwiseFlickStartsIt(float from, float to, float seconds, bool starts)
    {
        OpenWheel("Gems5");
        Vector2 At(float degrees) => (Middle + (200f * new Vector2(MathF.Cos(degrees * Maths.Deg2Rad), MathF.Sin(degrees * Maths.Deg2Rad)))) / Screen.SafeArea.Size;
        Player.ClickAt(At(from).X, At(from).Y);
        float before = Wheel.CurrentAngle;
        Player.Drag(At(from), At(to) - At(from), seconds);
        if (seconds > 1f)
        {
            Assert.InRange(Maths.DeltaAngle(before + to - from, Wheel.CurrentAngle), -2f, 2f);
        }

        Player.Wait(0.5f);
        Assert.Equal(starts ? (1, 5) : (2, 0), (Tokens("Silver"), Money.Gems));
    }

    [Fact]
    public void EveryWheelHoldsEightDifferentPrizesAndGivesItsOwn()
    {
        OpenWheel("Gems5", reward: false);
        foreach (eReplicatorColour colour in new[]
        {
            eReplicatorColour.Preview, eReplicatorColour.Event, eReplicatorColour.Event, eReplicatorColour.Event, eReplicatorColour.Prism, eReplicatorColour.Gold,
        })
        {
            HoldChanceAt(0);
            Player.Click("Right");
            Assert.Equal(colour, ((ReplicatorPopup)Top!).ReplicatorData.Type);
            Assert.Equal(8, Segments.Where(prize => prize != "").Distinct().Count());
            Assert.Equal(Segments, Enumerable.Range(0, 8).Select(i => Prizes.GetItemInListOfLastReplicator(i).ID));
        }

        GiveTokens("Gold", 1);
        Player.Click("Spin");
        Assert.Equal((true, 0, 2), (Outfit("DuneGoggles").Unlocked, Tokens("Gold"), Tokens("Silver")));
    }

    [Fact]
    public void ACertainFirstPrizeIsStillThereAfterALookAtTheOtherWheels()
    {
        OpenWheel("MossCap");
        HoldChanceAt(0.99);
        Player.Click("Right");
        Player.Click("Left");
        Assert.Equal("MossCap", Segments[0]);

        Player.Click("Spin");
        Player.WaitFor<CostumeRewardPopup>();
        Player.Click("OK");
        OpenWheel(null);
        Assert.Equal("Shield3", Segments[0]);
    }

    [Fact]
    public void AFirstTimeWheelCannotBeLeftAndOnlyShowsAPrizeThatWasGivenBefore()
    {
        ReplicatorPopup popup = OpenWheel("Gems5", firstTime: true, reward: false);
        Player.Press(Key.Escape);
        Assert.True(popup.OnStack);
        Assert.False(Player.CanClick("Left") || Player.CanClick("Inside"));

        Player.Click("Spin");
        Player.Click("OK");
        Assert.Equal((0, 1, 0), (Money.Gems, Tokens("Silver"), Prizes.CountLastReplicatorList));
        AssertBackAboard();
    }

    [Fact]
    public void AForcedTokenOfABundleShowsThePrizeThatItGaveAndIsSpent()
    {
        Player.Boot();
        var forced = Bundle("SecondHelping").Rewards.OfType<ForcedReplicatorTokenRewardItem>().Single();
        HoldChanceAt(0);
        Buy(Item([new FreeCostItem()], forced));
        Player.Open<ReplicatorPopup>(popup => popup.InitialSetup(
            StoreDataManager.Instance.GetStoreItem(forced.AwardedPrize), forced.ReplicatorData, [], false, shouldLaunch: true, rewardPrize: false, null, null));
        Player.Click("Spin");
        Player.WaitFor<RewardPopup>();

        Assert.Equal(("Coins1000", 1000, 0), (Segments[0], Money.Coins, Tokens("Gold")));
    }

    [Fact]
    public void WithoutATokenOneIsOfferedAndTheCatalogueSellsAnother()
    {
        OpenWheel("Gems5", tokens: 0);
        Money = (600, 0);
        Player.DoubleClicksAfter = 0.15f;
        Player.Click("Spin");
        Player.WaitFor<BuyNowPopup>();
        Player.Press(Key.Escape);
        Player.Click("Spin");
        Player.WaitFor<BuyNowPopup>();
        Player.DoubleClicksAfter = null;
        Player.Click("OK");
        Player.WaitFor<ReplicatorPopup>();
        Assert.Equal(("1", 300, 0), (Player.Read("Tokens"), Money.Coins, Money.Gems));

        Player.Click("Inside");
        Player.WaitFor<ReplicatorRewardsPopup>();
        Assert.StartsWith("Moss Cap", Player.Read("Outfits"));
        Player.Click("Buy");
        Player.WaitFor<BuyNowPopup>();
        Player.Click("OK");
        Player.WaitFor<RewardPopup>();
        Player.Click("OK");
        Player.WaitFor<ReplicatorPopup>();
        Assert.Equal(("2", 0), (Player.Read("Tokens"), Money.Coins));
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(0.15f)]
    public void AReSpinAddsAnotherPrizeOfTheSameWheelOnceHoweverOftenHeClicks(float secondClick)
    {
        Player.DoubleClicksAfter = secondClick;
        WinOutfit();
        List<string> before = [.. Segments];
        HoldChanceAt((before.FindIndex(prize => prize != "MossCap" && prize != "OutfitPolish" && prize != "Lives3") + 0.5) / 8);
        Player.Click("Spin Again");
        LeaveAdvertAfter(5f);
        Assert.IsType<ReSpinPause>(Top);
        Assert.Null(Canvas.ReceiverAt(Canvas.PixelsOf(SceneObject.FindFirst<ShipHUD>()!.GetComponentInChildren<Button>()!.Transform).Centre));

        Player.WaitFor<ReplicatorPopup>();
        string prize = Segments[0];
        before.Remove(prize);
        Assert.Equal(before, Segments[1..]);
        Player.Press(Key.Escape);
        Assert.Equal((0, "1"), (Held(prize), Player.Read("Tokens")));
        Player.Click("Spin");
        Player.WaitFor<RewardPopup>();
        Player.Click("OK");

        AssertBackAboard();
        Assert.Equal((Item(prize).Rewards[0].GetRewardAmount, 1, true), (Held(prize), Tokens("Silver"), Outfit("MossCap").Unlocked));

        static int Held(string prize) => Item(prize).Rewards[0] is BoostRewardItem boost ? Boosts(boost.Name!) : Money.Coins + Money.Gems;
    }

    [Fact]
    public void AReSpinLeavesOutWhatCouldGiveNothing()
    {
        WinOutfit();
        CharacterManager.CharacterData outfit = Outfit("MossCap");
        outfit.UserData.OutfitLevel = outfit.RarityData.TotalLevels;
        HoldChanceAt(0);
        Player.Click("Spin Again");
        LeaveAdvertAfter(5f);
        Player.WaitFor<ReplicatorPopup>();
        Assert.False(Item(Segments[0]).NonConsumablePurchased);
        Assert.Contains("MossCap", Segments);
    }

    [Fact]
    public void AReSpinNeedsAWatchedAdvertAndAWholeLastWheelAndIsNotOfferedTwice()
    {
        WinOutfit();
        Adverts.Ready = false;
        Player.Wait(0.1f);
        Assert.False(Player.CanClick("Spin Again"));
        Adverts.Ready = true;
        Player.Click("Spin Again");
        LeaveAdvertAfter(1f);
        Assert.IsType<CostumeRewardPopup>(Top);

        HoldChanceAt(0);
        Player.Click("Spin Again");
        LeaveAdvertAfter(5f);
        Player.Click("Spin");
        Player.WaitFor<CostumeRewardPopup>();
        Assert.False(Player.CanClick("Spin Again"));
        Player.Wait(2f);
        Assert.Equal(0.5f, Top!.GetComponentInChildren<XPBarFill>()!.Value, 0.02f);
        Player.Click("OK");
        AssertBackAboard();

        Player.Open<CostumeRewardPopup>(popup => popup.Initialise(Outfit("MossCap"), false, null, true));
        Assert.False(Player.CanClick("Spin Again"));
    }

    [Theory]
    [InlineData(1f)]
    [InlineData(0f)]
    public void ASpinIsHeardPegByPegAndNeverClips(float volume)
    {
        Player.Boot();
        (LocalData.VolumeMusic, LocalData.VolumeAmbient) = (0f, volume);
        OpenWheel("Gems5");
        Player.Wait(3f);
        var tape = new SoundTape();
        tape.Follow();
        Dictionary<long, string> started = [];
        Player.Click("Spin");
        Player.WaitUntil(() =>
        {
            tape.Follow();
            Array.ForEach(Audio.Voices.ToArray(), voice => started.TryAdd(voice.Serial, voice.Clip.Name));
            return Player.CanClick("OK");
        });

        string[] story = ["ignition", "spin", "ratchet", "stop", "fanfare_plain"];
        Assert.Equal(volume > 0f ? story : story[3..], started.Values.Intersect(story));
        Assert.InRange(started.Values.Count(clip => clip == "tick"), 31 * volume, 49 * volume);
        Assert.DoesNotContain(Audio.Voices.ToArray(), voice => voice.Clip.Name == "waiting");
        Assert.InRange(Hearing.Left(tape.Frames).Peak(), 0.2f * volume, 0.9f);
    }

    [Fact]
    public void EscapeAtAnyStepLosesNothingAndLeavesNothingStanding()
    {
        Player.BreakOffAtEveryStep(
            () =>
            {
                Answers.Clear();
                WinOutfit();
                HoldChanceAt(0);
                Player.Click("Spin Again");
                LeaveAdvertAfter(5f);
                Player.Click("Spin");
                Player.WaitFor<CostumeRewardPopup>();
            },
            instead: () =>
            {
                for (int presses = 0; Top is not ShipHUD && presses < 40; presses++)
                {
                    Player.Press(Key.Escape);
                    Player.Wait(0.5f);
                    if (Prizes.WatchAdForReRollSpin && Player.CanClick("Spin"))
                    {
                        Player.Click("Spin");
                    }
                }

                AssertBackAboard();
                int spins = GameProgress.Instance.ReplicatorSpins;
                Assert.Equal((spins > 0 ? 1 : 2, spins > 0, spins > 1), (Tokens("Silver"), Outfit("MossCap").Unlocked, Outfit("MossCap").XP > 0));
            });
    }

    [Fact]
    public void AKillInAnyFrameKeepsEachSpinThatHasBegunAndATokenForAFreeSpinThatHasNot()
    {
        OpenWheel("MossCap");
        MarkPlayed(sector: 3, level: 0);
        HoldChanceAt(0);
        ((LocalBackend)Backend.Client).Latency = 2f;
        bool watched = false;
        var frames = Player.DataAtEveryFrame(
            () =>
            {
                Player.Click("Spin");
                Player.Click("Spin Again");
                LeaveAdvertAfter(5f);
                Player.Click("Spin");
                Player.Click("OK");
            },
            () => (Spins: GameProgress.Instance.ReplicatorSpins.Value, Watched: watched |= Top is ReSpinPause));

        Assert.Equal([(0, false), (1, false), (1, true), (2, true)], frames.Select(frame => frame.Note).Distinct());
        foreach ((MemoryDataFolder data, (int spins, bool paid)) in frames)
        {
            KillAndBoot(data);
            Assert.Equal(
                ((paid ? 3 : 2) - spins, spins > 0, spins > 1, spins),
                (Tokens("Silver"), Outfit("MossCap").Unlocked, Outfit("MossCap").XP > 0, GameProgress.Instance.GetReplicatorUserData("Silver").TimesOpened));
        }
    }
}
