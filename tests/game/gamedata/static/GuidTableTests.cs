/*
 * Checks the tables that turn a guid into an asset, reached through field objects or the static
 * table classes. The tests lay their own JSON under Resources with AddFile, then look up guids
 * that are known, renamed, unknown or absent. A miss must give null and a logged error, not an
 * exception.
 */
namespace Tests;

public class GuidTableTests : WorldTest
{
    [Fact]
    public void AGuidAlwaysGivesTheSameAssetUnderItsPresentName()
    {
        // A plain string is guid and name in one, while a pair gives the guid first and the
        // present name second.
        AddFile("Resources/RoomIDTable.json", """["Cockpit", ["Kitchen", "Canteen"]]""");
        var field = new RoomIDField("Kitchen");

        Assert.Equal("Canteen", field.RoomID!.ID);
        Assert.Same(field.RoomID, RoomIDTable.RoomID("Kitchen"));
        // Canteen is the present name of Kitchen and not a guid, so it does not exist as a key.
        Assert.Equal((true, false, false), (RoomIDTable.RoomIDExists("Cockpit"), RoomIDTable.RoomIDExists("Canteen"), RoomIDTable.RoomIDExists(null)));
    }

    [Fact]
    public void AMissIsLoggedAndAnsweredWithNothing()
    {
        object?[] answers =
        [
            new StoreItemIDField("x").StoreItemID, new RoomIDField().RoomID, new QuestIDField("x").QuestID, new BoostIDField("x").BoostID,
            CurrencyBTable.CurrencyBType("x"), LevelMetaTable.SceneMeta("x"),
        ];

        Assert.All(answers, Assert.Null);
        ExpectError("StoreItemIDTable: Cannot find Store Item ID data for guid. Guid = x");
        ExpectError("RoomIDTable: Cannot find room ID data for guid.");
        ExpectError("QuestIDTable: Cannot find Quest ID data for guid.");
        ExpectError("BoostIDTable: Cannot find Boost ID data for guid.");
        ExpectError("CurrencyBTable: Cannot find Currency B Type data for guid.");
        ExpectError("LevelMetaTable: Cannot find scene meta data for guid.");
    }

    [Fact]
    public void AMissingTableIsLookedForAgain()
    {
        AddFile("Resources/LevelMetaTable.json", null);
        Assert.Null(LevelMetaTable.ScenePath("a"));
        ExpectError("LevelMetaTable: Could not find level meta table.");
        ExpectError("LevelMetaTable: 'SceneExists' cannot find LevelMetaTable asset.");

        // The table appears without a restart, so the earlier miss must not have been remembered.
        AddFile("Resources/LevelMetaTable.json", """[{ "m_Guid": "a", "m_Meta": { "m_LocalisedName": "Lost" } }]""");
        var meta = LevelMetaTable.SceneMeta("a")!;

        Assert.Equal("", LevelMetaTable.ScenePath("a"));
        // Only the name was given, so the velocities and the theme are defaults.
        Assert.Equal((20f, 40f, "Theme_Whitebox", "MISSING TEXT - Lost"), (meta.MinVelocity, meta.MaxVelocity, meta.ThemeName, meta.LocalisedName));
    }
}
