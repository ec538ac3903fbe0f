/*
 * Checks an outfit's progress: XP, level-ups, the looks they unlock and the choice among them. The
 * constructor puts in a small rarity table with four levels and boots the game, so the numbers
 * expected in the tests follow from that table. All tests share MossCap as the outfit.
 */
namespace Tests;

public sealed class OutfitLevelTests : OutfitTest
{
    private readonly CharacterManager.CharacterData m_Outfit;

    public OutfitLevelTests()
    {
        // Each m_XPRequired is the total XP at which that level is completed, so level 2 starts at
        // 100, level 3 at 250 and level 4 at 450. It must be added before the boot.
        AddFile("hero/outfits/rarities/Common.asset", """
            { "$type": "OutfitRarityData", "m_DuplicateXPPercentage": 25, "m_Levels": [
              { "m_ScoreValue": 1, "m_XPRequired": 100 }, { "m_ScoreValue": 2, "m_XPRequired": 250 },
              { "m_ScoreValue": 3, "m_XPRequired": 450, "m_UpgradeCostume": true }, { "m_ScoreValue": 4, "m_XPRequired": 600, "m_UpgradeCostume": true }] }
            """);
        Player.Boot();
        m_Outfit = Outfit("MossCap");
    }

    [Fact]
    public void XPIsKeptThroughLevelUpsWhichUnlockLooksAndEndAtTheTop()
    {
        List<string> calls = [];
        // The second callback is heard only for levels that bring a new look, here 3 and 4.
        void LevelUp() => m_Outfit.LevelUpOutfit(() => calls.Add($"level {m_Outfit.Level}"), () => calls.Add(m_Outfit.CurrentCostume));

        m_Outfit.RewardXP(99);
        Assert.Equal(-1, Outfits.ReadyToUpgradeCharacterIndex);
        m_Outfit.RewardXP(76);
        m_Outfit.IncrementRunsSinceLevelUp();
        // XP is now 99 + 76 = 175. Progress stops at 1, while Completion goes on to 175 / 100 =
        // 1.75.
        Assert.Equal((1, 1f, 1.75f), (Outfits.ReadyToUpgradeCharacterIndex, m_Outfit.CurrentLevelProgress, m_Outfit.GetLevelData().Completion));

        LevelUp();
        // The 75 XP beyond level 1 count towards level 2: (175 - 100) / (250 - 100) = 0.5.
        Assert.Equal((0.5f, 2, 0), (m_Outfit.CurrentLevelProgress, m_Outfit.CurrentScoreBoost, m_Outfit.UserData.RunsSinceLevelUp));
        Assert.Matches("OutfitXPLevel.+2.+MossCap.+RunsToLevelUp.+1", $"{LocalAnalytics.Events.Single(entry => entry.Name == "OutfitLevelUp")}");
        m_Outfit.RewardDuplicateOutfit();
        // A duplicate is worth 25 percent of the level's span of 150, which is 37.5 and is rounded
        // to 38.
        Assert.Equal(175 + 38, m_Outfit.XP);

        // The largest int on top of 213 must not overflow. The XP ends at 450, where the top level
        // starts, and the last LevelUp calls nothing.
        m_Outfit.RewardXP(int.MaxValue);
        LevelUp();
        LevelUp();
        LevelUp();
        Assert.Equal(["level 2", "level 3", "MossCap2", "level 4", "MossCap3"], calls);
        Assert.Equal((450, true, false), (m_Outfit.XP, m_Outfit.ReachedMaxLevel, m_Outfit.ReadyToLevelUp));
        Assert.Equal([1, 2, 3, 4], new[] { 0, 100, 449, 600 }.Select(m_Outfit.RarityData.GetLevelFromXP));
        // A level beyond the table needs 0 XP and does not throw.
        Assert.Equal(0, m_Outfit.GetXPRequired(5));
    }

    [Fact]
    public void AGiftOfLevelsSetsTheXPAndUnlocksLooksWithoutPickingThem()
    {
        m_Outfit.RewardXP(400);
        m_Outfit.RewardLevelUp(3);
        // A gift below the present level changes nothing. The gift of level 3 before it set the XP
        // to that level's start, from 400 down to 250.
        m_Outfit.RewardLevelUp(2);

        Assert.Equal((true, 3, 250, "MossCap2", "MossCap"), (m_Outfit.Unlocked, m_Outfit.Level, m_Outfit.XP, m_Outfit.CurrentMaxCostume, m_Outfit.CurrentCostume));
        Assert.True(Outfits.AnyNewCostumes);
    }

    [Fact]
    public void ThePickGoesRoundTheUnlockedLooksAndBringsTheirTags()
    {
        List<string> picks = [];
        void Note() => picks.Add($"{m_Outfit.CurrentCostume} {m_Outfit.HasTag(CharacterManager.eTags.Blue)}");

        // With a single look unlocked there is nothing to go round, so these two calls never reach
        // Note.
        m_Outfit.IncreaseCurrentCostume(Note);
        m_Outfit.DecreaseCurrentCostume(Note);
        m_Outfit.SetCostumeLevelToMax();
        m_Outfit.DecreaseCurrentCostume(Note);
        m_Outfit.IncreaseCurrentCostume(Note);
        m_Outfit.IncreaseCurrentCostume(Note);
        // Starting at the first look, one step back wraps to the third, and the next steps forward
        // give the first and the second. Only MossCap2 carries the Blue tag.
        Assert.Equal(["MossCap3 False", "MossCap False", "MossCap2 True"], picks);

        m_Outfit.UserData.CurrentCostume = 5;
        // A stored index of 5 is brought back to 2, the last of the three looks, in the user data
        // too.
        Assert.Equal(("MossCap3", 2), (m_Outfit.CurrentCostume, m_Outfit.UserData.CurrentCostume));
    }
}
