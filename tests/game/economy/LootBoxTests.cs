using static Zimbler.Economy.LootBoxPopup;

namespace Tests;

public sealed class LootBoxTests : StoreTest
{
    private LootBoxPopup m_Popup = null!;

    public static TheoryData<string> Boxes => ["Parcel", "Chest", "Safe", "Egg"];

    private LootBoxOpener? Opener => m_Popup.GetComponentInChildren<LootBoxOpener>();

    [Journey(EnglishOnly = true)]
    [MemberData(nameof(Boxes))]
    public void ItsGestureOpens(string box)
    {
        Deliver(box);
        Player.Wait(0.6f);
        Picture("waiting");
        Player.OpenBox(halfway: () => Picture("gesture"));
        Player.WaitUntil(() => Opener == null);
        Player.Wait(0.6f);
        Picture("burst");
        Player.WaitFor<RewardPopup>();
        Player.Click("OK");
        AssertShownOnce();
    }

    [Journey]
    public void EveryHintFits()
    {
        foreach (string box in (string[])["Parcel", "Chest", "Safe", "Egg"])
        {
            Deliver(box);
            Player.Wait(0.3f);
            Picture(box);
            m_Popup.PopSelf();
        }
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(0.15f)]
    public void DoubleClicksAndEscapeNeitherSkipNorRepeatABoxOfThePooledPopup(float secondClick)
    {
        Player.Boot();
        Player.DoubleClicksAfter = secondClick;
        Player.BeforeEveryStep = () =>
        {
            if (UIManager.Instance.TopPanel is LootBoxPopup)
            {
                InputFeed.KeyDown(Key.Escape);
                Step();
                InputFeed.KeyUp(Key.Escape);
            }
        };
        foreach (string box in (string[])["Safe", "Parcel", "Chest", "Egg", "Safe", "Chest"])
        {
            Answers.Clear();
            Deliver(box);
            Player.OpenBox();
            Player.WaitFor<RewardPopup>();
            Player.Click("OK");
            AssertShownOnce();
        }
    }

    [Theory]
    [MemberData(nameof(Boxes))]
    public void AKillAtAnyFrameKeepsWhatTheCallerGave(string box)
    {
        Player.Boot();
        ((LocalBackend)Backend.Client).Latency = 2f;
        Buy(Item("Gems10"));
        List<MemoryDataFolder> frames = Player.DataAtEveryFrame(() =>
        {
            Deliver(box);
            Player.OpenBox();
            Player.Click("OK");
        });

        foreach (MemoryDataFolder data in frames)
        {
            KillAndBoot(data);
            Assert.Equal(10, Money.Gems);
        }
    }

    [Fact]
    public void OnlyTheChosenBoxShowsAndItListensOnlyOnceItHasLanded()
    {
        m_Popup = Player.Open<LootBoxPopup>(popup => popup.Initialize(null, eType.Tier3, () => Answers.Add("closed")));
        List<Renderer> parts = [];
        m_Popup.GetComponentsInChildren(parts);
        Assert.Equal(["egg", "egg_top"], parts.Select(part => Path.GetFileName(part.Mesh!.Name)));
        Assert.Null(Opener);

        Player.WaitUntil(() => Opener != null);
        Player.OpenBox();
        Player.Wait(1.2f);
        Assert.IsType<ShipHUD>(UIManager.Instance.TopPanel);
        Assert.Empty(Answers);
    }

    [Theory]
    [InlineData(-0.24f, false)]
    [InlineData(-0.26f, true)]
    [InlineData(0.26f, true)]
    public void TheRibbonNeedsAQuarterOfTheScreenEitherWay(float pull, bool opens)
    {
        Deliver("Parcel");
        Player.Drag(new Vector2(0.5f), new Vector2(0.3f, pull));
        AssertOpens(opens);
    }

    [Fact]
    public void TheScannerStartsAgainWhenItIsLetGo()
    {
        Deliver("Chest");
        Player.Grab("Scanner", () => Player.Wait(0.9f));
        Player.Grab("Scanner", () => Player.Wait(0.9f));
        AssertOpens(false);
    }

    [Fact]
    public void TheSafeTakesFourKeysAndNoFifth()
    {
        Deliver("Safe");
        Player.Type(8, 0, 4);
        AssertOpens(false);
        Player.Type(1, 2);
        Assert.Equal("9152", Player.Read("Code"));
        Player.WaitFor<RewardPopup>();
    }

    [Fact]
    public void AStarThatIsBegunElsewhereLeftOrUnfinishedTurnsRedAndCanBeTriedAgain()
    {
        Deliver("Egg");
        Action[] slips =
        [
            () => Player.Grab("Opener", () => Player.Trace([TestPlayer.Star[^1], .. TestPlayer.Star])),
            () => Player.Grab("Beacon", () => Player.Trace([TestPlayer.Star[0], new(200, 200), .. TestPlayer.Star])),
            () => Player.Grab("Beacon", () => Player.Trace(TestPlayer.Star[..^1])),
        ];
        foreach (Action slip in slips)
        {
            slip();
            AssertOpens(false);
            Assert.Equal(Style.Colour("red"), Opener!.Transform.Find("Parts/Star")!.GetComponent<CanvasImage>()!.Colour);
        }

        Player.OpenBox();
        AssertOpens(true);
    }

    [Fact]
    public void ABoxThatIsCoveredWhileItBurstsCanBeOpenedAgain()
    {
        Deliver("Parcel");
        Player.OpenBox();
        m_Popup.SceneObject.SetActive(false);
        m_Popup.SceneObject.SetActive(true);
        Player.Wait(1.2f);
        Player.OpenBox();
        Player.Click("OK");
        AssertShownOnce();
    }

    [Fact]
    public void TheDropTheRattleTheGestureAndTheBurstAreHeard()
    {
        Player.Boot();
        var tape = new SoundTape();
        HashSet<string> heard = [];
        Stepped += tape.Follow;
        Stepped += () =>
        {
            List<AudioSource> sources = [];
            UIManager.Instance.GetComponentsInChildren(sources);
            heard.UnionWith(sources.Where(source => source.IsPlaying).Select(source => Path.GetFileName(source.Clip!.Name)));
        };
        Deliver("Chest");
        Player.Wait(1.2f);
        Player.OpenBox();
        Player.WaitFor<RewardPopup>();

        Assert.Superset(new HashSet<string> { "drop", "rattle", "gesture", "burst" }, heard);
        Assert.InRange(Hearing.Left(tape.Frames).Peak(), 0.1f, 0.99f);
    }

    private void Deliver(string box)
    {
        eType type = box switch { "Parcel" => eType.Tier1, "Egg" => eType.Tier3, _ => eType.Tier2 };
        m_Popup = Player.Open<LootBoxPopup>(popup => popup.Initialize(Item("Gems10"), type, () => Answers.Add("closed"), asSafe: box == "Safe"));
        Player.WaitUntil(() => Opener != null);
    }

    private void AssertOpens(bool opens)
    {
        Player.Wait(2.2f);
        Assert.IsType(opens ? typeof(RewardPopup) : typeof(LootBoxPopup), UIManager.Instance.TopPanel);
    }

    private void AssertShownOnce()
    {
        Assert.Equal((0, "closed"), (Money.Gems, Assert.Single(Answers)));
        Assert.IsType<ShipHUD>(UIManager.Instance.TopPanel);
    }
}
