/*
 * Tests the data check from both sides: the shipped data must give no problems, and data spoiled
 * on purpose must give the right ones. Most tests call Spoil to replace a piece of a shipped file,
 * or AddFile to put a new one beside the others, then run the whole check and look for the
 * expected lines. The tests thus depend on the wording of the shipped files as well as on that of
 * the messages, and a change to either may call for a new example here.
 */
namespace Tests;

public class ShippedDataCheckTests : WorldTest
{
    /// <summary>
    /// xUnit makes a new instance for each test and for each line of a theory, so this runs before
    /// each of them and one case does not see the spoiled files of another.
    /// </summary>
    public ShippedDataCheckTests() => BeginWithTheFirstRun();

    /// <summary>
    /// Guards the shipped data itself. When it fails, the data is usually what needs a change, and
    /// the message lists all problems, one on each line.
    /// </summary>
    [Fact]
    public void TheShippedDataHasNoProblems()
    {
        var problems = ShippedDataCheck.Run();

        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    /// <summary>
    /// Puts many mistakes into the data at once and expects a single run to find them all. They
    /// must all be mistakes that leave the files readable: one value of a wrong type would hold
    /// back the rules, and most of the reports below would be missing. Values that cannot be read
    /// have their own test further down. The reports are only pieces of the expected lines, enough
    /// to tell the mistake and, in most cases, its place.
    /// </summary>
    [Fact]
    public void EveryMistakeIsFoundInOneRunWithItsFileAndField()
    {
        (string File, string Good, string Bad, string Report)[] mistakes =
        [
            ("data/galaxy/home-system", "\"Starcloak\"", "\"Starcoat\"",
                "data/galaxy/home-system, m_Planets[2].m_Sectors[3].m_Reward: [StoreItemIDField] Object with guid Starcoat"),
            ("data/galaxy/home-system", "\"Prism\"", "\"Prison\"", "m_BonusMissionRandomRewardBucket: There is no prize bucket \"Prison\"."),
            ("data/galaxy/home-system", "\"Striped\"", "\"Plaid\"", "m_Planets[1].m_CurrencyBType: [CurrencyBField] Object with guid Plaid"),
            ("data/galaxy/home-system", "\"Planet\": 1,", "\"Planet\": 7,", "m_Planets[2].m_LevelToUnlock: The galaxy has no System 0, Planet 7"),
            ("data/galaxy/home-system", "\"next\": 4", "\"next\": 5", "Sector World1_Sector3 asks for more missions than it has."),
            ("data/galaxy/drift", "\"world\": \"specialsystemworld1\"", "\"world\": \"solarsystem01world2\"", "Level used multiple times"),
            ("data/galaxy/drift", "\"level\": 0", "\"level\": 10", "m_Levels[0].m_SceneGuid: \"specialsystemworld0sector0level10\" must have exactly 32"),
            ("data/levels/cinderglass", "\"n\": 12", "\"n\": 13", "data/levels/cinderglass, [12].m_Meta.m_LocalisedName: There is no text key"),
            ("data/levels/mossbell", "\"n\": 12", "\"n\": 14", "data/levels/mossbell, [12].m_Path: There is no scene"),
            ("data/levels/lantern-deep", "\"m_RescueCharacter\": \"data/crew/scientist2\"", "", "Quest 103 must be the finishing of a level"),
            ("data/store/for-sale", "\"PayGems\", \"n\": \"<gems>\"", "\"PayCoins\", \"n\": \"<gems>\"", "The coin pack CoinsJar must cost only blue"),
            ("data/store/for-sale", "\"Continues\"", "\"Retries\"", "The game needs a storefront called Continues."),
            ("data/store/for-sale", "\"colour\": \"Preview\"", "\"colour\": \"Gold\"", "More than one item has the ID GoldSpin."),
            ("data/store/prizes", "\"WatchAdvert\" }", "\"WatchAdvert\" }, \"m_CostsArray\": [{ \"$type\": \"AdvertCostItem\" }, { \"$type\": \"FreeCostItem\" }]", "AdvertCoins costs more than its advert"),
            ("data/store/bundles", "\"Coins\", \"n\": 1000", "\"Lives\", \"n\": 5", "SecondHelpingBundle holds a forced spin, but can be bought away"),
            ("data/store/prizes", "{ \"$use\": \"FreeLives\", \"n\": 5 },", "", "m_StoreItemID: The store has no item Lives5."),
            ("data/prizes/buckets", "\"m_MaxSlots\": 4", "\"m_MaxSlots\": 3", "data/prizes/replicators, [0]: Prize wheel slots for bucket Silver is 8"),
            ("data/prizes/replicators", "{ \"$use\": \"Gems\", \"n\": 100, \"odds\": 5 },", "", "The bucket Prism can fill only 7 of the wheel's 8 segments."),
            ("data/prizes/replicators", "\"GoldToken\"", "\"BuyShield\"", "m_ItemBucketToUse: The prize BuyShield is not free."),
            ("data/tuning", "\"m_PrizeWheel\"", "\"m_PrizeWheels\"", "m_PrizeWheel: The bucket Silver needs a wheel of 8 segments."),
            ("data/resource-drops", "\"Resource3\"", "\"Nan\"", "data/resource-drops, m_DropRateBucketArray[1]: Cannot Upload Bucket with a NaN"),
            ("hero/outfits/roster.object", "\"Costume\": \"Deputy\"", "\"Costume\": \"Sheriff\"", "m_CharacterName: There is no outfit Deputy."),
            ("hero/outfits/roster.object", "MossCap3", "MossCap4", "hero/outfits/roster, MossCap: The costume MossCap4 needs an outfit"),
            ("hero/outfits/roster.object", "\"AltShot\"", "\"OldShot\"", "hero/outfits/roster, SnowBean: There is no boost OldShot."),
            ("hero/outfits/roster.object", "ShotHearts", "ShotSpades", "hero/outfits/roster, Sweetheart: The cannon has no pool of ProjectileShotSpades."),
            ("hero/outfits/roster.object", "\"Festive\"", "\"Party\"", "m_CostumeTags: No costume has the tag Festive."),
            ("data/rooms", "\"id\": \"Shop\"", "\"id\": \"Cockpit\"", "The story needs a room called Shop."),
            ("data/events", "\"V01\"", "\"X01\"", "Event ID used multiple times, X01"),
            ("data/events", "\"Shield3\"", "\"BuyShield\"", "m_Reward: A tier's prizes must be free"),
            ("data/tuning", "\"m_PosterPrize\"", "\"m_PosterPrice\"", "data/tuning: GenericDataCache has no field \"m_PosterPrice\""),
            ("data/quests/story", "\"After\", \"id\": \"102\"", "\"After\", \"id\": \"104\"", "m_Conditions[0].m_QuestID: There is no quest 104."),
            ("data/quests/stars", "CurrentLevelAppearance", "LevelCompleteAppearance", "A level mission needs a CurrentLevel or LevelUnlocked"),
            ("data/quests/lantern-deep", "\"s\": 3", "\"s\": 4", "data/quests/lantern-deep, [3][0].m_Conditions[0]: The galaxy has no such sector."),
            ("Resources/BoostIDTable", "\"Shield\"", "\"Shield\", \"Shield\"", "Resources/BoostIDTable, [1]: The guid Shield is used twice."),
            ("texts/mossbell", ", \"Sinomusgo\"", "", "texts/mossbell, World1_Name: Needs a text for each of en and pt_br."),
            ("texts/drift", "\"Drift_Name\"", "\"Drift Name\"", "texts/drift, Drift Name: The build did not find this key."),
            ("texts/drift", "\"Chase_Name\"", "\"Wake\"", "texts, Chase_Name: The text is missing."),
            ("texts/general", "{0} dias", "dias", "texts/general, Days: The placeholders differ"),
            ("texts/story", "Hardly any smoke.", new string('m', 90), "Story_FirstSpin_Done is longer in en than a speech bubble holds."),
            ("Resources/PreCache/meta.StaticData_ResourceManager", "\"AppVersion\": ", "\"AppVersion\": 9", "AppVersion: Must be the version of the build"),
        ];
        // Several mistakes fall into the same file, and each Spoil starts from the text that the
        // one before it wrote. The text to replace must therefore survive the earlier mistakes of
        // that file, so take care with the order when you add one.
        foreach (var (file, good, bad, _) in mistakes)
        {
            Spoil(file, good, bad);
        }

        var problems = ShippedDataCheck.Run();
        // The unknown boost in the roster also raises an error of its own, apart from the list
        // that Run returns, so the test has to announce it.
        ExpectError("there is no boost \"OldShot\"");

        // Looks for each report anywhere in a line and allows further problems, since one mistake
        // can have several results. Assert.All goes through the whole list before it fails, so one
        // run names all the mistakes that were missed.
        Assert.All(mistakes, mistake => Assert.Contains(problems, problem => problem.Contains(mistake.Report)));
    }

    /// <summary>
    /// Each case spoils one file and expects the line to start with that file and the exact path of
    /// the field. Paths count from zero: a null put in front of the planets is reported at
    /// m_Planets itself, while an empty list of levels in the second planet is reported at
    /// m_Planets[1].m_Sectors[0].m_Levels. Some cases sit just beyond a limit, such as a multiplier
    /// of 9 where the hero reaches 8. The report may stop before the end of the message, because
    /// only the start is compared.
    /// </summary>
    [Theory]
    [InlineData("galaxy/drift", "\"m_Planets\": [", "\"m_Planets\": [null,", "m_Planets: Holds an empty element.")]
    [InlineData("galaxy/drift", "\"sector\": 0 }", "\"sector\": 0, \"m_Levels\": [] }", "m_Planets[1].m_Sectors[0].m_Levels: Needs at least 1")]
    [InlineData("galaxy/drift", "\"w\": 1", "\"w\": 0", "m_Planets[1]: Planet GUID used multiple times")]
    [InlineData("galaxy/drift", "\"m_Planets\": [", "\"m_Planets\": [{}], \"old\": [", "m_Planets: The first run of all and the chase")]
    [InlineData("galaxy/galaxy", "drift\" }", "drift\" }, {}", "m_SpecialSystems: Takes at most 1")]
    [InlineData("galaxy/galaxy", "Locks\": []", "Locks\": [{ \"Sector\": 4 }]", "m_ForcedSectorLocks[0]: The galaxy has no System 0, Planet 0, Sector 4")]
    [InlineData("galaxy/galaxy", "\"m_Systems\": [", "\"m_Systems\": [{},", "m_Systems: The opening of the game needs System 0, Planet 0, Sector 1, Level 2")]
    [InlineData("galaxy/home-system", "\"next\": 2", "\"next\": 9", "m_Planets[1].m_Sectors[0].m_NumMissionsToUnlockNext: Sector World2_Sector0 asks")]
    [InlineData("levels/mossbell", "\"Theme_Mossbell\"", "\"Theme_Moss\"", "[0].m_Meta.m_ThemeName: There is no theme")]
    [InlineData("levels/mossbell", "Bucket\": \"Mossbell", "Bucket\": \"Moss", "[1].m_Meta.m_ResourceDropRateBucket: There is no drop bucket")]
    [InlineData("levels/drift", "\"world\": 1, \"n\": 2", "\"world\": 1, \"n\": 1", "[3]: The guid specialsystemworld1sector0level1 is used twice.")]
    [InlineData("store/for-sale", "\"Boosts\", \"m_Store", "\"Bo\", \"m_Store", "[4].m_StorefrontName: \"Bo\" must have at least 3")]
    [InlineData("store/for-sale", "\"Boosts\", \"m_Store", "\"Poções\", \"m_Store", "[4]: [Storefront] Name is using non-standard ASCII")]
    [InlineData("store/for-sale", "\"Boosts\", \"m_Store", "\"Lives\", \"m_Store", "[4]: Duplicate Storefront names found: Lives")]
    [InlineData("store/for-sale", "\"BuyLives\",", "\"BuyLives\", \"m_ItemName\": \"Lives3\",", "[3].m_StoreItemArray[0]: More than one item is called")]
    [InlineData("store/for-sale", "\"BuyLives\",", "\"BuyLives\", \"m_ItemName\": \"Vida à vista\",", "[3].m_StoreItemArray[0]: [StoreItem] Name is using")]
    [InlineData("store/for-sale", "\"ContinueRewardItem\"", "\"LifeRewardItem\"", "[1].m_StoreItemArray[3]: Continue4 does not continue the run.")]
    [InlineData("store/for-sale", "\"boost\": \"<boost>\"", "\"boost\": \"Jam\"", "[4].m_StoreItemArray[0].m_RewardsArray[0].m_BoostID: [BoostIDField]")]
    [InlineData("store/for-sale", "\"WatchAdvert\"", "\"WatchAdvert\", \"m_2DSpriteTemplatePath\": null", "[3].m_StoreItemArray[2].m_CostsArray[0].m_2DSpriteTemplatePath: Needs a")]
    [InlineData("store/for-sale", "\"$use\": \"Shown\", \"look\": \"continue\", ", "", "[1].m_StoreItemArray[0].m_RewardsArray[0].m_2DSpriteTemplatePath: Needs a")]
    [InlineData("store/for-sale", "\"BuyLives\",", "\"BuyLives\", \"m_3DMeshTemplatePath\": null,", "[3].m_StoreItemArray[0].m_3DMeshTemplatePath: Needs a model.")]
    [InlineData("store/prizes", "\"polish\"", "\"wax\"", "[0].m_StoreItemArray[21].m_2DSpriteTemplatePath: [StoreTemplateField] Object at path")]
    [InlineData("store/store", "\"m_ReplicatorID\": \"<colour>\"", "\"m_ReplicatorID\": \"Gold\"", "m_StorefrontArray: No spin called Prism gives that token.")]
    [InlineData("prizes/around-the-ship", "\"FeaturedGift\"", "\"Satellite\"", "[3]: Duplicate Bucket names found: Satellite")]
    [InlineData("prizes/around-the-ship", "\"FeaturedGift\"", "\"Vitrine à mostra\"", "[3]: Name of Bucket is using non-standard ASCII")]
    [InlineData("resource-drops", "\"Nothing\"", "\"No\"", "m_DropRateBucketArray[3].m_BucketName: \"No\" must have at least 3")]
    [InlineData("tuning", "Prizes\": [", "Prizes\": [null,", "m_ReplicatorsData[0].m_IntialPrizes: Holds an empty element.")]
    [InlineData("tuning", "Data\": [", "Data\": [null,", "m_ReplicatorsData[0].m_ItemBucketToUse: Must be set.")]
    [InlineData("rooms", "\"l\": 3 }", "\"l\": 4 }", "m_ShipRooms[1].m_LevelToUnlock: The galaxy has no")]
    [InlineData("rooms", "\"Coins150\" }", "\"Coins150\" }, {}, {}, {}", "m_ShipRooms[2].m_LevelData[0].m_Reward: Takes at most 3")]
    [InlineData("rooms", "\"Coins150\"", "\"AdvertCoins\"", "m_ShipRooms[2].m_LevelData[0].m_Reward: A room's rewards must be free")]
    [InlineData("rooms", "{ \"m_Guid\": \"Coins150\" }", "", "m_ShipRooms[2].m_LevelData[0].m_Reward: An upgrade without a reward")]
    [InlineData("quests/story", "\"id\": \"Shield\"", "\"id\": \"Shopping\"", "[8]: Quest ID used multiple times, Shopping")]
    [InlineData("quests/mossbell", "\"$use\": \"CoinSets\", \"n\": 6", "\"$type\": \"QuestPopXBubbles\"", "[0][2]: Nothing in the game counts")]
    [InlineData("quests/mossbell", "\"Levels\", \"n\": 2 }", "\"Boosted\", \"n\": 2, \"what\": \"Jam\" }", "[0][0].m_Boost: [BoostIDField]")]
    [InlineData("quests/mossbell", "\"Multiplier\", \"n\": 3", "\"Multiplier\", \"n\": 9", "[0][3].m_MultiplierLevel: The hero gets no further than 8X")]
    [InlineData("quests/mossbell", "\"$use\": \"CoinSets\", \"n\": 6", "\"$type\": \"QuestScanPlanet\"", "[0][2].m_Category: A task of the kind ScanPlanet reads")]
    public void EachRuleIsReportedWhereItIsBroken(string file, string good, string bad, string report)
    {
        // The folder is left out of the cases, as all of them lie under data.
        Spoil("data/" + file, good, bad);

        AssertReported($"data/{file}, {report}");
    }

    /// <summary>
    /// Here the spoiled file is still right by itself, and the line must name the file that refers
    /// to it. When the event B01 is renamed to C01 in the calendar, for example, the problem
    /// belongs to data/tuning, whose replicator still asks for B01. The report therefore carries
    /// its own file name, unlike in the theory above.
    /// </summary>
    [Theory]
    [InlineData("quests/quests", "SectorUnlockedAppearance", "SectorCompleteAppearance", "quests/mossbell, [0][0].m_Conditions: A sector mission's first")]
    [InlineData("events", "\"B01\"", "\"C01\"", "tuning, m_ReplicatorsData[3].m_RelatedEvent: The calendar has no event B01.")]
    [InlineData("events", "\"V01\"", "\"X01\"", "store/bundles, [1].m_Items[1].m_Conditions[0].m_EventID: The calendar has no event V01.")]
    [InlineData("levels/mossbell", "\"m_LightingNight\"", "\"m_Dusk\"", "galaxy/home-system, m_Planets[0].m_Sectors[0].m_Levels[0]: Level manager")]
    [InlineData("levels/drift", "\"world\": 0", "\"world\": 2", "galaxy/drift, m_Planets[0].m_Sectors[0].m_Levels[0]: Scene does not exist")]
    public void AChangeIsReportedInTheOtherFileThatItBreaks(string file, string good, string bad, string report)
    {
        Spoil("data/" + file, good, bad);

        AssertReported("data/" + report);
    }

    /// <summary>
    /// Shows the first stage alone. With values that cannot be read, Run skips the rules, the
    /// scenes and the outfits, so the list must hold these five lines and nothing that follows from
    /// them. All mistakes of a file are still reported, not just the first.
    /// </summary>
    [Fact]
    public void UnreadableValuesAreAllReportedWithoutWhatFollowsFromThem()
    {
        // A number with a decimal point is refused for a whole number, even when its fraction is
        // zero.
        Spoil("data/store/for-sale", "\"coins\": 500", "\"coins\": 500.0");
        // The cost names a type that is not a kind of CostItem.
        Spoil("data/store/for-sale", "\"$use\": \"WatchAdvert\"", "\"$type\": \"Process\"");
        // Three mistakes in one record: a field that the class lacks, a name that the enum lacks
        // and a fraction for a whole number. The unknown field would not hold back the rules by
        // itself; the other two do.
        Spoil("data/levels/drift", "\"m_Type\": \"Tutorial\"", "\"m_Kind\": 0, \"m_Type\": \"Lesson\", \"m_ZimbleBeansInLevel\": 1.0");

        // Compares the whole list in order. The level lines stand before the store lines because
        // Run reads the level table before the store's collection.
        Assert.Equal(
            [
                "data/levels/drift, [0].m_Meta.m_ZimbleBeansInLevel: Expected Int32 in 1.0",
                "data/levels/drift, [0].m_Meta: LevelMeta has no field \"m_Kind\"",
                "data/levels/drift, [0].m_Meta.m_Type: Expected LevelType in \"Lesson\"",
                "data/store/for-sale, [0].m_StoreItemArray[0].m_RewardsArray[0].m_RewardAmount: Expected int in 500.0",
                "data/store/for-sale, [3].m_StoreItemArray[2].m_CostsArray[0]: \"Process\" is no known kind of CostItem",
            ],
            ShippedDataCheck.Run());
    }

    /// <summary>
    /// Covers the ways in which an authored file can name a text or a level: by a localizer's m_Id,
    /// by m_LocalisationEnum, by a scene guid and by the indices of a level.
    /// </summary>
    [Fact]
    public void ScenesAreCheckedForTheTextsAndLevelsTheyName()
    {
        // Loading is a real key and stands there to show that a good text gives no line: only
        // m_Lines[1] is reported. Nothing in the file says what m_Opens is; it is taken for a
        // level because it has a Sector, and the System and Level that it leaves out are read as
        // 0.
        AddFile("sign.object", """
            { "components": {
                "UILocalizer": { "m_Id": "Helo" },
                "Sign": {
                    "m_Lines": [{ "m_LocalisationEnum": "Loading" }, { "m_LocalisationEnum": "Bye" }],
                    "m_Goal": { "m_SceneGuid": "nowhere" },
                    "m_Opens": { "Planet": 2, "Sector": 4 },
                },
            } }
            """);

        // The lines follow the order of the walk through the file. The filter on the file's name
        // keeps the test to the new object.
        Assert.Equal(
            [
                "sign.object, components.UILocalizer: There is no text key \"Helo\".",
                "sign.object, components.Sign.m_Lines[1].m_LocalisationEnum: There is no text key \"Bye\".",
                "sign.object, components.Sign.m_Goal.m_SceneGuid: The galaxy has no level nowhere.",
                "sign.object, components.Sign.m_Opens: The galaxy has no System 0, Planet 2, Sector 4, Level 0.",
            ],
            ShippedDataCheck.Run().Where(problem => problem.StartsWith("sign")));
    }

    /// <summary>
    /// Covers the validation attributes on fields, and both ways of finding the class of an object:
    /// by its "$type" and by the key that it stands under.
    /// </summary>
    [Fact]
    public void ScenesAndAssetsKeepTheRulesOfTheirFields()
    {
        // The volume of 2 is above its limit of 1, while the pitch of 1.5 keeps its rule and gives
        // no line. The second clip is a nested list without elements, which shows that the rules
        // reach objects inside other objects. Both clips need a "$type", because the path
        // m_Clips[0] names no class.
        AddFile("odd.asset", """
            { "$type": "AudioClipRandom", "m_Clips": [{ "$type": "AudioClipBasic", "m_Volume": 2, "m_Pitch": 1.5 }, { "$type": "AudioClipRandom", "m_Clips": [] }] }
            """);
        // Has no "$type", so the class comes from the key under components.
        AddFile("odd.object", """{ "components": { "InRoomObject": { "m_UnlockLevel": -1 } } }""");

        // The asset comes before the object because the files are walked in sorted order.
        Assert.Equal(
            [
                "odd.asset, m_Clips[0].m_Volume: 2 is more than 1.",
                "odd.asset, m_Clips[1].m_Clips: Needs at least 1 element(s).",
                "odd.object, components.InRoomObject.m_UnlockLevel: -1 is less than 0.",
            ],
            ShippedDataCheck.Run().Where(problem => problem.StartsWith("odd")));
    }

    /// <summary>
    /// Passes when any line starts with the report, so further problems are allowed. On failure it
    /// prints all lines that were found, which shows whether the wording, the path or the rule
    /// itself has changed.
    /// </summary>
    private static void AssertReported(string report)
    {
        var problems = ShippedDataCheck.Run();

        Assert.True(problems.Any(problem => problem.StartsWith(report)), string.Join('\n', problems));
    }

    /// <summary>
    /// Writes a changed copy of a content file through Files for the run that follows. Replace
    /// changes all places where the text occurs, so pick a piece that is long enough to hit only
    /// what is meant, or accept that several records change together.
    /// </summary>
    private void Spoil(string file, string good, string bad)
    {
        var text = Content.LoadText(file)!;
        // Without this, a piece that the shipped data no longer holds would leave the file as it
        // was, and the test would fail later for a reason that is hard to see.
        Assert.Contains(good, text);
        // A name that is itself a content file, such as hero/outfits/roster.object, is kept, and
        // other names get ".json". The extension alone cannot decide this:
        // meta.StaticData_ResourceManager has a dot in its name and still needs ".json", which the
        // lookup in Content.Files brings out.
        Files.Write(Path.HasExtension(file) && Content.Files.Contains(file) ? file : file + ".json", text.Replace(good, bad));
    }
}
