/*
 * Plays the story tasks aboard the ship: a character asks, the task is fulfilled, and a click on
 * its icon in the strip brings a speech and then the prize. The first test walks all story tasks
 * through that path, with PlayOnUntil to reach each one and Fulfil to finish it. The others mostly
 * begin with BoardWithShopping and disturb one step, by double clicks, a refresh, a kill or a
 * camera move. What they guard is that a speech comes once and that a prize is paid once or stays
 * available.
 */
namespace Tests;

public sealed class StoryTaskTests : TaskTest
{
    /// <summary>
    /// Looked up at each use, because tests board again and the figure must belong to the present
    /// hub.
    /// </summary>
    private static ShipCharacter AI => Hub.GetCharacter(ShipHubController.ShipCharacters.AI)!;

    [Fact]
    public void EveryTaskIsWalkedInOrderWithItsAskerOnBoard()
    {
        Board();
        // Ten frames a second keep the number of steps down in a walk through all the tasks.
        Player.FramesPerSecond = 10f;
        foreach (Quest task in QuestDataManager.Instance.AllQuests.Where(quest => quest.Category == Quest.eCategory.StoryTask))
        {
            // Ends without an error even if the task never becomes available; the checks that
            // follow have to catch that.
            PlayOnUntil(() => task.QuestIsAvailable);
            ShipCharacter asker = Hub.GetCharacter(task.StoryData!.Character)!;
            Enter(Hub.GetShipRoomForCharacter(asker.ID)!.ID.ID);
            // A locked room or a hidden figure would leave the player no one to click, and the
            // task could not be begun.
            Assert.True(asker.CurrentRoom!.Unlocked && asker.SceneObject.ActiveInHierarchy, $"Nobody asks for {task}.");

            Player.Click(asker);
            string asked = Listen();
            // A brace left in the speech would be a placeholder that was not filled.
            Assert.DoesNotContain("{", asked);
            // Only a task with more than one step has to name its number.
            Assert.True(task.GetTotalSubTaskCount == 1 || asked.Contains($"{task.GetTotalSubTaskCount}"), $"{task} does not say how many.");
            Settle();
            Assert.Equal(TaskShortcutIcon.eState.InProgress, IconOf(task.ID).State);
            Fulfil(task);

            // The same icon that showed the task in progress now leads to the closing speech and
            // the prize.
            Player.Click(IconOf(task.ID));
            Listen();
            TakePrize();
            Settle();
            Assert.True(task.RewardCollected, $"{task} is not collected.");
            Assert.DoesNotContain(task.ID, Tasks);
        }
    }

    [Fact]
    public void WhatIsPaidInTheShopCountsForTheTaskThatAsksForIt()
    {
        Quest task = BoardWithShopping();
        Wallet.CurrencyCoins = 1000;
        Player.Click("To Shop");
        Player.WaitFor<ShopMain>();
        Player.Click("Featured/Boosts");
        TakePrize();
        // Proves that something was bought and not everything spent, so the price itself may
        // change without breaking the test.
        Assert.InRange(Wallet.CurrencyCoins, 1, 999);
        Assert.Equal(1000 - Wallet.CurrencyCoins, task.GetCompleteSubTaskCount);
    }

    [Theory]
    [InlineData(0.05f)]
    [InlineData(0.3f)]
    public void DoubleClicksTellATaskOnceAndPayItOnce(float gap)
    {
        Quest task = BoardWithShopping();
        int gems = Wallet.CurrencyGems;
        Twice(AI);
        // Reported straight to the manager, so the task is done without a visit to the shop.
        QuestManager.Instance.OnSpendCurrency(QuestSpendXCurrency.eCurrency.Coin, 300);
        Settle();
        Twice(IconOf(task.ID));
        TakePrize();
        Settle();
        // Five gems are one payment; a second one would show as ten.
        Assert.Equal((gems + 5, true), (Wallet.CurrencyGems, task.RewardCollected));

        void Twice(Component target)
        {
            Player.DoubleClicksAfter = gap;
            Player.Click(target);
            // Set back before the speech is clicked through, so that only the click under test is
            // doubled.
            Player.DoubleClicksAfter = null;
            Player.WaitFor<NarrativePopup>();
            // The ship's own panel and one popup make two; a second popup would make three.
            Assert.Equal(2, UIManager.Instance.StackSize);
            Listen();
        }
    }

    [Fact]
    public void ARefreshOfTheStripDoesNotLetATaskBeCollectedTwice()
    {
        BoardWithShopping(done: true);
        // The pixel is taken before the refresh, so the clicks go on at the same spot whatever
        // happens to the icon there.
        Vector2 icon = Sight.AimAt(IconOf("Shopping").SceneObject).Pixel;
        Hub.ForceRefreshQuests();
        // Clicks on every frame until a popup is stacked, for at most 180 frames, so that no
        // moment of the refresh goes untried.
        for (int frame = 0; frame < 180 && UIManager.Instance.StackSize == 1; frame++)
        {
            InputFeed.PointerDown(Input.MousePointer, icon);
            InputFeed.PointerUp(Input.MousePointer, icon);
            Step();
        }

        Player.WaitFor<NarrativePopup>();
        Assert.Equal(2, UIManager.Instance.StackSize);
    }

    [Fact]
    public void AKillFindsPrizeAndMarkTogetherOrNeither()
    {
        BoardWithShopping(done: true);
        int gems = Wallet.CurrencyGems;
        HashSet<(int, bool)> found = [];
        // Each pass gets the stored data as it was at one frame of the collection, and the game is
        // started again from it.
        foreach (MemoryDataFolder data in Player.DataAtEveryFrame(() =>
        {
            Player.Click(IconOf("Shopping"));
            Listen();
            TakePrize();
        }))
        {
            Player.Kill(data);
            BootToShip();
            found.Add((Wallet.CurrencyGems - gems, StoryTask("Shopping").RewardCollected));
        }

        // Both outcomes must occur and no other. (5, false) would let the prize be collected
        // again, and (0, true) would lose it.
        Assert.Equal([(0, false), (5, true)], found);
    }

    [Fact]
    public void TheSpeechComesOnceAlthoughItsCameraMoveWasReplaced()
    {
        Quest task = BoardWithShopping();
        Enter("Canteen");
        Assert.True(QuestManager.Instance.TryLaunchQuestForCharacter(AI.ID));
        Player.Wait(0.2f);
        // Sends the camera to another room while its move to the speaker is still under way; the
        // speech must come all the same.
        Hub.PopToRoom(Room("Costume"));
        Listen();
        Settle();
        Assert.Equal((true, Room("Shop")), (task.IntroShown, Hub.SelectedRoom));
        // The intro has been shown, so the same character has nothing more to launch.
        Assert.False(QuestManager.Instance.TryLaunchQuestForCharacter(AI.ID));
    }

    [Fact]
    public void TheSpeechComesOnceAlthoughItsCameraMoveWasRefused()
    {
        BoardWithShopping();
        Enter("Canteen");
        int ends = 0;
        // With the camera object switched off, the move cannot start, and the speech must not wait
        // for it to end.
        Hub.ShipCamera.SceneObject.SetActive(false);
        new StoryQuestCharacterDialogue(AI.ID, "Hello.").DoAction(() => ends++, []);
        Hub.ShipCamera.SceneObject.SetActive(true);
        Assert.False(Hub.TouchControls.IsInTransition);
        Assert.Equal("Hello.", Listen());
        Settle();
        // The callback must run once: without it the flow would hang, and twice would carry it on
        // twice.
        Assert.Equal(1, ends);
    }

    [Fact]
    public void BeforeItsFirstLoadTheManagerAnswersEmptyAndCountsNothing()
    {
        Quest task = BoardWithShopping();
        Sector sector = LevelManager.Instance[0][0][0];
        QuestManager.Instance.SceneObject.Destroy();
        // Lets a frame pass so that the old manager is gone before the new copy is made.
        Step();
        QuestManager fresh = Content.Load<QuestManager>("quests/manager")!.Copy(null);
        fresh.OnSpendCurrency(QuestSpendXCurrency.eCurrency.Coin, 7);
        fresh.OnPlanetUnlocked(0, 1);
        fresh.OnReplicatorOpened(ReplicatorRoom.eReplicatorColour.Silver);
        fresh.OnBoostActivated(BoostManager.Instance.GetBoost(BoostIDTable.BoostID("Magnet"))!);
        fresh.OnLevelComplete();
        // Before OnLoadComplete the queries must answer with empty lists instead of failing.
        Assert.Empty(fresh.GetAllActiveQuests().Concat(fresh.GetCurrentQuestsForSector(sector)).Concat(fresh.GetAllQuestsForLevel(sector[0])));
        Assert.Equal(0, task.GetCompleteSubTaskCount);

        fresh.OnLoadComplete();
        fresh.OnSpendCurrency(QuestSpendXCurrency.eCurrency.Coin, 7);
        // Seven and not fourteen: the coins reported before the load were not kept.
        Assert.Equal(7, task.GetCompleteSubTaskCount);
    }

    [Fact]
    public void ATaskThatIsNotDonePaysNothingAndLeavesTheStripInSight()
    {
        Quest task = BoardWithShopping();
        // Called directly, since the task is not done and the test is about the refusal itself.
        new Quest_TaskShortcutData(task, null).OnCollect();

        Assert.Equal((true, false), (Strip.AreIconsVisible, task.RewardCollected));
        ExpectError("Can't collect");
    }

    [Fact]
    public void ARewardThatIsRefusedLeavesTheTaskAndTheStripInSight()
    {
        // Changed before boarding, so that the tasks are loaded with a reward that ends in the no
        // funds popup instead of five gems.
        Files.Write("data/quests/story.json", Files.Read("data/quests/story.json")!.Replace("\"Gems5\"", "\"BuyShield\""));
        Quest task = BoardWithShopping(done: true);
        Player.Click(IconOf(task.ID));
        Listen();
        Player.WaitFor<NoFundsPopup>();
        Player.Press(Key.Escape);
        Settle();
        // The refused task is still on offer, so the player can try again later.
        Assert.Equal((false, TaskShortcutIcon.eState.RewardAvailable), (task.RewardCollected, IconOf(task.ID).State));
    }

    [Fact]
    public void AMachineThatIsClickedDuringACollectionBeginsNothing()
    {
        Quest task = BoardWithShopping(done: true);
        Enter("Costume");
        Player.Click(IconOf(task.ID));
        // Clicked while the collection has begun but its speech is not yet heard; the wardrobe
        // must stay shut even after everything has ended.
        Player.Click("Plinth");
        Listen();
        TakePrize();
        WaitUntilFree();
        Assert.Equal((true, false), (task.RewardCollected, Hub.GetShipRoom<CostumeRoom>()!.WardrobeIsOpen));
    }

    [Fact]
    public void LeavingForTheMapDuringACollectionKeepsThePrizeForLater()
    {
        BoardWithShopping(done: true);
        Player.Click(IconOf("Shopping"));
        // Takes the speech away in the middle, so the collection never reaches its prize.
        UIManager.Instance.ClearStack();
        PlanetMenuController.Open(attemptSectorUnlock: false, PlanetMenuController.View.Sector);
        // The way back is taken only once the map accepts input.
        Player.WaitUntil(() => PlanetMenuController.Instance.AcceptsInput);
        PlanetMenuController.Instance.BackToShip();
        Settle();
        Assert.Equal(TaskShortcutIcon.eState.RewardAvailable, IconOf("Shopping").State);
    }

    private static void SetBeans(bool found)
    {
        foreach (LevelField level in LevelManager.Instance.Levels)
        {
            // Sets one bit per bean: three beans give (1 << 3) - 1 = 7, and a level without beans
            // gives 0. The long 1L leaves room for more than 31 bits.
            level.PersistentData.SetZimbleBeanData(found ? (1L << level.ZimbleBeansInLevel) - 1 : 0);
        }
    }

    /// <summary>Marks one level after the other, without its beans, and boards again with the rooms that this has earned.</summary>
    private void PlayOnUntil(Func<bool> enough)
    {
        // Marks 1, 2, 3 and so on levels and stops as soon as the condition holds, or after the
        // last level. If it holds at once, no level is marked.
        for (int levels = 1; !enough() && levels <= LevelManager.Instance.Levels.Count(); levels++)
        {
            MarkPlayed(levels);
        }

        // Beans are cleared so that a task that counts them still has something to do.
        SetBeans(found: false);
        OpenEarnedRooms();
        Hub.RedoLevelCheckFlow();
        WaitUntilFree();
        // Quits only when the ship is free, then boots again, so the game goes on from what was
        // saved.
        Player.Quit();
        BootToShip();
        Settle();
    }

    private void Fulfil(Quest task)
    {
        // These kinds take progress from the galaxy itself, so the level, planet or beans must
        // change too; the quest progress added below is not enough for them.
        switch (task)
        {
            case QuestCompleteSpecificLevel finish:
                PlayOnUntil(() => finish.Target!.PersistentData.LevelPlayed);
                finish.Target!.PersistentData.LevelComplete = true;
                break;
            case QuestScanPlanet scan:
                LevelManager.Instance[0][scan.Planet].PersistentData.PlanetUnlocked = true;
                break;
            case QuestCollectCurrencyB:
                SetBeans(found: true);
                break;
        }

        QuestSaveFile.Instance.AddToQuestProgress(task, task.GetTotalSubTaskCount);
        Settle();
    }
}
