/*
 * Runs the LoadGameConfiguration job against a scripted backend and checks what ends up in the
 * saved configuration, the speed data and the bundle data. A test first fills Server.Properties
 * and Server.Scripts, then calls RunJob, and then reads the shared instances that the job has
 * changed. The RunJob overload with an argument installs its own ABTestLevels script, replacing an
 * earlier one, and answers the two attributes that the request carried. The last test leaves the
 * job out and calls the table readers directly.
 */
namespace Tests;

public sealed class GameConfigurationTests : SaveTest
{
    private static GameConfigurationData Saved => GameConfigurationData.Instance;

    /// <summary>
    /// The life count becomes 7 only when the lives flag is true. Otherwise the 3 saved beforehand
    /// stays.
    /// </summary>
    [Theory]
    [InlineData("true", "true", 7)]
    [InlineData("false", "true", 3)]
    [InlineData("false", "false", 3)]
    public void TheLivesTestNamesTheGroupBeforeTheSpeedTest(string lives, string speed, int expectedLives)
    {
        Saved.NumberLifes = 3;
        // With this script failing, the group name can come only from LifesData, SpeedData or the
        // default.
        Server.Scripts["ABTestLevels"] = _ => BackendReply.Failure("no");
        Server.Properties["GameConfiguration"] = $$"""
            {
              "LifesData": { "Lifes": 7, "ABName": "L", "IsABTest": {{lives}} },
              "SpeedData": { "ABName": "S", "IsABTest": {{speed}}, "data": [{ "Name": "a", "MaxVelocity": 30 }, { "Name": "b" }, { "Name": "b" }] }
            }
            """;

        RunJob();

        Assert.Equal(lives == "true" ? "L" : speed == "true" ? "S" : "Default", Saved.ABName);
        Assert.Equal(expectedLives, Saved.NumberLifes.Value);
        Assert.Equal(30, SpeedMetaData.Instance.GetLevelData("a")!.MaxVelocity);
        // The name "b" is listed twice and looks up as null, while "a", listed once, is found.
        Assert.Null(SpeedMetaData.Instance.GetLevelData("b"));
        Assert.True(Saved.GetAdInfoData("LivesOver")!.enable);
    }

    [Fact]
    public void AnAssignedTestFetchesItsTablesAndItsCodeGoesBackAtTheNextBoot()
    {
        Settings.Instance.BootCount = 1;
        Server.Properties["SpeedMetaABTeste"] = """{ "data": [{ "Name": "a", "MinVelocity": 5 }] }""";
        Server.Properties["ABTestLevels"] = """{ "levels": [{ "id": "a", "bundleName": "other" }] }""";
        // The request goes out before its reply is stored, so it carries code 0 although the reply
        // assigns 4.
        Assert.Equal((1, 0), RunJob("""{ "ABTest": true, "ABName": "X", "ABTestCode": 4, "ABSpeedTestOn": true, "ABLevelTestOn": true }"""));
        Assert.Equal(("X", "other", 5f), (Saved.ABName.Value, Saved.GetBundleData("a")!.bundleName, SpeedMetaData.Instance.GetLevelData("a")!.MinVelocity));

        Settings.Instance.BootCount = 2;
        Save(force: true);
        NextStart();
        Load();

        // The request now carries the 4 from the first run. Since ABTest is false, the name X is
        // ignored and becomes Default, yet the code and the level flag stay.
        Assert.Equal((0, 4), RunJob("""{ "ABTest": false, "ABName": "X" }"""));
        Assert.Equal(("Default", 4, true), (Saved.ABName.Value, Saved.ABTestCode.Value, Saved.ABLevelTestOn.Value));
        Assert.Null(Saved.GetBundleData("a"));
    }

    [Theory]
    [InlineData("unavailable", 0)]
    [InlineData("never signed in", 10)]
    [InlineData("no network", 0)]
    public void WithoutTheBackendTheBootGoesOnWithTheSavedValues(string trouble, int seconds)
    {
        World.Doors.DataFolder = new MemoryDataFolder();
        NextStart(signedIn: trouble == "no network");
        Server.Available = trouble != "unavailable";
        Machine.Reachability = trouble == "no network" ? Reachability.None : Reachability.LocalNetwork;
        Server.Received += request => Assert.Fail("A request was sent.");
        Saved.ABName = "Old";

        RunJob();

        // Only the player who never signed in costs the boot ten seconds; the other two troubles
        // end the job within half a second.
        Assert.InRange(Clock.Seconds, seconds, seconds + 0.5);
        Assert.Equal("Old", Saved.ABName);
        Assert.True(SpeedMetaData.Instance == null && Saved.GetAdInfoData("LivesOver") == null);
    }

    [Fact]
    public void AConfigurationThatDoesNotFitIsReportedAndTheBootGoesOn()
    {
        Server.Properties["GameConfiguration"] = """{ "LifesData": { "Lifes": "many", "IsABTest": true } }""";

        RunJob();

        ExpectError("cannot be read");
        Assert.False(Saved.ABLifesTestOn);
    }

    [Fact]
    public void TheTableReadersDropRowsWithoutAGuid()
    {
        // The first line is skipped as a heading. The next row has an empty third column and the
        // last has only three columns, so both are dropped. In the remaining row "fast" is no
        // number and reads as 0.
        LevelData tabbed = Assert.Single(new LevelDatasTSVDeserializer().Deserialize("h\th\th\th\th\th\nA\tB\t\tx\t1\t2\r\nA\tB\tG\tx\t1.5\tfast\nA\tB\tH"));
        LevelData json = Assert.Single(new LevelDatasJsonDeserializer().Deserialize("""[{ "GUID": "" }, { "GUID": "G" }]"""));

        Assert.Equal(("A", "G", 1.5f, 0f, "G"), (tabbed.SectorName, tabbed.GUID, tabbed.MinVelocity, tabbed.MaxVelocity, json.GUID));
    }

    /// <summary>Answers what the game told the backend about the player.</summary>
    private (int? IsNew, int? Code) RunJob(string assignment)
    {
        (int?, int?) told = default;
        Server.Scripts["ABTestLevels"] = request =>
        {
            // If the job sends no request, both values stay null.
            told = (request.Attributes.GetInt("isNewPlayer"), request.Attributes.GetInt("ABTestCode"));
            return BackendReply.Success(ScriptData.Parse(assignment));
        };
        RunJob();
        return told;
    }

    private void RunJob()
    {
        var job = new LoadGameConfiguration();
        TimeUtils.Run(job.Run());
        RunUntil(() => job.IsComplete);
        Step(3);
    }
}
