/*
 * Plays and inspects small courses with known trouble in them, to show that LevelStock and the
 * runs of JudgingTest report that trouble and nothing else. Lay or AddFile has to come before the
 * level is built, because they put the course or the quest data where the game reads it. After
 * that a test compares the problems, falls, surprises or open missions with what the course was
 * made to give. Seeds are fixed, so a player of the same limits can be compared across runs.
 */
namespace Tests;

/// <summary>The judges are tried on small courses that stand in for shipped ones.</summary>
public sealed class JudgeTests : JudgingTest
{
    private const string WithFiveBeans = "solarsystem01-world1-level2";

    [Fact]
    public void WhatDiffersFromTheDataIsNamedWithItsRow()
    {
        // The second and third lines both carry number 1, number 2 is left out, and 5 is one too
        // high for a level with five beans, so that each kind of complaint in Numbered comes up.
        Lay(WithFiveBeans, """
            Wide bean:0 set
            Wide bean:1
            Wide CurrencyB_Bean { "name": "Bean-1" } arc:CoinRing
            Wide bean:3 crew
            Wide bean:4 CurrencyB_Bean
            Wide bean:5 blue:0
            """);

        // The order matters, as the sequences are compared item by item: beans by row and then the
        // absent ones, secrets, crew, blue coins, the place of the crew, and shortages last. The
        // finish is in row 7, so the crew belongs in row 5.
        string[] problems =
        [
            "row 3: bean:1 is already in row 2",
            "row 5: CurrencyB_Bean has no number: write bean:0",
            "row 6: bean:5 is beyond the 5 that the level has, counted from 0",
            "bean:2 is in no row, but the level should have 5",
            "secret:0 is in no row, but the level should have 1",
            "row 4: crew:0 is beyond the 0 that the level has, counted from 0",
            "row 6: blue:0 is beyond the 0 that the level has, counted from 0",
            "row 4: the crew should wait in row 5, two before the finish",
            "it has 13 coins, and needs 90",
            "it has 1 sets, and needs 4",
        ];
        Assert.Equal(problems.Select(problem => $"{WithFiveBeans}: {problem}"), new LevelStock(WithFiveBeans).Problems());
    }

    [Fact]
    public void WhatIsOutOfReachIsNamed()
    {
        // Turns a star for coins into one for Resource4, which is what makes LevelStock expect
        // seven blue coins, 0 to 6.
        AddFile("data/quests/stars.json", Files.Read("data/quests/stars.json")!.Replace("\"n\": 60, \"what\": \"Coin\"", "\"n\": 1, \"what\": \"Resource4\""));
        Lay(WithFiveBeans, "Wide\nWide bean:0\nWide blue:0\nWide bean:1@0,30\nWide blue:1@0,30");

        Assert.Contains($"{WithFiveBeans}: blue:6 is in no row, but the level should have 7", new LevelStock(WithFiveBeans).Problems());
        // Bean 2 to bean 4 are not listed here, because Missing names just those pickups that lie
        // in the course. The two at height 30 do lie there, but he cannot get them.
        Assert.Equal(
            ["Bean-1 in row 4", "Blue-1 in row 5", "the star Level-0-0-2-Flawless"],
            WhatCannotBeHad(WithFiveBeans));
    }

    [Fact]
    public void HeDressesForMissionsAndNamesThoseThatHeCannotMeet()
    {
        // The edits bring in missions that need a boost, a Festive outfit at night, and an outfit
        // of level 2, so that TakeBoosts and both halves of DressFor have work to do.
        AddFile("data/quests/mossbell.json", Files.Read("data/quests/mossbell.json")!
            .Replace("\"Levels\", \"n\": 2 }", "\"Boosted\", \"n\": 1, \"what\": \"Magnet\" }")
            .Replace("150,", "2, \"m_CostumeTags\": [\"Festive\"], \"m_TimeOfDayRequired\": true, \"m_TimeOfDay\": \"Night\",")
            .Replace("\"Multiplier\", \"n\": 3", "\"Collect\", \"n\": 1, \"what\": \"Coin\", \"m_CostumeLevelRequired\": true, \"m_CostumeLevel\": 2"));
        Sector sector = LevelManager.Instance[0][0][0];
        sector.ToList().ForEach(level => Lay(Path.GetFileNameWithoutExtension(level.Path)!, "Wide coins\nWide"));

        // Single makes sure that the dressed and boosted missions were met: one mission is left,
        // with none of its 6 parts done.
        Assert.EndsWith("(0 of 6)", Assert.Single(MissionsLeftOpen(sector)));
    }

    [Theory]
    [InlineData("movers")]
    [InlineData("triggers")]
    [InlineData("paint")]
    [InlineData("enemies")]
    [InlineData("chases")]
    [InlineData("ride")]
    [InlineData("arena")]
    [InlineData("pool")]
    public void APersonCopesWithAllThatLevelsAreMadeOf(string course)
    {
        Outing outing = PlayAfresh($"proving-{course}", SimulatedLimits.Person, seed: 0);

        Assert.True(outing.Flawless, $"He fell after row {Outing.RowsOfFalls([outing])}.");
    }

    [Theory]
    [InlineData("switch shot opens:#gate\nbrief-gate:2#gate")]
    [InlineData("red-switch shot shows:#gate\ngate#gate")]
    public void OnARideHeWaitsForTheMomentAndLeavesRedSwitchesAloneUnlessHeIsHasty(string rows)
    {
        // Without OtherTimeOfDay, Start does not look a level up among the shipped ones, so a
        // course with a name of its own can be played.
        AddFile("levels/trial.course", $"* ride speed:22\nride-camera\n-\n-\n-\n-\n-\n{rows}\n-\nFinish@0,-2 | volume finishes");

        Assert.True(PlayAfresh("trial", SimulatedLimits.Person, seed: 0).Flawless);
        // Seeds 0 to 8 are tried until one run goes wrong. This proves that the course does punish
        // haste, without which the flawless run above would say little.
        Assert.Contains(Enumerable.Range(0, 9), seed => !PlayAfresh("trial", SimulatedLimits.Clumsy with { Haste = 4f }, seed).Flawless);
    }

    [Fact]
    public void ADangerThatComesFromOutOfSightIsNamed()
    {
        // The Bramble in row 4 stands still and must not be named; the one in row 6 comes from 60
        // to the side, beyond what a tall window shows.
        Lay(FirstLevelScene, "Wide\nWide\nWide\nWide Bramble@4\nWide\nWide Bramble@4 comes:x=60,rows=2\nWide");

        Assert.EndsWith("in row 6", Assert.Single(PlayAfresh(FirstLevelScene, SimulatedLimits.Person, seed: 0, Hardship.TallWindow).Surprises));
    }

    [Fact]
    public void AStraightWayPlaysItself()
    {
        Lay(FirstLevelScene, "Wide\nWide");

        Assert.True(FinishesUnsteered(FirstLevelScene, clicking: false));
    }

    [Fact]
    public void HeNeedsTimeToSeeAPlatformThatComesLate()
    {
        Lay(FirstLevelScene, "Wide\nWide\nWide | volume@0,0,8 shows:#late\nSmall#late 5 off\nWide");

        Assert.True(PlayAfresh(FirstLevelScene, new SimulatedLimits(Reaction: 0f, AimError: 0f), seed: 0).Flawless);
        // Row 3 is where he last stood before the late platform in row 4. There are six entries
        // because PlayOut stops once the falls exceed the five continues.
        Assert.Equal([3, 3, 3, 3, 3, 3], PlayAfresh(FirstLevelScene, new SimulatedLimits(Reaction: 0.6f, AimError: 0f), seed: 0).Falls);
    }

    [Fact]
    public void HisAimCostsHimTinyPlatforms()
    {
        // This gives eight tiny platforms, in rows 2 to 9, that swap sides. The two runs below
        // differ in AimError alone, so the falls can be put down to his aim.
        Lay(FirstLevelScene, "Wide\n" + string.Concat(Enumerable.Repeat("Small -2 size:0.3\nSmall 2 size:0.3\n", 4)) + "Wide");

        Assert.True(PlayAfresh(FirstLevelScene, SimulatedLimits.Clumsy with { AimError = 0f }, seed: 0).Flawless);
        Assert.NotEmpty(PlayAfresh(FirstLevelScene, SimulatedLimits.Clumsy, seed: 0).Falls);
    }

    [Fact]
    public void HisMouseIsNeverFasterThanAHand()
    {
        Lay(FirstLevelScene, "Wide\nWide\nWide -6\nWide 6\nWide -6\nWide");
        Player.StartLevel(FirstLevelScene);
        Player.Limit(SimulatedLimits.Person, seed: 0);
        Player.PlayToRow(1);
        (float before, float fastest) = (Input.MousePosition.X, 0f);
        // The right side is worked out in full before anything is assigned, so the new position is
        // measured against that of the step before.
        Stepped += () => (before, fastest) = (Input.MousePosition.X, MathF.Max(fastest, MathF.Abs(Input.MousePosition.X - before)));

        Player.PlayToRow(6);

        // The fastest move in screen widths per second: 30 pixels of 1000 in a step of 0.02
        // seconds would be 1.5. Equality also demands that the limit is reached, which the wide
        // swings between -6 and 6 provoke.
        Assert.Equal(1.5f, fastest / Screen.Width / FrameTime, 0.01f);
    }

    /// <summary>
    /// StartLine is row 0, so the first line of the given rows is row 1, and the numbers in the
    /// expected messages count from there.
    /// </summary>
    private void Lay(string level, string rows) => AddFile($"levels/{level}.course", $"* run\nStartLine\n{rows}\nFinish");
}
