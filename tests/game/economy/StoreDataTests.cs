/*
 * Checks the shop's data without playing through its panels: finding items, choosing a coin
 * top-up, naming items and counting collected beans. The top-up test ships a small shop of its own
 * and the scene test builds a StoreManager from JSON, while the lookup and naming tests use the
 * shipped items. A wrong lookup is expected to return null and log an error, which ExpectError
 * then accounts for.
 */
namespace Tests;

public class StoreDataTests : StaticDataTest
{
    private static StoreDataManager Store => StoreDataManager.Instance;

    /// <summary>
    /// 300 is covered by the pack of 500 and 1000 by the one of 1200. 2500 matches its pack
    /// exactly, and 4000 is more than any pack holds, so the largest is chosen.
    /// </summary>
    [Theory]
    [InlineData(300, "small")]
    [InlineData(1000, "medium")]
    [InlineData(2500, "large")]
    [InlineData(4000, "large")]
    public void TheTopUpIsTheSmallestPackThatCoversOrElseTheLargest(int needed, string pack)
    {
        // The packs are out of order on purpose, so the choice can't rest on their position. Of
        // two equal packs the first wins, and the 9000 blue coins must be passed over although
        // they are the largest number.
        Ship<StoreDataManager>("""
            {
                "$patterns": { "Pack": { "m_ItemName": "<name>", "m_RewardsArray": [{ "$type": "<kind>RewardItem", "m_RewardAmount": "<n>" }] } },
                "m_StorefrontArray": [{ "m_StorefrontName": "Coins", "m_StoreItemArray": [
                    { "$use": "Pack", "name": "large", "kind": "Coin", "n": 2500 },
                    { "$use": "Pack", "name": "medium", "kind": "Coin", "n": 1200 },
                    { "$use": "Pack", "name": "twin", "kind": "Coin", "n": 1200 },
                    { "$use": "Pack", "name": "gems", "kind": "BlueCoin", "n": 9000 },
                    { "$use": "Pack", "name": "small", "kind": "Coin", "n": 500 },
                ] }],
            }
            """);

        Assert.Equal(pack, Store.GetCoinTopUp(needed)!.Name);
        ExpectError("Item gems does not reward/just reward expected currency");
    }

    [Fact]
    public void ItemsAreFoundByIdInStorefrontsAndBundlesAndByNameInAnyCase()
    {
        var bundle = Assert.IsType<DynamicStoreItem>(new StoreItemIDField("SecondWindBundle").StoreItem);

        Assert.Equal(DynamicStoreItemCollection.eStoreFrontType.LivesPopup, Store.GetDynamicStoreFrontType(bundle));
        Assert.Null(Store.GetDynamicStorefront((DynamicStoreItemCollection.eStoreFrontType)3));
        // An item's name is found in lower case, but the storefront name "coins" below gives null
        // and an error.
        Assert.Same(new StoreItemIDField("GoldSpin").StoreItem, Store.GetStorefront("ReplicatorSpins")!.GetStoreItem("gold"));
        Assert.Equal([0, 1, 1001], Enum.GetValues<StorePlayerData.ePlayerType>().Select(Store.PlayerTypeMinValue));
        Assert.Null(Store.GetStorefront("coins"));
        ExpectError("Couldn't find Storefront with name coins");
    }

    /// <summary>
    /// Minutes are shown in the largest fitting unit, 60 of them as 1 h. An outfit has no amount to
    /// add, and the bundle keeps its own name.
    /// </summary>
    [Theory]
    [InlineData("Coins150", "Coins x150")]
    [InlineData("EndlessLives5", "Endless lives: 5 min")]
    [InlineData("BuyEndlessLives", "Endless lives: 1 h")]
    [InlineData("MossCap", "Moss Cap")]
    [InlineData("DailyBundle", "Today's crate")]
    public void AnItemTellsItsAmountWhenItHasJustOne(string id, string name) =>
        Assert.Equal(name, new StoreItemIDField(id).StoreItem!.ItemScreenNameWithAmount);

    [Fact]
    public void ASceneCanHoldStorefrontsOfItsOwn()
    {
        var manager = MakeObject<StoreManager>("""
            "m_StorefrontArray": [{ "m_StorefrontName": "Kiosk", "m_StoreItemArray": [{ "m_ItemName": "Soup" }] }]
            """);

        Assert.Equal("Soup", manager.GetStorefront("Kiosk")!.GetStoreItem(0)!.Name);
        // The scene holds one storefront, so index 1 is just past the end and gives null with an
        // error.
        Assert.Null(manager.GetStoreFront(1));
        ExpectError("[StoreManager] StorefrontArray or index invalid");
    }

    [Fact]
    public void BeansThatWereSpentStillCountAsCollected()
    {
        AddFile("needs.asset", """{ "$type": "ZimbleBeansCollected", "m_CurrencyType": { "m_Guid": "Spotted" }, "m_QuantityRequired": 15 }""");
        UpgradeCriteria criterion = Content.Load<UpgradeCriteria>("needs")!;
        CurrencyBType bean = CurrencyBTable.CurrencyBType("Spotted")!;

        bean.SetAmountCollected(14);
        Assert.False(criterion.CriteriaCompleted);
        // The fifteenth bean meets the requirement of 15. Spending 12 leaves 15 - 12 = 3 owned,
        // yet the criterion stays met because it looks at the beans collected.
        bean.IncrementAmountCollected(1);
        bean.SetAmountSpent(12);

        Assert.Equal((true, 3), (criterion.CriteriaCompleted, bean.AmountOwned));
    }
}
