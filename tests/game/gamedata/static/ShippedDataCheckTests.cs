/*
 * Runs the whole-data check against the shipped files as they are, against copies with deliberate
 * mistakes, and against a small scene file. The tests change files only in the test world and then
 * call ShippedDataCheck.Run once, so they also prove that one problem does not hide the next. A
 * problem is a line of text that begins with the file and the path of the field, and the
 * assertions compare that text.
 */
namespace Tests;

public class ShippedDataCheckTests : WorldTest
{
    [Fact]
    public void TheShippedDataHasNoProblems()
    {
        var problems = ShippedDataCheck.Run();

        // The problems are joined into the failure message, so a broken data file can be mended
        // from the test output alone.
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    /// <summary>
    /// Each row names a file, a piece of text that must occur in it, its replacement, and a part of
    /// the report that the replacement must cause. An empty replacement deletes the text. A new
    /// rule in the check deserves a row here, but its edit must not disturb the text or the indexes
    /// that other rows of the same file rely on.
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
            ("data/levels/mossbell", "\"m_Type\": \"Boss\"", "\"m_IncludeMethod\": \"Build\"", "data/levels/mossbell, [12].m_Path: There is no scene"),
            ("data/levels/lantern-deep", "\"m_RescueCharacter\": \"data/crew/scientist2\"", "", "Quest 103 must be the finishing of a level"),
            ("data/store/for-sale", "\"PayGems\", \"n\": \"<gems>\"", "\"PayCoins\", \"n\": \"<gems>\"", "The coin pack CoinsJar must cost only blue"),
            ("data/store/for-sale", "\"Continues\"", "\"Retries\"", "The game needs a storefront called Continues."),
            ("data/store/for-sale", "\"colour\": \"Preview\"", "\"colour\": \"Gold\"", "More than one item has the ID GoldSpin."),
            ("data/store/prizes", "{ \"$use\": \"FreeLives\", \"n\": 5 },", "", "m_StoreItemID: The store has no item Lives5."),
            ("data/prizes/buckets", "\"m_MaxSlots\": 2", "\"m_MaxSlots\": 1", "data/prizes/replicators, [0]: Prize wheel slots for bucket Silver is 4"),
            ("data/resource-drops", "\"Resource3\"", "\"Nan\"", "data/resource-drops, m_DropRateBucketArray[1]: Cannot Upload Bucket with a NaN"),
            ("data/rooms", "\"id\": \"Shop\"", "\"id\": \"Cockpit\"", "The story needs a room called Shop."),
            ("data/events", "\"V01\"", "\"X01\"", "Event ID used multiple times, X01"),
            ("data/tuning", "\"m_PosterPrize\"", "\"m_PosterPrice\"", "data/tuning: GenericDataCache has no field \"m_PosterPrice\""),
            ("data/quests/story", "\"After\", \"id\": \"102\"", "\"After\", \"id\": \"104\"", "m_Conditions[0].m_QuestID: There is no quest 104."),
            ("data/quests/stars", "CurrentLevelAppearance", "LevelCompleteAppearance", "A level mission needs a CurrentLevel or LevelUnlocked"),
            ("data/quests/lantern-deep", "\"s\": 3", "\"s\": 4", "data/quests/lantern-deep, [3][0].m_Conditions[0]: The galaxy has no such sector."),
            ("Resources/BoostIDTable", "\"Shield\"", "\"Shield\", \"Shield\"", "Resources/BoostIDTable, [1]: The guid Shield is used twice."),
            ("Resources/pt_br", "\"World1_Name\"", "\"Mundo1\"", "Resources/pt_br, World1_Name: The text is missing."),
            ("Resources/pt_br", "{0} dias", "dias", "Resources/pt_br, Days: The placeholders differ"),
            ("Resources/en", "Hardly any smoke.", new string('m', 90), "Story_FirstSpin_Done is longer in en than a speech bubble holds."),
            ("Resources/PreCache/meta.StaticData_ResourceManager", "\"AppVersion\": ", "\"AppVersion\": 9", "AppVersion: Must be the version of the build"),
        ];
        // Rows for the same file build on each other: the five for data/galaxy/home-system must
        // all be present together when the check runs, so each pass has to load the text that the
        // previous one wrote.
        foreach (var (file, good, bad, _) in mistakes)
        {
            var text = Content.LoadText(file)!;
            // Fails when the shipped data no longer holds the text, since Replace would then
            // change nothing and the missing report would be blamed on the check.
            Assert.Contains(good, text);
            // Replace changes each occurrence in the file, so a short search text can break more
            // than the one field in the report. In the AppVersion row the 9 lands in front of the
            // existing digits, which turns 1000000 into 91000000.
            Files.Write(file + ".json", text.Replace(good, bad));
        }

        var problems = ShippedDataCheck.Run();

        // Only containment is asked for, because one edit may cause further problems elsewhere,
        // and those are allowed.
        Assert.All(mistakes, mistake => Assert.Contains(problems, problem => problem.Contains(mistake.Report)));
    }

    [Fact]
    public void ScenesAreCheckedForTheTextsAndLevelsTheyName()
    {
        // "Loading" is an existing text key and must stay unreported, which is why the first
        // complaint about m_Lines carries index 1. m_Opens leaves out System and Level, and both
        // appear as 0 in the report.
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

        // The sequence is compared in order, so problems must come in the order in which the
        // fields stand in the file. The filter keeps only those of the added file.
        Assert.Equal(
            [
                "sign.object, components.UILocalizer: There is no text key \"Helo\".",
                "sign.object, components.Sign.m_Lines[1].m_LocalisationEnum: There is no text key \"Bye\".",
                "sign.object, components.Sign.m_Goal.m_SceneGuid: The galaxy has no level nowhere.",
                "sign.object, components.Sign.m_Opens: The galaxy has no System 0, Planet 2, Sector 4, Level 0.",
            ],
            ShippedDataCheck.Run().Where(problem => problem.StartsWith("sign")));
    }
}
