/*
 * Runs graphs of a few steps against a real ship and checks what each kind of step or value does.
 * Board opens the ship on a chosen save, with an optional action to prepare it, and RunGraph
 * starts the steps. Note steps add to Notes, separated by spaces: a value's text, or "-" for a
 * Note without one. Notes therefore tells both the results and how far the graph has come, while
 * the tests play the person who clicks, presses Escape or waits.
 */
namespace Tests;

/// <summary>Small graphs against the real ship, store and calendar.</summary>
public sealed class UnitTests : GraphTest
{
    [Fact]
    public void ValuesTellWhatTheSaveHolds()
    {
        // Five played levels fill sector 0 and reach one level into sector 1. So level 0 there is
        // complete and level 1 is not, and the sector itself still counts as locked, since marking
        // levels does not unlock it.
        Board(Save.New, () => MarkPlayed(5));
        (string Value, string Answer)[] table =
        [
            (""" "CheckLevelComplete": 0, "Sector": 1, "Level": 0 """, "True"),
            (""" "CheckLevelComplete": 0, "Sector": 1, "Level": 1 """, "False"),
            (""" "CheckSectorComplete": 0 """, "True"),
            (""" "CheckSectorComplete": 0, "Sector": 1 """, "False"),
            (""" "CheckSectorUnlocked": 1 """, "False"),
            (""" "LastLevelCompleted": 0 """, "False"),
            (""" "GetLastLevelPlayed": null, "$out": "Last Sector" """, "1"),
            (""" "RoomLevel": "Replicator" """, "0"),
            (""" "RoomLevel": null """, "-1"),
            (""" "RoomUnlocked": "Cinema" """, "False"),
            (""" "TimeSpan": 1, "Minutes": 90 """, "1.01:30:00"),
            (""" "GetLocalisation": "Popup_Yes" """, "Yes"),
            (""" "ZoomDistance": "CinematicOpenShotDistance" """, "70"),
            (""" "DistanceToSee": 150 """, "279.9038"),
            (""" "WhichOutfitEquipped": null """, "Zimbler"),
            (""" "CheckOutfitLevel": "Zimbler", "Level": 2 """, "False"),
            (""" "PlayersLives": null """, "5"),
            (""" "EventCurrentRewardTier": "None" """, "-1"),
            (""" "QuestCompleted": "FirstBeans" """, "False"),
            (""" "CheckBundleID": "StarterBundle", "Bundle": { "GetShopBundle": "StarterBundle" } """, "True"),
            (""" "HasBundleEverBeenPurchased": { "GetShopBundle": "StarterBundle" } """, "False"),
            (""" "CheckSectorTasksComplete": 0 """, "False"),
            (""" "CheckReachedShip": null """, "True"),
            (""" "RoomUpgradeBeans": "Replicator" """, $"{Room("Replicator").GetLevelData(0)!.UpgradeCost.Cost}"),
            (""" "RoomUpgradeBeans": "Cockpit" """, "0"),
            (""" "OutfitReadyToUpgrade": null """, "False"),
            (""" "EventComplete": "A01" """, "False"),
            (""" "EventShouldBeComplete": "A01" """, "False"),
            (""" "Equal": { "DateTime": 2026, "Month": 2, "Day": 3 }, "B": { "DateTime_Now": null } """, "False"),
            (""" "And": { "LoadingComplete": null }, "B": { "NotificationsAccepted": null } """, "True"),
            (""" "ShipLevel": null """, "1"),
        ];
        // Each row becomes a Note of its own in one long graph, so the answers come in the order
        // of the table. For example, a TimeSpan of 1 with 90 Minutes is noted as 1.01:30:00, a day
        // and an hour and a half.
        RunGraph(string.Join(',', table.Select(row => $$"""{ "Note": { {{row.Value}} } }""")));
        // Notes is split at spaces, so no answer in the table may contain one.
        Assert.Equal(table.Select(row => row.Answer), Notes.Split(' '));
    }

    /// <summary>
    /// Each row gives steps and the notes they must leave. In "at once", the Fork's branch notes
    /// "at" before the main line notes "once", so none of the steps in the branch has held it up. A
    /// step that waited would let "once" come first. Where a Stop sits in a branch, reaching it
    /// would cut off the rest: "- -" needs a room ready to unlock but no upgrade that can be paid.
    /// In "token False True" the opposite is wanted, as the branch waits for a press that
    /// LevelAutoSelect then supplies.
    /// </summary>
    [Theory]
    [InlineData(""" { "RewardReplicatorToken": "Gold" }, { "Note": { "PlayersReplicatorTokens": "Gold" } } """, "1")]
    [InlineData(""" { "UnlockBoost": "Magnet" }, { "PurchaseStoreItem": "Magnet3" }, { "Note": { "PlayersBoosts": "Magnet" } } """, "3")]
    [InlineData(""" { "UnlockCharacter": "Deputy" }, { "SetCharacter": "Deputy", "Save After Change": true }, { "Note": { "WhichOutfitEquipped": null } } """, "Deputy")]
    [InlineData(""" { "RoomReadyToUnlock": null, "True": ["Note"] }, { "RoomAffordUpgrade": null, "True": ["Stop"] }, "RoomUnlock", "UpgradeRoom", "Note" """, "- -")]
    [InlineData(""" { "RoomUnlock": "Costume" }, { "Note": { "RoomUnlocked": "Costume" } } """, "True")]
    [InlineData(""" { "UpgradeRoom": "Replicator" }, { "Note": { "RoomLevel": "Replicator" } } """, "1")]
    [InlineData(""" { "FocusOnRoom": "Transporter" }, { "PlaceShipCharacter": "Transporter" }, { "SetShipCharacterState": "Happy" }, "Note" """, "-")]
    [InlineData(""" "ShowNarrativeNavigationScreen", "PlayScanningSequence", "WaitForShipView", "Note" """, "-")]
    [InlineData(""" { "ShowNarrativePopup": "Hello", "ShipCharacter": "AI" }, { "ShowTextAlertPopup": "Mind" }, "ShowRateMePopup", "Note" """, "-")]
    [InlineData(""" { "Fork": [{ "IntroduceTask": "103" }, { "CollectTask": "101" }, "ClosePanel", { "Note": "at" }] }, { "Note": "once" } """, "at once")]
    [InlineData(""" { "IntroduceTask": "FirstBeans" }, { "CollectTask": "FirstBeans" }, { "Note": { "PlayersReplicatorTokens": "Silver" } } """, "1")]
    [InlineData(""" "ShowComingSoonPopup", { "Fork": ["ShowComingSoonPopup", { "Note": "at" }] }, { "Note": "once" } """, "at once")]
    [InlineData(""" { "ShowMoreLivesPopup": null, "Quit": [{ "Note": "quit" }, "Stop"] }, "Note" """, "quit")]
    [InlineData("""
        { "ActivateBundle": { "TimeSpan": 1 }, "Bundle": { "GetShopBundle": "StarterBundle" } },
        { "ShowShopBundlePopup": { "GetShopBundle": "StarterBundle" }, "Quit": [{ "Note": "no" }] }
        """, "no")]
    [InlineData(""" { "IsStorePlayerType": null, "Grind": [{ "Note": "grind" }] }, { "IsQuestCollected": "FirstBeans", "False": [{ "Note": "open" }] } """, "grind open")]
    [InlineData("""
        { "GiveAllTierPoints": "A01" }, { "ShowEventRewardsPopup": "A01" }, { "GiveTierReward": "A01" }, { "GiveTierReward": "A01" },
        { "Note": { "EventCurrentRewardTier": "A01" } }, { "StartEvent": "None" }, "Note"
        """, "1 -")]
    [InlineData("""
        { "FocusOnSector": 0, "Sector": 1, "View": "Sector" }, { "Fork": ["WaitForCounterPress", { "Note": "token" }] }, { "LevelAutoSelect": 0, "Sector": 1 },
        { "Note": { "CheckPlayerOnShip": null } }, "FocusOnShip", { "Note": { "CheckPlayerOnShip": null } }
        """, "token False True")]
    [InlineData("""
        { "FocusOnSector": 0, "View": "Galaxy" }, { "TransitionToPlanet": 0, "Planet": 1 }, { "ForceNavHUDNoInfo": true }, { "Note": { "SectorReadyToUnlock": null } },
        { "CheckPlanetComplete": 0, "False": [{ "Note": "unfinished" }] }
        """, "False unfinished")]
    [InlineData("""
        { "Note": { "Equal": { "PlayersBeans": "data/beans/Spotted" }, "B": { "BeansOwned": "data/beans/Spotted" } } }, { "UpgradeRoom": "Replicator" },
        { "Note": { "Equal": { "PlayersBeans": "data/beans/Spotted" }, "B": { "BeansOwned": "data/beans/Spotted" } } }
        """, "True False")]
    [InlineData("""
        { "ReciveSagaStar": 2, "Room": "Cockpit" }, { "Note": { "CheckSectorTasksComplete": 0 } }, { "Wait": 2 }, { "Note": { "CheckSectorTasksComplete": 0 } }
        """, "False True")]
    [InlineData(""" { "CompleteEvent": "B01" }, "SuspendAllEvents", { "Note": { "EventComplete": "B01" } } """, "True")]
    [InlineData("""
        { "ActivateBundle": { "TimeSpan": 0, "Minutes": 30 }, "Bundle": { "GetShopBundle": "StarterBundle" } }, { "WaitForBundle": { "GetShopBundle": "StarterBundle" } },
        { "Note": { "CheckBundleID": "StarterBundle", "Bundle": { "GetActiveBundle": null } } }
        """, "False")]
    [InlineData(""" "DownloadStaticData", "FocusOnBeanRoom", "Note" """, "-")]
    [InlineData("""
        { "Fork": ["ShowTaskShortcut", "DestroyTaskShortcut", "ForceOutfitUpgrade", "WaitForCostumePopupInteraction", "ForceRoomOnline", { "Note": "at" }] }, { "Note": "once" }
        """, "at once")]
    public void StepsDoTheirWorkAndGoOnOnceThePlayerHasAnswered(string steps, string notes)
    {
        // The rooms that five levels have earned are opened as well, so the steps find a ship in
        // keeping with its progress.
        Board(Save.New, () =>
        {
            MarkPlayed(5);
            OpenEarnedRooms();
        });
        RunGraph(steps);
        // Gives the graph up to 60 turns of half a second, 30 seconds of game time, and ends as
        // soon as the notes match.
        for (int turn = 0; turn < 60 && Notes != notes; turn++)
        {
            // Escape is the answer to whatever panel has come up. With one of the two HUDs on top
            // there is nothing to answer, and it is not pressed.
            if (UIManager.Instance.TopPanel is not (ShipHUD or NavigationHUD))
            {
                Player.Press(Key.Escape);
            }

            Run(0.5f, dt: 0.1f);
        }

        Assert.Equal(notes, Notes);
    }

    [Fact]
    public void OnceTheMapIsShutNothingWaitsForItsMissionsAndAPlanetKeepsItsSector()
    {
        Board(Save.HalfPlayed);
        PlanetMenuController map = PlanetMenuController.Instance;
        // The graph's FocusOnSector names no Sector. The sector index set here must still be 1 at
        // the end, on planet 1.
        map.SetPlanetAndSector(0, 1);
        RunGraph(""" { "FocusOnSector": 1 }, "FocusOnShip", "WaitForQuestInfoPress", "Note" """);
        // Nobody clicks in this test, so the Note is reached only if WaitForQuestInfoPress goes on
        // by itself when the map is shut.
        Player.WaitUntil(() => Notes == "-");
        // AllowClicking shows that the abandoned wait has left no lock on the map.
        Assert.Equal((1, 1, true), (map.CurrentSector.Planet.Index, map.CurrentSector.Index, map.AllowClicking));
    }

    /// <summary>
    /// Both ways of asking for a spin name Gems5, yet the first spin pays an outfit that depends on
    /// the machine's colour.
    /// </summary>
    [Theory]
    [InlineData(""" { "SpinSilverReplicator": "Gems5" } """, "Silver", "MossCap")]
    [InlineData(""" { "SpinReplicator": "Gold", "ItemID": "Gems5" } """, "Gold", "DuneGoggles")]
    public void AMachinesFirstSpinPaysItsOwnPrizeWhateverTheGraphAsksFor(string spin, string colour, string outfit)
    {
        Board(Save.HalfPlayed);
        // With two dollar signs only doubled braces insert a value; the single ones remain part of
        // the JSON.
        RunGraph($$"""{ "RewardReplicatorToken": "{{colour}}" }, {{spin}}, { "Note": { "PlayersReplicatorSpins": "{{colour}}" } }""");
        Player.Click("Spin");
        Player.WaitFor<CostumeRewardPopup>();
        // The prize is on show but not yet accepted, and the spin step must hold the graph until
        // OK.
        Assert.Equal("", Notes);

        Player.Click("OK");
        Player.WaitUntil(() => Notes == "1");
        // No gems were paid beside the outfit, so Gems5 was replaced and not added to.
        Assert.Equal((true, 0), (CharacterManager.Instance.GetCharacter(outfit)!.Unlocked, Wallet.CurrencyGems));
    }

    [Fact]
    public void ASectorsRewardThatIsOnlyShownStaysDue()
    {
        Board();
        Wallet.AddStars(2);
        // Marks the levels of the first sector as complete without playing them. Together with the
        // two stars this makes its reward due.
        LevelManager.Instance[0][0][0].ToList().ForEach(level => level.PersistentData.LevelPlayed = level.PersistentData.LevelComplete = true);
        // The check runs after the popup has been closed, so "due" means that showing the reward
        // did not use it up.
        RunGraph(""" "ShowSectorRewardPopup", { "CheckIfSectorComplete": null, "True": [{ "Note": "due" }] } """);
        Player.Click("OK");
        Player.WaitUntil(() => Notes == "due");
        // Nor has the popup paid anything.
        Assert.Equal(0, Wallet.CurrencyCoins);
    }

    [Fact]
    public void AnArrowWaitsWhileWhatItPointsAtIsHidden()
    {
        Board(Save.HalfPlayed);
        Enter("Shop");
        SceneObject machine = Room("Shop").GetRoomObjectByID("ShopMachine")!.SceneObject;
        RunGraph(""" { "ShowArrowAlert": null, "Target": { "RoomObject": "Shop", "ObjectID": "ShopMachine" } } """);
        // Found once and kept, since the same arrow has to last through the time its target is
        // hidden.
        ArrowAlert arrow = SceneObject.FindFirst<ArrowAlert>()!;
        // Hidden and then shown again, to prove that the arrow finds its way back and does not
        // just give up.
        foreach (bool shown in (bool[])[true, false, true])
        {
            machine.SetActive(shown);
            Player.Wait(1f);
            // While the machine is hidden the arrow must have let go of it as its Target.
            Assert.Equal(shown, arrow.Target == machine);
        }
    }

    [Fact]
    public void AForcedObjectIsTheOnlyOneThatTakesClicksUntilItHasBeenUsed()
    {
        Board(Save.HalfPlayed);
        Enter("Shop");
        // The first step's arrows are kept under the name "arrows", by which the click's own steps
        // can destroy them. Those steps run at the click, whereas "done" has to wait for the
        // forced step to end.
        RunGraph("""
            { "ShowArrowAlert": [0, 0], "$id": "arrows" },
            { "ForceObjectInteraction": "Shop", "ObjectID": "ShopMachine", "InstantOnClick": [{ "DestroyObject": { "$from": "arrows" } }, { "Note": "clicked" }] },
            { "Note": "done" }
            """);
        Player.Click(Room("Shop").GetRoomObjectByID("ShopMachine")!);
        Player.WaitFor<ShopMain>();
        // The shop is open, so the click has done its usual work too. The arrows are gone, but the
        // graph has not gone on yet.
        Assert.Equal(("clicked", null), (Notes, SceneObject.FindFirst<ArrowAlert>()));

        // Only closing the shop completes the use of the machine and lets "done" follow.
        Player.Press(Key.Escape);
        Player.Wait(0.5f);
        Assert.Equal("clicked done", Notes);
    }
}
