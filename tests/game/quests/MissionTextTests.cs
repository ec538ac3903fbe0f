/*
 * Checks the sentences that describe quests, in both languages and for quests of many kinds beyond
 * those in the game's data. Task turns a fragment of JSON into a loaded quest, and OneOfEverything
 * feeds it one fragment per quest kind, enemy, pickup, object, rarity, tag and listed boost. The
 * wording test and the Icons journey run over the game's quests joined with that list, so a new
 * enum value is covered without a change here. The other tests build the few quests they need and
 * then check category changes and the main objective panel.
 */
namespace Tests;

public sealed class MissionTextTests : GameTest
{
    [Theory]
    [InlineData("en")]
    [InlineData("pt_br")]
    public void EveryQuestAndEveryKindIsWordedWhole(string language)
    {
        // Boot comes first because the managers are used through their instances; the language of
        // the case is loaded over whatever the boot chose.
        Player.Boot();
        LocalisationManager.Instance.LoadLocalisation(language);
        Label label = Spawn<Label>();
        foreach (Quest quest in QuestDataManager.Instance.AllQuests.Concat(OneOfEverything()))
        {
            string text = quest.TranslatedDescriptionWithTagsAndRestrictions();
            // The bar keeps the two texts apart, so a space at the end of one and at the start of
            // the other cannot look like a double space. Double spaces in the raw text are halved
            // first and so tolerated there, but three in a row leave two and fail.
            Assert.DoesNotMatch("[{}]|MISSING|  ", $"{text}|{quest.TranslatedDescriptionRaw.Replace("  ", " ")}");
            Assert.DoesNotContain('<', quest.TranslatedDescriptionRaw);

            // An icon that does not exist is logged here.
            label.Text = text;
            Assert.True(label.LetterCount > 0);
        }
    }

    [Theory]
    [InlineData(""" "$type": "QuestCompleteSpecificLevel", "m_Level": { "Sector": 1 }, "m_NoDeaths": true """, "Finish level 5 without a fall (0/1)")]
    [InlineData(""" "$type": "QuestCollectCollectibles", "m_NumberOfCollectibles": 4 """, "Find 4 treasures (0/4)")]
    [InlineData(""" "$type": "QuestShootXEnemies", "m_NumberOfEnemies": 3, "m_CostumeTags": ["Hat"] """, "Dressed in a hat, hit 3 enemies (0/3)")]
    [InlineData(
        """ "$type": "QuestScoreXPoints", "m_NumberOfPoints": 9, "m_SingleLevel": true, "m_CostumeTypeRequired": true, "m_CostumeType": "Epic" """,
        "In a <color=#FFB900FF>Legendary<color=#FF0080FF> outfit, score 9 points in one run (0/9)")]
    public void ClausesStandBeforeAndAfterTheTask(string task, string text)
    {
        Player.Boot();
        // The colour passed in is the one the sentence returns to after a coloured word: (1, 0,
        // 0.5) becomes FF0080FF, since half of 255 rounds to 128, or 80 in hex. The last case also
        // shows that the rarity Epic is worded as Legendary.
        Assert.Equal(text, Task(task).TranslatedDescriptionWithTagsAndRestrictions(new Colour(1f, 0f, 0.5f)));
    }

    [Fact]
    public void AToolCanMakeAQuestOfEveryKindAndChangeItsCategory()
    {
        Assert.All(Enum.GetValues<Quest.eQuestType>(), kind => Assert.Equal(kind, Cache(kind).AddActionQuest()!.QuestType));

        Quest quest = Cache(default).AddActionQuest()!;
        // Setting the category also creates or drops the story data: a story task gets it with its
        // reward shown, a level mission has none.
        quest._Category = Quest.eCategory.StoryTask;
        Assert.True(quest.StoryData!.ShowReward);
        quest._Category = Quest.eCategory.LevelMission;
        Assert.Null(quest.StoryData);

        Quest daily = Cache(default).AddActionDailyQuest()!.Quest!;
        // A daily quest keeps its category although another one is assigned, and its reward stays
        // hidden.
        daily._Category = Quest.eCategory.SectorMission;
        Assert.Equal((Quest.eCategory.DailyChallenge, false), (daily.Category, daily.StoryData!.ShowReward));

        static QuestDataManagerCache Cache(Quest.eQuestType kind) => StaticDataTest.Read<QuestDataManagerCache>($$"""{ "m_QuestType": "{{kind}}" }""");
    }

    [Journey(Once = true)]
    public void Icons()
    {
        Transform screen = Player.Open<MainObjectiveProgression>().Transform;
        // Keeps one sentence for each different first tag, so an icon that many quests share is
        // pictured once.
        string[] lines = [.. QuestDataManager.Instance.AllQuests.Concat(OneOfEverything())
            .Select(quest => quest.TranslatedSimpleDescriptionWithTagsAndRestrictions(Style.Colour("ink")))
            .Where(text => text.Contains('<'))
            .DistinctBy(text => text[text.IndexOf('<')..text.IndexOf('>')])];
        foreach ((int number, string[] page) in lines.Chunk(14).Index())
        {
            screen.DestroyChildren();
            SceneObject sheet = Content.Load<SceneObject>("ui/panel")!.Copy(screen);
            Label label = Content.Load<Label>("ui/label")!.Copy(sheet.Transform);
            (label.Text, label.Size, label.Wrap) = (string.Join('\n', page), 26f, false);
            Player.Wait(0.2f);
            Picture($"page {number + 1}");
        }
    }

    [Journey]
    public void MainObjective()
    {
        var panel = Player.Open<MainObjectiveProgression>();
        Planet planet = LevelManager.Instance[0][0];
        // Two played levels against four numbered markers give the bar value of 0.5 expected
        // below.
        planet[0].Take(2).ToList().ForEach(level => level.PersistentData.LevelPlayed = true);
        Slider bar = panel.GetComponentInChildren<Slider>()!;

        panel.UpdateProgression(planet[0][0], planet[1][0], Content.Load<Sprite>("ui/sprites/soup"));
        Picture("goal");
        Assert.Equal(0.5f, bar.Value, 3);
        Assert.Equal("1234", Numbers());

        // A last level that the walk never reaches.
        panel.UpdateProgression(planet[0][1], planet[0][0], null);
        Step();
        // The range starts at the second level and its end lies before it, so the walk stops with
        // the marker of the start alone.
        Assert.Equal("2", Numbers());

        // Joins the labels in child order, so a marker in the wrong place fails as well as a
        // missing one.
        string Numbers() => string.Concat(bar.Transform.Find("Markers")!.Children.ToArray().Select(marker => marker.GetComponentInChildren<Label>()!.Text));
    }

    /// <summary>
    /// Adds the outer braces, so callers pass bare fields, and calls OnPostLoad by hand before the
    /// quest is used.
    /// </summary>
    private static Quest Task(string fields)
    {
        Quest quest = StaticDataTest.Read<Quest>($"{{ {fields} }}");
        quest.OnPostLoad();
        return quest;
    }

    /// <summary>
    /// The type name is "Quest" plus the enum name, so a kind without a class of that name fails to
    /// load here. The first enemy type is left out, and the boosts are listed by hand, so a new
    /// boost must be added to the array.
    /// </summary>
    private static IEnumerable<Quest> OneOfEverything() =>
        Enum.GetNames<Quest.eQuestType>().Select(kind => $""" "$type": "Quest{kind}" """)
            .Concat(Each(Enum.GetNames<EnemyHandler.eEnemyType>().Skip(1), "ShootXEnemies", "m_EnemyTypeRequired", "m_TypeOfEnemy"))
            .Concat(Each(Enum.GetNames<QuestCollectXPickups.ePickupType>(), "CollectXPickups", "m_PickupTypeRequired", "m_PickupType"))
            .Concat(Each(Enum.GetNames<QuestInteractXObjects.eObjectType>(), "InteractXObjects", "m_ObjectTypeRequired", "m_ObjectType"))
            .Concat(Each(Enum.GetNames<OutfitRarityData.eCostumeRarity>(), "CompleteXLevels", "m_CostumeTypeRequired", "m_CostumeType"))
            .Concat(Enum.GetNames<CharacterManager.eTags>().Select(tag => $""" "$type": "QuestScoreXPoints", "m_CostumeTags": ["{tag}"] """))
            .Concat(new[] { "Shield", "Magnet", "CoinMultiplier", "SpeedBoost", "MultiTarget" }
                .Select(boost => $$""" "$type": "QuestUseConsumable", "m_Boost": { "m_Guid": "{{boost}}" } """))
            .Select(Task);

    /// <summary>
    /// Pairs a switch with one value at a time: for Bat it gives "m_EnemyTypeRequired": true and
    /// "m_TypeOfEnemy": "Bat".
    /// </summary>
    private static IEnumerable<string> Each(IEnumerable<string> values, string kind, string flag, string field) =>
        values.Select(value => $""" "$type": "Quest{kind}", "{flag}": true, "{field}": "{value}" """);
}
