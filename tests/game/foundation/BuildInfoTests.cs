/*
 * Checks how build metadata is read and reported: typed lookups in a key/value list, fallbacks for
 * missing or cut-off JSON, the build number, the editor version check and where credentials come
 * from. Each test puts its files, settings or environment values in place first and only then
 * reads BuildTool.BuildInfo or spawns the component. Complaints are compared afterwards through
 * Logged or ExpectError.
 */
namespace Tests;

public sealed class BuildInfoTests : WorldTest
{
    private const string Resource = "Resources/BuildInfo.json";

    [Fact]
    public void The_shipped_build_has_every_key_and_no_secret()
    {
        BuildInfoData build = BuildTool.BuildInfo;

        Assert.Matches(@"^\d+\.\d+\.\d+$", build.AppInfo.VersionId);
        // Reflection walks the public static fields, so a key added to GameInfoKeys without an
        // entry in the shipped build fails here.
        Assert.All(typeof(GameInfoKeys).GetFields(), key => Assert.Contains(build.GameInfo, entry => entry.Key.Equals(key.GetValue(null))));
        Assert.All(GameInfoKeys.Credentials, key => Assert.Empty(build.GetStringValue(key)));
    }

    [Fact]
    public void Typed_reads_take_the_first_entry_and_warn_of_what_does_not_parse()
    {
        // "a" appears twice to show that the first entry wins, and its padding shows that spaces
        // around a bool are accepted.
        AddFile(Resource, """
            { "GameInfo": [{ "Key": "a", "Value": " True " }, { "Key": "a", "Value": "false" }, { "Key": "b", "Value": "friday" }] }
            """);
        BuildInfoData build = BuildTool.BuildInfo;

        Assert.Equal((true, DayOfWeek.Friday), (build.GetBoolValue("a"), build.GetEnumValue<DayOfWeek>("b")));
        Assert.Equal((false, 0), (build.GetBoolValue("b"), build.GetIntValue("c")));
        // "b" is present but is no bool, so it gives one warning; "c" is absent, so the lookup
        // warns first and the parse of its result warns again.
        Assert.Equal(
            ["GetValueWarning[b]: Could not parse string to bool", "Has no key[c]", "GetValueWarning[c]: Could not parse string to integer"],
            Logged.Where(entry => entry.Level == LogLevel.Warning).Select(entry => entry.Message));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("{ \"Name\": ")]
    public void A_missing_or_broken_file_gives_defaults_and_one_error(string? text)
    {
        AddFile(Resource, text);

        Assert.Equal("Has no name", BuildTool.BuildInfo.Name);
        Assert.NotEmpty(BuildTool.BuildInfo.AppInfo.VersionId);
        // BuildInfo is read twice above, yet one error is expected, so a failed load must not be
        // reported again on the next read.
        Assert.Equal(1, ExpectError("[BuildTool]"));
    }

    [Theory]
    [InlineData("""{ "buildNumber": 123 }""", null)]
    [InlineData("{", "[Application] buildInformation does not contain 'buildNumber' entry")]
    [InlineData(null, "[Application] buildInformation text asset missing. No build numbers available")]
    public void The_build_number_is_read_or_missed(string? text, string? error)
    {
        AddFile("Resources/buildInformation.json", text);
        var log = Spawn<ZoriredLog>();
        Step();

        // Both failures leave Version empty; only the error text tells a missing file from one
        // without the entry.
        Assert.Equal(error == null ? "123" : "", log.Version);
        if (error != null)
        {
            ExpectError(error);
        }
    }

    [Fact]
    public void Only_an_editor_of_another_version_is_complained_of()
    {
        foreach (string? version in new[] { null, "1.0.0", "0.9.0" })
        {
            Authoring.EditorVersion = version;
            Spawn<EditorVersionCheck>();
            Step();
        }

        ExpectError("This is version 0.9.0; the project expects 1.0.0.");
    }

    [Fact]
    public void Credentials_come_from_the_player_and_never_go_back_into_a_build()
    {
        // The file holds both credentials and the environment only the password, so the last
        // assertion shows the environment taking precedence.
        DataFolder.Replace("settings.json", """{ "server.assetbundle.username": "file-secret", "server.assetbundle.password": "x" }""");
        ((MemoryDevice)World.Doors.Device).EnvironmentVariables["ZIMBLER_SERVER_ASSETBUNDLE_PASSWORD"] = "env-secret";
        BuildInfoData build = BuildTool.BuildInfo;
        build.AppInfo.AndroidKeystorePass = "signing-secret";

        // The values share one suffix, so a single search covers file, environment and keystore;
        // the assertions below prove that the credentials were loaded in the object just
        // serialised.
        Assert.DoesNotContain("-secret", BuildTool.SerializeBuildInfo(build));
        Assert.Equal("file-secret", build.GetStringValue(GameInfoKeys.ServerAssetBundleUsername));
        Assert.Equal("env-secret", build.GetStringValue(GameInfoKeys.ServerAssetBundlePassword));
    }
}
