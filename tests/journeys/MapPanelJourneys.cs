/*
 * Checks the panels that lie over the galaxy map: level card, mission list, skill upgrades and
 * speech. The tests set up played levels and met missions first, then click through the panels in
 * the order a player meets them. Two of them look at space: the longest texts are put into the
 * panels, and the open list must leave the level tokens free. AssertUncovered does that last check
 * for one token.
 */
using System.Text.RegularExpressions;
using View = Zimbler.Hub.PlanetMenuController.View;

namespace Tests;

public sealed class MapPanelJourneys : MapPanelTest
{
    [Journey]
    public void Collecting()
    {
        BootToQuests(met: 1);
        Click(Site.GetLevel(1)!);
        Picture("card");
        Assert.All(Galaxy[0][0][0], level => AssertUncovered(Site.GetLevel(level.Index)!));

        if (Screen.Height > Screen.Width)
        {
            // A narrow window shows one of the two.
            Click("Quest Corner/Quests");
            Assert.False(Player.CanClick("Play Level"));
            Picture("list");
        }

        Player.Click("Slot 0/Collect");
        Player.Wait(0.35f);
        Picture("draining");
        // Caught midway: the bar has dropped to 0.4 or less but is not yet down to 0.1.
        Assert.InRange(Sight.Named("Sector Bar").Single().GetComponent<Slider>()!.Value, 0.1f, 0.4f);
        Player.Wait(0.6f);
        Picture("moving up");
        TakePrize();
        Settle();
        Assert.Equal((true, true), (Missions[0].RewardCollected, Wallet.CurrencyCoins > 0));

        // Takes away 11 gems so that the skip can't be paid, and gives the same 11 back before the
        // second try.
        Wallet.CurrencyGems -= 11;
        Player.Click("Slot 1/Mission");
        Player.Wait(0.5f);
        Picture("skip that is too dear");
        Press(Key.Escape);
        Wallet.CurrencyGems += 11;
        Player.Click("Slot 1/Mission");
        Player.Wait(0.5f);
        Picture("skip");
        Player.Click("Confirmation/OK");
        TakePrize();
        Settle();
        Picture("closed");
        // Collecting slot 0 moved the list up, so slot 1 then held Missions[2]. The skip must
        // therefore reward Missions[2] and leave Missions[1], now in slot 0, open.
        Assert.Equal((false, true, true), (Missions[1].RewardCollected, Missions[2].RewardCollected, Map.AllowSwiping));

        Click("Quest Corner/Guide");
        Picture("bonus");
        Press(Key.Escape);
        Assert.Equal(View.Sector, Map.CurrentView);
        Press(Key.Right);
        Picture("locked sector");
    }

    [Journey]
    public void Corners()
    {
        Player.FramesPerSecond = 20f;
        BootWithPlayed(3);
        Wallet.CurrencyCoins = 5000;
        Meet(QuestManager.Instance.GetAllQuestsForLevel(Galaxy[0][0][0][1]).Take(1).Concat(Missions.Take(1)));
        OpenMap(View.Sector);
        Click(Site.GetLevel(1)!);
        Picture("played level");
        Player.Click("Upgrade Skill");
        Player.Wait(0.5f);
        Picture("upgrade");
        Player.Click("Buy Upgrade");
        Player.Wait(0.4f);
        Picture("upgraded");
        Player.Wait(1f);
        Click("Next Skill");
        Press(Key.Escape);
        Map.ShowXPReward(10, 30, 1, null);
        // The callback gives swiping back once the quest icon is clicked, so that click has to
        // come before the map is turned.
        Map.WaitForQuestIconClick(showQuestsOnPress: false, () => Map.AllowSwiping = true);
        Player.Wait(1f);
        Picture("experience and arrow");
        Click("Quest Corner/Quests");
        Click("Next Skill");
        Click("HUD/Back");
        Press(Key.Right);
        Picture("locked planet");
        Assert.Equal("???", Player.Read("Completion/Label"));

        bool heard = false;
        UIManager.Instance.Push<NarrativePlanetViewPopup>()!.InitialSetup(
            Texts.Of("Story_Replicator_2"), ShipHubController.Instance.GetCharacter(ShipHubController.ShipCharacters.AI),
            eVoiceEmotion.Neutral, NarrativePlanetViewPopup.Position.Left, () => heard = true);
        Player.Wait(0.4f);
        // The first OK leaves the speech up for its picture and the second dismisses it. The
        // callback must not run within that click but a little later.
        Player.Click("OK");
        Player.Wait(0.2f);
        Picture("speech");
        Player.Click("OK");
        Assert.False(heard);
        Player.WaitUntil(() => heard);
    }

    [Journey]
    public void TheLongestMissionsFit()
    {
        Player.FramesPerSecond = 10f;
        BootWithPlayed(38);
        OpenMap(View.Sector, planet: 2, sector: 3);
        Click("Quest Corner/Quests");
        LevelSelectQuestsUI list = Panel.GetComponent<LevelSelectQuestsUI>()!;
        Quest[] longest = [.. Galaxy[0].SelectMany(planet => planet).SelectMany(QuestManager.Instance.GetAllQuestsForSector).OrderByDescending(LettersOf).Take(6)];
        // Of the six longest missions, the last three are met. The loop below takes them in
        // threes, so its first picture shows open missions and its second shows done ones.
        Meet(longest[3..]);

        Quest star = Galaxy.Levels.SelectMany(QuestManager.Instance.GetAllQuestsForLevel).MaxBy(LettersOf)!;
        LevelField level = Galaxy.Levels.First(level => QuestManager.Instance.GetAllQuestsForLevel(level).Contains(star));
        // Meets the missions that come before the longest one on its level, so that the card has
        // that one to show.
        Meet(QuestManager.Instance.GetAllQuestsForLevel(level).TakeWhile(mission => mission != star));
        foreach (Quest[] three in longest.Chunk(3))
        {
            foreach ((int slot, Quest mission) in three.Index())
            {
                // Puts the missions into the slots directly, whichever sector they belong to,
                // because the longest ones need not share a sector.
                list.GetQuestListItem(slot).Initialize(mission, list, slot, bonus: true);
            }

            Player.Wait(0.4f);
            Picture(three[0].IsComplete ? "done" : "open");
        }

        Panel.ShowLevelDetails(level);
        Player.Wait(0.4f);
        Picture("longest task");
        Panel.ShowLevelDetails(Galaxy.Levels.MaxBy(level => level.Meta!.LocalisedName.Length)!);
        Player.Wait(0.4f);
        Picture("longest name");

        // Counts each tag as one letter, since its markup isn't shown: "Bring 3 <sprite
        // name=bean>" counts as 9.
        static int LettersOf(Quest mission) => Regex.Replace(mission.TranslatedDescriptionWithTagsAndRestrictions(), "<.*?>", "_").Length;
    }

    [Journey(EnglishOnly = true)]
    public void TheOpenListLeavesEveryTokenFree()
    {
        Player.FramesPerSecond = 10f;
        BootWithPlayed(38);
        // Each sector sets out its tokens in its own place, so the open list is checked against
        // all of them and closed again before the next.
        foreach (Sector sector in Galaxy[0].SelectMany(planet => planet))
        {
            OpenMap(View.Sector, sector.Planet.Index, sector.Index);
            Click("Quest Corner/Quests");
            SectorInstance site = Map.GetCurrentPlanetInstance(sector.Planet.Index)!.GetSector(sector.Index)!;
            Assert.All(sector, level => AssertUncovered(site.GetLevel(level.Index)!));
            Click("Quest List/Close");
        }

        Picture("closed");
    }

    /// <summary>
    /// Tests four points on the token's rim, 0.7 from its centre, instead of the centre alone, so
    /// that a token covered only at one side fails too. A point passes if no graphic lies there, or
    /// if the graphic is not part of the navigation HUD.
    /// </summary>
    private static void AssertUncovered(LevelInstance token)
    {
        const float Radius = 0.7f;
        foreach (Vector3 side in (Vector3[])[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY])
        {
            Vector2 rim = Map.PlanetMenuCamera.WorldToScreen(token.Transform.Position + side * Radius).AsVector2();
            Assert.Null(Canvas.GraphicAt(rim)?.GetComponentInParent<NavigationHUD>());
        }
    }
}
