/*
 * Exercises requests, script data and sign-in against a local backend whose availability, latency,
 * silence and failures the tests set. Requests complete through callbacks as simulated time
 * advances, so a test sends, runs the clock and then looks at the outcome. The controller tests
 * start the services first and count what was sent. Order matters when the server's state is set,
 * because becoming available can itself set off a sign-in.
 */
namespace Tests;

public sealed class BackendTests : OnlineTest
{
    private int SignInsSent => Sent.OfType<DeviceAuthenticationRequest>().Count();

    [Theory]
    [InlineData("healthy", null)]
    [InlineData("slow", null)]
    [InlineData("too slow", "timeout")]
    [InlineData("silent", "timeout")]
    [InlineData("failing", "failing")]
    [InlineData("unavailable", "unavailable")]
    public void Every_request_completes_once_whatever_the_backend_does(string mood, string? error)
    {
        Server.Available = mood != "unavailable";
        // The limit lies between these two latencies: a reply after 9 seconds still counts, one
        // after 11 comes as a timeout.
        Server.Latency = mood switch { "slow" => 9f, "too slow" => 11f, _ => 0f };
        (Server.Silent, Server.Failing) = (mood == "silent", mood == "failing");

        BackendReply reply = Ask(new GetPropertyRequest("AD_Infos"));

        // A reply without errors gives null all the way through, which matches the null expected
        // for "healthy" and "slow".
        Assert.Equal(error, ScriptData.Parse(reply.Errors)?.GetString("error"));
        Assert.Equal(error == null ? 4 : null, reply.Property?.GetObjectList("data")?.Count);
    }

    [Fact]
    public void A_limit_of_the_request_wins_over_the_senders()
    {
        Server.Silent = true;
        string outcome = "";
        // The request's own 500 milliseconds stand against the sender's 5000, so after 0.6 seconds
        // the error must have come, and only once.
        new LogEventRequest("Any") { TimeLimit = 500 }.Send(_ => outcome += "success", _ => outcome += "error", 5000);
        Run(0.6f);
        Assert.Equal("error", outcome);
    }

    [Fact]
    public void Script_data_reads_what_is_missing_or_of_another_type_as_nothing()
    {
        ScriptData data = ScriptData.Parse("""{ "big": 5000000000, "text": "7", "list": [1, {}], "none": null }""")!;

        // 5000000000 is beyond the int maximum of 2147483647 and reads as null instead of wrapping
        // round; the text "7" is not converted to a number either.
        Assert.Equal((5000000000, null, null, null), (data.GetLong("big"), data.GetInt("big"), data.GetInt("text"), data.GetString("big")));
        // The list holds a number and an object, and only the object is counted.
        Assert.Equal((1, null, null), (data.GetObjectList("list")!.Count, data.GetObject("none"), data.GetBoolean("absent")));
        // An array at the root, cut-off text, empty text, a repeated key and half a surrogate pair
        // are all refused with null, not with an exception.
        Assert.All(["[]", "{", "", """{ "a": 1, "a": 2 }""", """{ "a": "\uD800" }"""], text => Assert.Null(ScriptData.Parse(text)));
    }

    /// <summary>
    /// The text must come back character for character, so key order, number format and the
    /// unescaped é all have to survive.
    /// </summary>
    [Theory]
    [InlineData("""{"number":-5000000000,"fraction":0.25,"text":"é \"7\"","yes":true,"nothing":null,"list":[1,[],{"in":{}}]}""")]
    public void Script_data_writes_what_it_has_read(string json) => Assert.Equal(json, ScriptData.Parse(json)!.JSON);

    [Fact]
    public void A_reply_that_comes_too_late_completes_no_later_request()
    {
        (Server.Available, Server.Latency) = (true, 1f);
        List<string> outcomes = [];
        void Send(string name, int limit) => new GetPropertyRequest("AD_Infos").Send(_ => outcomes.Add(name), _ => outcomes.Add($"no {name}"), limit);

        // Replies take 1 second, so this request fails at 0.5 and its reply still arrives at 1.0.
        Send("first", 500);
        Run(0.8f, 0.1f);
        Send("second", 5000);
        // The clock goes from 0.8 to 1.3, past the first request's late reply but short of the
        // second's at 1.8, so nothing may complete here.
        Run(0.5f, 0.1f);
        Assert.Equal(["no first"], outcomes);

        Send("third", 5000);
        // From 1.3 to 3.3, which covers the second reply at 1.8 and the third at 2.3.
        Run(2f, 0.1f);
        Assert.Equal(["no first", "second", "third"], outcomes);
    }

    [Fact]
    public void The_player_and_the_saves_are_kept_and_no_name_leaves_the_folder()
    {
        Server.Available = true;
        Assert.True(Ask(new LogEventRequest("SetSaveData").With("Name", "a").With("Data", "x")).HasErrors);
        SignIn();
        // The name climbs out of the folder if used as a path; the save must still land as a
        // single file under backend/saves and be found again by the same name.
        Assert.False(Ask(new LogEventRequest("SetSaveData").With("Name", "../../comp.sav").With("Data", "QQ==")).HasErrors);
        Assert.Single(DataFolder.List("backend/saves"));

        Restart();
        RunUntil(() => Backend.Client.Available, 1f);
        Assert.Equal(Server.UserId, Backend.Client.UserId);
        Assert.Equal("QQ==", Ask(new LogEventRequest("GetSaveData").With("Name", "../../comp.sav")).ScriptData!.GetString("Data"));
    }

    [Fact]
    public void The_device_signs_in_only_after_the_social_sign_in_failed_and_only_once_at_a_time()
    {
        StartServices();
        Server.Available = true;
        // This is longer than two retry periods of thirty seconds, so the zero below also shows
        // that no timer signs the device in while the social sign-in has not failed.
        Run(65f, 0.1f);
        Server.Available = false;
        GameSparksController.Instance.FacebookAuthenticationFailed = true;
        GameSparksController.Instance.AuthenticateDevice();
        Assert.Equal(0, SignInsSent);

        Server.Available = true;
        // Becoming available already starts a sign-in now that the flag is set, so this call comes
        // on top of one under way and must not send another.
        GameSparksController.Instance.AuthenticateDevice();
        Step();

        Assert.Equal(1, SignInsSent);
        Assert.Equal(Server.UserId, GameSparksController.Instance.GameSparksManager!.authenticationData!.UserId);
    }

    [Fact]
    public void A_failed_sign_in_is_tried_again_after_thirty_seconds()
    {
        StartServices();
        GameSparksController.Instance.FacebookAuthenticationFailed = true;
        (Server.Failing, Server.Available) = (true, true);
        // The sign-in went out when the server became available and has already met the failure,
        // so clearing it now helps only the next attempt.
        Server.Failing = false;
        Run(29f, 0.1f);
        ExpectError("[GameSparksManager] Authentication Error: ");
        Assert.Null(GameSparksController.Instance.GameSparksManager!.authenticationData);

        // 29 seconds were too few for a new attempt; these two carry the clock past thirty.
        Run(2f, 0.1f);
        Assert.True(Server.Authenticated);
    }

    [Fact]
    public void Destroyed_services_no_longer_react()
    {
        SceneObject services = StartServices();
        GameSparksController.Instance.FacebookAuthenticationFailed = true;
        services.Destroy();
        Step();
        // Cleared so that the last check sees only what is logged after the services are gone.
        Logged.Clear();

        SignIn();

        // The one request is the test's own sign-in; a surviving controller would add to it.
        Assert.Single(Sent);
        Assert.Empty(Logged);
    }

    [Fact]
    public void A_controller_without_a_manager_fails_without_crashing()
    {
        Spawn<GameSparksController>().FacebookAuthenticationFailed = true;
        Server.Available = true;

        ExpectError("GameSparksController: Could not find GameSparksManager component, failing initialization.");
        Assert.Contains(Logged, entry => entry.Message == "GameSparksController: Device failed authentication.");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_start_up_ends_with_or_without_a_backend(bool available)
    {
        StartServices();
        LoadingService startUp = InitServicesLoadingService.Load(3f);
        Step(3);
        Server.Available = available;
        // With a backend the start-up has to finish almost at once; without one it may use up its
        // 3 seconds but no more than a little beyond.
        RunUntil(() => startUp.IsComplete, available ? 0.2f : 3.2f);
        Step(2);

        Assert.Equal((available, available), (Server.Authenticated, ServerTimeCheck.LocalTimeIsCorrect));
        ScriptData? config = GameSparksController.Instance.GameSparksManager!.authenticationData?.ScriptData?.GetObject("configData");
        Assert.Equal(available ? BuildTool.BuildInfo.AppInfo.VersionId : null, config?.GetString("Android_MinimumClientVersion"));
    }

    [Fact]
    public void The_id_label_follows_the_sign_in_while_it_is_enabled()
    {
        Label[] labels = [Spawn<Label>(), Spawn<Label>()];
        labels[0].SceneObject.AddComponent<GameSparksUserIdDisplay>();
        // The disabled display must leave its label empty although the same sign-in reaches the
        // other one.
        labels[1].SceneObject.AddComponent<GameSparksUserIdDisplay>().Enabled = false;

        SignIn();

        Assert.Equal([Server.UserId, ""], labels.Select(label => label.Text));
    }
}
