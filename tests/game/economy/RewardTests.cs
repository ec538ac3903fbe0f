/*
 * Checks what rewards give, how they describe themselves and when two of them count as the same
 * thing. Items are either shipped ones, found by id, or built around a reward that the Reward
 * helper reads from a short piece of JSON. The tests that give something buy it through Buy and
 * then compare the wallet, tokens, boosts, lives or character record. The others read names or
 * compare rewards and need no booted game.
 */
namespace Tests;

public sealed class RewardTests : StoreTest
{
    [Fact]
    public void EveryShippedItemHasItsNamesAndEveryGiftArrives()
    {
        Player.Boot();
        var store = StoreDataManager.Instance;
        // Storefront items and dynamic bundles are kept apart by the manager, so both have to be
        // gathered to cover the whole shop.
        StoreItem[] items = [.. Enumerable.Range(0, store.NumberOfStorefronts).SelectMany(i => store.GetStorefront(i)!.Items), .. store.AllDynamicStoreItems];
        // The pattern asks for a name that starts with a letter, digit or underscore and doesn't
        // contain MISSING, so an empty name fails as well.
        Assert.All(items.SelectMany(item => item.Rewards), reward => Assert.Matches(@"^(?!.*MISSING)\w", reward.ItemScreenNameWithAmount));

        Array.ForEach(["Gems5", "Shield3", "PrismToken", "Lives3", "EndlessLives5"], id => Buy(Item(id)));

        Assert.Equal((5, 3, 1, 8, true), (Wallet.CurrencyGems, Boosts("Shield"), Tokens("Prism"), Lives.NumberOfLives, Lives.InfiniteLivesActive));
    }

    [Fact]
    public void AnOutfitIsUnlockedThenGivesExperienceAndIsWorthWinningUntilItsTopLevel()
    {
        Player.Boot();
        var record = GameProgress.Instance.GetCharacterUserData("MossCap");
        // Gives a level reward directly, without a purchase, so the level can be chosen freely.
        void Raise(int level) => Reward($"'CostumeLevelRewardItem', 'm_CharacterName': 'MossCap', 'm_Level': {level}").GiveReward(Item("MossCap"));

        Buy(Item("MossCap"));
        Assert.Equal((true, 0), (record.Unlocked, record.XP));
        Buy(Item("MossCap"));
        Assert.True(record.XP > 0);

        Raise(3);
        int xp = record.XP;
        // The outfit already has level 3, so the same reward now adds experience and leaves the
        // level alone. The item can still be bought until level 5.
        Raise(3);
        Assert.Equal((3, true, false), (record.OutfitLevel, record.XP > xp, Item("MossCap").NonConsumablePurchased));
        Raise(5);
        Assert.True(Item("MossCap").NonConsumablePurchased);

        Buy(Item("OutfitPolish"));
        int span = CharacterManager.Instance.CurrentCharacter!.GetLevelData().RelativeXPToNextLevel;
        // The polish gives a quarter of the span to the next level, rounded up: a span of 10 would
        // give 13 / 4 = 3 in whole numbers.
        Assert.Equal((span + 3) / 4, GameProgress.Instance.GetCharacterUserData("Zimbler").XP);
        // Zimbler is the current character here, so his top level is what makes the polish count
        // as purchased.
        GameProgress.Instance.GetCharacterUserData("Zimbler").OutfitLevel = 5;
        Assert.True(Item("OutfitPolish").NonConsumablePurchased);
    }

    /// <summary>
    /// A named bucket supplies the prize, here 90 coins. With an empty bucket name the backup
    /// reward of 300 coins is given instead.
    /// </summary>
    [Theory]
    [InlineData("Satellite", "Coins90", 90)]
    [InlineData("", "Coins300", 300)]
    public void AForcedSpinGivesItsPrizeOrTheBackupAndATokenToShowItWith(string bucket, string prize, int coins)
    {
        var spin = (ForcedReplicatorTokenRewardItem)Reward(
            $"'ForcedReplicatorTokenRewardItem', 'm_BackupReward': {{ 'm_Guid': 'Coins300' }}, 'm_ReplicatorData': {{ 'm_Type': 'Gold', 'm_ItemBucketToUse': '{bucket}' }}");
        // Chance has to be held before the purchase, because buying draws the prize.
        HoldChanceAt(0.01);

        Buy(Item([new FreeCostItem()], spin), save: false);

        Assert.Equal((prize, coins, 1), (spin.AwardedPrize!.ID, Wallet.CurrencyCoins, Tokens("Gold")));
        // A forced spin doesn't count as the same thing even when compared with itself.
        Assert.False(spin.IsSameItem(spin));
    }

    [Fact]
    public void AContinueTakesTheHeroBackIntoTheLevel()
    {
        Player.StartLevel("solarsystem01-world1-level0");
        // The 50 coins pay for the continue exactly, which leaves 0.
        Money = (50, 0);

        Buy(Item("Continue1"));

        Assert.Equal((0, true), (Wallet.CurrencyCoins, GameController.Instance.HasRestatedLevel));
    }

    [Fact]
    public void AGiftIsReportedAsAPurchaseButNotItsCoins()
    {
        Player.Boot();
        Buy(Item("Coins90"));
        // The success popup is part of the path under test: buying and showing together must
        // report one ItemPurchased and no Purchased_Currency.
        Item("Coins90").ShowSuccessPopup(null);

        Assert.Contains("Coins90", Assert.Single(Events("ItemPurchased")));
        Assert.Empty(Events("Purchased_Currency"));
    }

    /// <summary>
    /// An amount of 0 drops the number from both texts. Endless lives turn minutes into a readable
    /// time, 2880 / 60 / 24 = 2 days, while their format keeps a plain placeholder.
    /// </summary>
    [Theory]
    [InlineData("'CoinRewardItem', 'm_RewardAmount': 1", "Coin x1", "Coin x {0}")]
    [InlineData("'CoinRewardItem', 'm_RewardAmount': 0", "Coins", "Coins")]
    [InlineData("'BlueCoinRewardItem', 'm_RewardAmount': 2", "Blue coins x2", "Blue coins x {0}")]
    [InlineData("'InfiniteLivesRewardItem', 'm_Minutes': 2880", "Endless lives: 2 days", "Endless lives x {0}")]
    [InlineData("'ReplicatorTokenRewardItem', 'm_ReplicatorID': 'Gold', 'm_RewardAmount': 2", "Gold tokens x2", "Gold tokens x {0}")]
    [InlineData("'ReplicatorTokenRewardItem', 'm_ReplicatorID': 'Preview', 'm_RewardAmount': 1", "Trial token x1", "Trial token x {0}")]
    public void ARewardTellsItsAmount(string json, string text, string format) =>
        Assert.Equal((text, format), (Reward(json).ItemScreenNameWithAmount, Reward(json).ItemScreenNameWithAmountFormatting));

    /// <summary>
    /// Boosts, coins and tokens match by kind whatever the amount, and a spin matches the token of
    /// its colour. Two different outfits don't match.
    /// </summary>
    [Theory]
    [InlineData("Shield1", "Shield3", true)]
    [InlineData("Shield1", "Magnet1", false)]
    [InlineData("Coins90", "CoinsJar", true)]
    [InlineData("Coins90", "Gems5", false)]
    [InlineData("GoldToken", "GoldSpin", true)]
    [InlineData("GoldToken", "SilverToken", false)]
    [InlineData("MossCap", "Deputy", false)]
    [InlineData("OutfitPolish", "Deputy", false)]
    public void RewardsAreTheSameThingWhateverTheirAmounts(string one, string other, bool same) =>
        Assert.Equal(same, Item(one).Rewards[0].IsSameItem(Item(other).Rewards[0]));

    /// <summary>
    /// Single quotes keep the test rows readable and become double quotes here, so a value in a row
    /// can't contain an apostrophe.
    /// </summary>
    private static RewardItem Reward(string json) => Read<RewardItem>($"{{ '$type': {json} }}".Replace('\'', '"'));
}
