namespace Tests;

public class PrizeDrawTests : StaticDataTest
{
    public PrizeDrawTests() => Ship<ReplicatorItemsManager>("""
        {
            "$patterns": { "Prize": { "m_StoreItemID": { "m_Guid": "<id>" }, "m_Weight": "<odds>", "m_ItemType": "<kind>" } },
            "m_DropRateBucketArray": [
                { "m_BucketName": "Open", "m_DropRates": [
                    { "$use": "Prize", "id": "Coins90", "odds": 1, "kind": "Coinsx90" },
                    { "$use": "Prize", "id": "Lives3", "odds": 0, "kind": "Livesx3" },
                    { "$use": "Prize", "id": "Gems5", "odds": 3, "kind": "Gemsx5" },
                ] },
                { "m_BucketName": "Capped",
                  "m_ItemSlotCounts": [{ "m_ItemType": "Gemsx5", "m_MaxSlots": 0 }, { "m_ItemType": "RandomBoostx1", "m_MaxSlots": 2 }],
                  "m_DropRates": [
                    { "$use": "Prize", "id": "Gems5", "odds": 1, "kind": "Gemsx5" },
                    { "$use": "Prize", "id": "Shield1", "odds": 1, "kind": "RandomBoostx1" },
                    { "$use": "Prize", "id": "Magnet1", "odds": 1, "kind": "RandomBoostx1" },
                    { "$use": "Prize", "id": "SpeedBoost1", "odds": 1, "kind": "RandomBoostx1" },
                ] },
                { "m_BucketName": "Empty" },
            ],
        }
        """);

    private static ReplicatorItemsManager Prizes => ReplicatorItemsManager.Instance;

    [Theory]
    [InlineData("Open", 0.25, "Coins90 Gems5 Lives3 Coins90")]
    [InlineData("Open", 0.26, "Gems5 Coins90 Lives3 Gems5")]
    [InlineData("Open", 0, "Coins90 Lives3 Gems5 Coins90")]
    [InlineData("Capped", 0, "Shield1 Magnet1 - -")]
    [InlineData("Empty", 0, "- - - -")]
    public void AWheelRepeatsNoPrizeUntilItMustAndKeepsTheCaps(string bucket, double chance, string wheel)
    {
        HoldChanceAt(chance);

        Assert.Equal(wheel, Draw(bucket, 4, reset: true));
        Assert.Equal(wheel, Draw(bucket, 4, reset: true));
    }

    [Fact]
    public void APrizeDecidedElsewhereCountsAsDrawn()
    {
        HoldChanceAt(0);

        Assert.False(Prizes.CheckForItemInBucket("Capped", StoreItemIDTable.StoreItemID("Coins90")!, resetSlotsCount: true));
        Assert.True(Prizes.CheckForItemInBucket("Capped", StoreItemIDTable.StoreItemID("Shield1")!, resetSlotsCount: true));
        Assert.Equal("Magnet1 -", Draw("Capped", 2, reset: false));
    }

    [Theory]
    [InlineData("Even", 0.5, "Resource1", null)]
    [InlineData("Even", 0.51, "None", null)]
    [InlineData("Weightless", 0.9, "Resource3", null)]
    [InlineData("Empty", 0, "None", "DropRate list empty")]
    [InlineData("even", 0, "None", "DropRateBucket name provided is invalid")]
    public void AResourceDropIsAlwaysAnswered(string bucket, double chance, string resource, string? error)
    {
        Ship<ResourceManager>("""
            { "m_DropRateBucketArray": [
                { "m_BucketName": "Even", "m_DropRates": [{ "m_Resource": "Resource1", "m_Weight": 1 }, { "m_Resource": "None", "m_Weight": 1 }] },
                { "m_BucketName": "Weightless", "m_DropRates": [{ "m_Resource": "Resource3" }, { "m_Resource": "None" }] },
                { "m_BucketName": "Empty" },
            ] }
            """);
        HoldChanceAt(chance);

        Assert.Equal(resource, ResourceManager.Instance.PickResource(bucket));
        if (error != null)
        {
            ExpectError(error);
        }
    }

    private static string Draw(string bucket, int count, bool reset) => string.Join(
        ' ', Enumerable.Range(0, count).Select(i => Prizes.PickReplicatorItem(bucket, reset && i == 0, isReward: false)?.Name ?? "-"));
}
