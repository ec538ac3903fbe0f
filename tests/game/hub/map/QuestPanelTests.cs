/*
 * Plays the quest list of the map's sector view through simulated clicks and key presses, then
 * checks missions, wallet and map. Most tests begin with BootToQuests, which is told how many
 * missions are met and collected; they click a slot, take the prize with TakePrize and let the
 * panel come to rest with Settle before reading the state. The missions checked belong to the
 * sector at (0, 0, 0). Where saving matters, stored data is captured during play and the game is
 * booted again from that copy.
 */
using View = Zimbler.Hub.PlanetMenuController.View;

namespace Tests;

public sealed class QuestPanelTests : MapPanelTest
{
    private static Sector Meadows => Galaxy[0][0][0];

    [Theory]
    [InlineData("Collect")]
    [InlineData("Mission")]
    public void AKillLeavesPriceMarkAndPrizeAllSavedOrNone(string button)
    {
        BootToQuests(met: button == "Collect" ? 1 : 0);
        // The saved data is captured frame by frame during the payment, so that the game can be
        // restarted below from the moments at which a kill might have struck.
        List<MemoryDataFolder> states = Player.DataAtEveryFrame(() =>
        {
            Player.Click($"Slot 0/{button}");
            if (button == "Mission")
            {
                Player.Click("Confirmation/OK");
            }

            TakePrize();
        });
        var paid = Ledger();
        // A skip costs 20 gems and takes the 30 at the start down to 10. Collecting a met mission
        // costs none.
        Assert.Equal((true, true, button == "Mission" ? 10 : 30), (paid.Collected, paid.Coins > 0, paid.Gems));
        // Distinct keeps the order of first appearance, so just two ledgers may turn up: the one
        // from before the click, then the paid one. A third, such as 10 gems with the mission
        // still uncollected, would be a payment saved by halves.
        Assert.Equal([(button == "Collect", false, 0, 30), paid], states.Select(data =>
        {
            Player.Kill(data);
            Player.Boot();
            return Ledger();
        }).Distinct());

        static (bool Met, bool Collected, int Coins, int Gems) Ledger() => (Missions[0].IsComplete, Missions[0].RewardCollected, Wallet.CurrencyCoins, Wallet.CurrencyGems);
    }

    [Fact]
    public void ASkipThatIsRefusedOrTooDearChangesNothing()
    {
        BootToQuests(met: 0);
        Player.Click("Slot 0/Mission");
        Player.WaitFor<BuyNowPopup>();
        Press(Key.Escape);
        // 30 - 11 leaves 19 gems, one short of the price of 20.
        Wallet.CurrencyGems -= 11;
        Player.Click("Slot 0/Mission");
        Assert.Equal("button_off", Player.WaitFor<BuyNowPopup>().GetComponentInChildren<PriceTag>()!.GetComponent<CanvasImage>()!.Sprite!.Name);
        Player.Click("Confirmation/OK");
        Player.WaitFor<NoFundsPopup>();
        Press(Key.Escape);
        // Once the spend guard's time is over, the refused purchase must not have left the slot
        // locked.
        Player.Wait(SpendGuard.Seconds);
        Assert.Equal((false, 19, true), (Missions[0].IsComplete, Wallet.CurrencyGems, Player.CanClick("Slot 0/Mission")));
    }

    [Theory]
    [InlineData(0.05f)]
    [InlineData(0.3f)]
    public void DoubleClicksCollectOneMissionAndSkipOne(float gap)
    {
        // Missions 0 and 1 are met, so slot 2 holds the first one that can be skipped.
        BootToQuests(met: 2);
        Player.DoubleClicksAfter = gap;
        Player.Click("Slot 2/Mission");
        Player.Click("Confirmation/OK");
        TakePrize();
        Settle();
        Assert.Equal([false, false, true, false], Missions.Select(mission => mission.RewardCollected));
        // One price takes 30 gems to 10. A second would fall below the range, and 30 would mean
        // that nothing was paid.
        Assert.InRange(Wallet.CurrencyGems, 10, 29);

        Player.Click("Slot 0/Collect");
        // These keys arrive before the prize is taken and must neither leave the sector view nor
        // move to another sector.
        Player.Press(Key.Escape, Key.Right);
        TakePrize();
        Settle();
        Assert.Equal([true, false, true, false], Missions.Select(mission => mission.RewardCollected));
        Assert.Equal(((0, 0, 0), View.Sector, true), (Place, Map.CurrentView, Map.AllowSwiping));
    }

    /// <summary>While the mask drains, the rows move up, the list is out and the prize is shown.</summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(1.2f)]
    [InlineData(2.1f)]
    [InlineData(3.6f)]
    public void LeavingInTheMiddleFreesThePanelForTheNextCollection(float seconds)
    {
        // Three met and one collected leave two: one to be cut off and one to show that the panel
        // still works. The final 3 is 1 + 1 + 1, so the interrupted collection has to count as
        // well.
        BootToQuests(met: 3, collected: 1);
        Player.Click("Slot 0/Collect");
        Player.Wait(seconds);
        Map.BackToShip();
        Player.Wait(3f);
        Assert.IsType<ShipHUD>(UIManager.Instance.TopPanel);

        OpenMap(View.Sector);
        Assert.True(Map.AllowSwiping);
        Click("Quest Corner/Quests");
        Player.Click("Slot 0/Collect");
        TakePrize();
        Settle();
        Assert.Equal(3, Meadows.NumSectorMissionsRewardCollected);
    }

    [Fact]
    public void TheSectorsRewardComesFirstAndTheBonusWithTheLastMission()
    {
        BootToQuests(met: 4, collected: 2);
        MarkPlayed(Meadows);
        Wallet.AddStars(2);
        Player.Click("Slot 0/Collect");
        TakePrize();
        Player.WaitFor<AwardTextPopup>();
        // The mission's own prize came first; this one is the sector's, announced by the popup.
        TakePrize();
        Settle();
        Assert.Equal((true, false), (Meadows.PersistentData.RewardGivenOut, Meadows.PersistentData.BonusMissionsRewardGivenOut));
        Assert.Equal("Bonus 1/2", Player.Read("Count/Label"));

        Player.Click("Slot 0/Collect");
        TakePrize();
        // Copied between the mission's prize and the bonus, since the live folder goes on changing
        // with play.
        MemoryDataFolder beforeTheBonus = ((MemoryDataFolder)World.Doors.DataFolder).Copy();
        TakePrize();
        Settle();
        Assert.Equal((true, true, false), (Meadows.PersistentData.BonusMissionsRewardGivenOut, Map.AllowSwiping, Player.CanClick("Quest Corner/Quests")));

        // The list does not open again, so a bonus that a kill has cut off is paid aboard.
        Player.Kill(beforeTheBonus);
        Player.Boot();
        TakePrize();
        Assert.True(Meadows.PersistentData.BonusMissionsRewardGivenOut);
    }

    /// <summary>From there the map leads on to the newest sector, unless that is finished as well.</summary>
    [Theory]
    [InlineData(0, 17, 1, 1)]
    [InlineData(1, 17, 1, 1)]
    [InlineData(1, 41, 0, 0)]
    public void TheIconLeadsToAPrizeThatWasLeftBehind(int planet, int played, int nextPlanet, int nextSector)
    {
        BootToQuests(met: 1, played: played);
        Click("Quest List/Close");
        // 1 - planet gives the places (0, 0, 1) and (0, 1, 0), so the map opens away from the
        // sector where the prize waits.
        OpenMap(View.Sector, planet, sector: 1 - planet);
        Assert.True(Panel.GetComponent<Animator>()!.GetBool("UncollectedQuests"));

        // First he may read what is asked for here.
        Click("Quest Corner/Quests");
        Assert.Equal(((0, planet, 1 - planet), true), (Place, Player.CanClick("Slot 0/Mission")));
        Click("Quest List/Close");
        Click("Quest Corner/Quests");
        Player.Click("Slot 0/Collect");
        TakePrize();
        Settle();
        Assert.Equal(((0, 0, 0), View.Sector, true), (Place, Map.CurrentView, Missions[0].RewardCollected));
        Assert.False(Panel.GetComponent<Animator>()!.GetBool("UncollectedQuests"));

        Click("Quest List/Close");
        Click(Site.GetLevel(0)!);
        Assert.True(Player.CanClick("Play Level"));

        Map.DirectBackToShip();
        Player.WaitFor<ShipHUD>();
        Player.OpenMap();
        Assert.Equal((0, nextPlanet, nextSector), Place);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheStoryCanWaitForAClickOnTheIcon(bool showQuests)
    {
        BootWithPlayed(0);
        OpenMap(View.Sector);
        int calls = 0;
        Map.WaitForQuestIconClick(showQuests, () => calls++);
        Press(Key.Escape);
        Press(Key.Right);
        Click(Site.GetLevel(0)!);
        // While the map waits for the icon, Escape, the arrow key and a click on a level change
        // nothing.
        Assert.Equal(((0, 0, 0), View.Sector, false), (Place, Map.CurrentView, Panel.LevelInfoIsShowing));

        Click("Quest Corner/Quests");
        Assert.Equal((1, showQuests, true), (calls, Player.CanClick("Slot 0/Mission"), Map.AllowClicking));
        Assert.Null(Panel.GetComponentInChildren<ArrowAlert>());
    }
}
