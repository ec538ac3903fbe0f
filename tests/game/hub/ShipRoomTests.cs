/*
 * Tests the upgrading of ship rooms with beans: levels and costs, unlock criteria, the show and
 * reward of an upgrade, and what is saved when the game stops halfway. Most tests use the
 * Replicator room, whose three levels cost 2, 4 and 6 spotted beans. Upgrade clicks the hopper and
 * builds, then waits for the reward or for a choice of rewards, which Choose answers. The two
 * tests of interruption boot again and compare the level with the wallet or the beans spent.
 */
namespace Tests;

public sealed class ShipRoomTests : ShipTest
{
    private static CurrencyBType Spotted => CurrencyBTable.CurrencyBType("Spotted")!;

    [Fact]
    public void RoomsThatShareTheirBeansAllCountAndSavedLevelsAreClamped()
    {
        Board(Save.HalfPlayed, () =>
            (RecordOf("Replicator").CurrentLevel, RecordOf("Costume").CurrentLevel, RecordOf("Canteen").CurrentLevel) = (9, 1, -3));

        Assert.Equal([3, 1, 0], new[] { "Replicator", "Costume", "Canteen" }.Select(id => Room(id).CurrentLevel));
        // The Replicator is clamped from 9 to 3 and costs 2 + 4 + 6, the first Costume level adds
        // 3, and the Canteen, clamped from -3 to 0, adds nothing.
        Assert.Equal(2 + 4 + 6 + 3, Spotted.AmountSpent);
    }

    [Fact]
    public void CriteriaAskForAllOrAnyOfSomeRoomLevels()
    {
        foreach (int level in new[] { 2, 3 })
        {
            AddFile($"level{level}.asset", $$"""{ "$type": "RoomUpgraded", "m_RoomToCheck": { "m_Guid": "Canteen" }, "m_MinimumLevel": {{level}} }""");
        }

        // The Canteen stands at level 2, so level2 is met and level3 is not. In both files the
        // deciding criterion comes second, so a check that stops at the first would fail.
        AddFile("all.asset", """{ "$type": "UpgradeCriteriaAnd", "m_UpgradeCriteria": ["level2", "level3"] }""");
        AddFile("any.asset", """{ "$type": "UpgradeCriteriaOr", "m_UpgradeCriteria": ["level3", "level2"] }""");
        Board(Save.HalfPlayed, () => RecordOf("Canteen").CurrentLevel = 2);

        Assert.Equal((false, true), (Content.Load<UpgradeCriteria>("all")!.CriteriaCompleted, Content.Load<UpgradeCriteria>("any")!.CriteriaCompleted));
    }

    [Fact]
    public void ARoomGrowsThreeTimesPaysEachRewardAndLosesItsHopper()
    {
        Board(Save.HalfPlayed);
        ShipRoomBase room = Enter("Replicator");
        (int coins, int gems) = (Wallet.CurrencyCoins, Wallet.CurrencyGems);
        List<InRoomObject> things = [];
        // Inactive objects are collected too, since things of later levels are still hidden at
        // this point.
        room.GetComponentsInChildren(things, includeInactive: true);
        World.Doors.Random = new StaticDataTest.HeldRandom(0);

        for (int level = 1; level <= 3; level++)
        {
            Upgrade();
            if (level == 3)
            {
                // The third level lets the player pick his reward, while the first two give theirs
                // directly.
                Choose("Gems10");
            }

            Player.WaitFor<RewardPopup>();
            Player.Click("OK");
            WaitUntilFree();
            // Things without an unlock level are left out; the others must be active exactly when
            // they belong to the level just reached.
            Assert.All(things.Where(thing => thing.UnlockLevel > 0), thing => Assert.Equal(thing.BelongsTo(level), thing.SceneObject.ActiveSelf));
        }

        Assert.Equal((3, 12, coins + 150, gems + 5 + 10), (room.CurrentLevel, Spotted.AmountSpent, Wallet.CurrencyCoins, Wallet.CurrencyGems));
        Assert.Null(room.GetComponentInChildren<UpgradeMachine>());
    }

    /// <summary>
    /// Left alone, the show takes between 2 and 3.5 seconds; a press after 0.3 seconds brings the
    /// reward within 1.5.
    /// </summary>
    [Theory]
    [InlineData(false, 2, 3.5)]
    [InlineData(true, 0.5, 1.5)]
    public void APressHurriesTheShowOfAnUpgrade(bool presses, double least, double most)
    {
        Board(Save.HalfPlayed);
        Enter("Replicator");
        Player.Click("Replicator/Hopper");
        Player.WaitFor<RoomUpgradePopup>();
        Player.Click("Build");
        double start = Clock.Seconds;
        Player.Wait(0.3f);
        if (presses)
        {
            Player.ClickAt(0.5f, 0.5f);
        }

        Player.WaitUntil(() => UIManager.Instance.TopPanel is RewardPopup);
        Assert.InRange(Clock.Seconds - start, least, most);
    }

    /// <summary>
    /// Each level fills a third of the bar. Three beans pay the first level (2) and a quarter of
    /// the second (1 of 4), which gives 1.25 / 3; forty exceed the total of 12 and fill it.
    /// </summary>
    [Theory]
    [InlineData(0, 0f, false)]
    [InlineData(1, 0.5f / 3, false)]
    [InlineData(2, 1f / 3, true)]
    [InlineData(3, 1.25f / 3, true)]
    [InlineData(40, 1f, true)]
    public void BarAndMarkersShowHowFarTheBeansReachAndTooFewChangeNothing(int beans, float fill, bool enough)
    {
        Board(Save.HalfPlayed);
        Spotted.SetAmountCollected(beans);
        ZoomOut();
        SceneObject fromAfar = Room("Replicator").Transform.Find("Upgrade Marker")!.SceneObject;
        Assert.Equal(enough, fromAfar.ActiveSelf);

        ShipRoomBase room = Enter("Replicator");
        // Inside the room the marker for the distant view goes out and the one on the machine
        // takes over.
        Assert.Equal((false, enough), (fromAfar.ActiveSelf, room.GetRoomObjectByID("UpgradeMachine")!.Transform.Find("Marker")!.SceneObject.ActiveSelf));
        Player.Click("Replicator/Hopper");
        Assert.Equal(fill, Player.WaitFor<RoomUpgradePopup>().Fill, 0.001f);
        Player.Click("Build");

        // The level has risen as soon as Build is clicked; with too few beans it stays at 0 and a
        // result popup says so.
        Assert.Equal((enough ? 1 : 0, !enough), (room.CurrentLevel, UIManager.Instance.TopPanel is UpgradeResultPopup));
    }

    /// <summary>
    /// The first upgrade pays 150 coins and the third a chosen 10 gems, so both the plain and the
    /// chosen reward are cut off at each frame.
    /// </summary>
    [Theory]
    [InlineData(0, 150, 0)]
    [InlineData(2, 0, 10)]
    public void AKillDuringAnUpgradeLeavesLevelAndRewardOrNeither(int level, int coins, int gems)
    {
        Board(Save.HalfPlayed, () => RecordOf("Replicator").CurrentLevel = level);
        Enter("Replicator");
        (int Level, int Coins, int Gems) before = (level, Wallet.CurrencyCoins, Wallet.CurrencyGems);
        HashSet<(int, int, int)> found = [];

        var frames = Player.DataAtEveryFrame(() =>
        {
            Upgrade();
            if (gems > 0)
            {
                Choose("Gems10");
            }
        });
        foreach (MemoryDataFolder data in frames)
        {
            Player.Kill(data);
            BootToShip();
            found.Add((Room("Replicator").CurrentLevel, Wallet.CurrencyCoins, Wallet.CurrencyGems));
        }

        // Exactly two states may be found: nothing changed, or level and reward together.
        Assert.Equal([before, (level + 1, before.Coins + coins, before.Gems + gems)], found);
    }

    [Fact]
    public void WhoQuitsBeforeHeHasChosenHasHisBeansBack()
    {
        Board(Save.HalfPlayed, () => RecordOf("Replicator").CurrentLevel = 2);
        Enter("Replicator");
        Upgrade();
        // Before the choice the room already counts as level 3, with 2 + 4 + 6 = 12 beans spent.
        Assert.Equal((3, 12), (Room("Replicator").CurrentLevel, Spotted.AmountSpent));

        Player.Quit();
        BootToShip();
        // The level was not saved without its reward, so the room is back at 2 and just 2 + 4 = 6
        // beans are spent.
        Assert.Equal((2, 6), (Room("Replicator").CurrentLevel, Spotted.AmountSpent));
    }

    [Fact]
    public void OnlyTheObjectThatAFlowWaitsForTakesClicksAndItsCallbacksRunOnce()
    {
        Board();
        Enter("Transporter");
        InteractableShipObject pad = Room("Transporter").GetComponentInChildren<InteractableShipObject>()!;
        List<string> heard = [];
        (pad.ShipClickCallback, pad.ActionCompleteCallback) = (() => heard.Add("clicked"), () => heard.Add("done"));
        Hub.SetObjectToInteractWith(pad);

        // The beans are not what the flow waits for; had they taken the click, their panel would
        // keep the ship from being free at the end.
        Player.Click("Spotted Beans");
        // The second click on the pad comes after the flow has ended and must not run the
        // callbacks again.
        for (int i = 0; i < 2; i++)
        {
            Player.Click(pad);
            Player.Wait(2f);
        }

        Assert.True(IsFree);
        Assert.Equal(["clicked", "done"], heard);
    }

    private void Upgrade()
    {
        Player.Click("Replicator/Hopper");
        Player.Click("Build");
        // Either popup ends the wait, because the last level offers a choice where the others show
        // a reward.
        Player.WaitUntil(() => UIManager.Instance.TopPanel is RewardPopup or RewardChoicePopup);
    }

    private void Choose(string item)
    {
        List<RewardChoice> choices = [];
        Player.WaitFor<RewardChoicePopup>().GetComponentsInChildren(choices);
        string name = new StoreItemIDField(item).StoreItem!.ItemScreenNameWithAmount;
        // A choice is recognised by its label, the item's name with its amount; Single fails if
        // none or several match.
        Player.Click(choices.Single(choice => Player.Read(choice.Transform.Find("Label")!) == name));
    }
}
