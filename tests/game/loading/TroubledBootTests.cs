/*
 * Boots the game with something wrong and checks that it ends in play or at a popup. A troubled
 * backend must not keep the player from the ship, while a broken scene or manifest must lead to a
 * restart button that works once the file is mended. RestartUntilMended drives those cases with an
 * action that undoes the damage. The remaining tests cover the demand for a newer version.
 */
namespace Tests;

/// <summary>No boot hangs: it ends in the game, or at a popup that says what is wrong.</summary>
public sealed class TroubledBootTests : BootTest
{
    public static TheoryData<string, bool> Moods => new()
    {
        { "away", false }, { "silent", false }, { "slow", false }, { "failing", false },
        { "away", true }, { "silent", true }, { "slow", true }, { "failing", true },
    };

    [Theory]
    [MemberData(nameof(Moods))]
    public void WhateverTheBackendDoesTheGameReachesTheShipOnItsOwnData(string mood, bool returning)
    {
        if (returning)
        {
            HavePlayedBefore();
        }

        Backend.Client = new LocalBackend
        {
            Available = mood != "away",
            Silent = mood == "silent",
            Failing = mood == "failing",
            Latency = mood == "slow" ? 4f : 0f,
        };
        Player.Launch();
        // An absent backend must be noticed quickly, while one that is silent, slow or failing
        // gets far longer.
        RunUntilAboard(seconds: mood == "away" ? 8f : 70f);

        // A returning player must find the saved spins, and a new one must not have them.
        Assert.Equal(returning, GameProgress.Instance.ReplicatorSpins.Value == SavedSpins);
        if (mood is "silent" or "failing")
        {
            ExpectError("\"error\":");
        }

        Player.GoDown();
        RunUntil(GameController.State.LevelGameplay);
    }

    [Fact]
    public void ABackendThatComesAfterTheBootSignsTheDeviceIn()
    {
        var backend = new LocalBackend();
        Backend.Client = backend;
        BootToShip();

        // Availability changes only after the ship is reached, so the sign-in has to come from a
        // later attempt and not from the boot.
        backend.Available = true;

        RunUntil(() => backend.Authenticated, 1f);
    }

    [Theory]
    [InlineData(SceneNames.Interface, false)]
    [InlineData(SceneNames.RaceTrack, false)]
    [InlineData(SceneNames.Ship, false)]
    [InlineData(SceneNames.RaceTrack, true)]
    [InlineData(SceneNames.Alignment, true)]
    public void AMissingSceneAsksForARestartUntilItIsBack(string scene, bool firstRun)
    {
        if (firstRun)
        {
            BeginWithTheFirstRun();
        }

        // BreakScene runs while the arguments are evaluated, so the scene is already broken when
        // RestartUntilMended launches the game. What it returns is the way to mend it.
        RestartUntilMended(BreakScene(scene), "There is no scene", firstRun);
    }

    [Fact]
    public void SoDoesASceneThatCannotBeRead() => RestartUntilMended(BreakScene(SceneNames.Ship, "{ \"objects\": ["), "Game_Ship");

    [Fact]
    public void SoDoesALocalManifestThatCannotBeRead()
    {
        byte[] sound = "{ \"BundlesWithVariants\": [], \"BundleDependencies\": [], \"BundleHashes\": [] }"u8.ToArray();
        // The first 30 bytes end in the middle of the object, so the file exists but is not valid
        // JSON.
        World.Doors.LocalBundles.Replace(NimbralManifest.FileName, sound[..30]);
        Player.FramesPerSecond = 20f;

        RestartUntilMended(() => World.Doors.LocalBundles.Replace(NimbralManifest.FileName, sound), "Manifest");
    }

    /// <summary>
    /// Parts are compared as numbers: 9 is less than 10. A missing part counts as 0, and a fourth
    /// is ignored. The 1.2.1000 rows rule out folding the parts into one number by thousands, where
    /// 2 * 1000 + 1000 would equal 3 * 1000. Without a minimum nothing is older.
    /// </summary>
    [Theory]
    [InlineData("1.2.3", "1.2.3", false)]
    [InlineData("1.2.3", "1.2.4", true)]
    [InlineData("1.9.9", "1.10.0", true)]
    [InlineData("1.2.1000", "1.3.0", true)]
    [InlineData("1.3.0", "1.2.1000", false)]
    [InlineData("1.2", "1.2.0", false)]
    [InlineData("1.2", "1.2.1", true)]
    [InlineData("1.2.3", "1.2.3.9", false)]
    [InlineData("1.x.5", "1.0.5", false)]
    [InlineData("0.0.0", null, false)]
    public void VersionsAreComparedPartByPart(string version, string? minimum, bool older) =>
        Assert.Equal(older, CheckForUpdate.IsOlder(version, minimum));

    [Fact]
    public void AVersionThatIsTooOldStopsAtTheUpdatePopup()
    {
        DemandVersion("999.0.0", "https://example.org/zimbler");
        Player.Launch();

        Player.Click("Update");
        Player.Press(Key.Escape);
        // Neither Escape nor a minute of waiting may get past the popup: the button stays, no game
        // exists, and the link was opened exactly once.
        Run(60f, dt: 0.1f);

        Assert.Equal(["https://example.org/zimbler"], ((MemoryDevice)World.Doors.Device).OpenedLinks);
        Assert.True(Player.CanClick("Update") && Game == null);
        Assert.Equal(LocalisationEnum.ContactingServer, InitialLoadingScreen.Instance!.Hint);
    }

    [Fact]
    public void AConfigurationWithAnErrorDemandsNothing()
    {
        // The version demanded would stop the boot, but an error in the same data makes the check
        // ignore it.
        DemandVersion("999.0.0").ConfigData.Add("error", "no such game");
        BootToShip();
        ExpectError("[CheckForUpdate] Error with config data: no such game");
    }

    /// <summary>
    /// The first restart happens while the damage is still there, so the question has to come back;
    /// mend runs only before the second.
    /// </summary>
    private void RestartUntilMended(Action mend, string error, bool firstRun = false)
    {
        Player.Launch();
        Player.DoubleClicksAfter = 0f;
        Player.Click("Restart");
        // Checked without a frame in between: the button must be gone at once, so that the wait
        // below sees a new question and not the old one.
        Assert.False(Player.CanClick("Restart"));
        Player.WaitUntil(() => Player.CanClick("Restart"));
        Assert.Equal(2, ExpectError("RESET THE GAME"));
        ExpectError(error);

        mend();
        Player.Click("Restart");
        Player.WaitUntil(() => SceneObject.FindFirst<InitialLoadingScreen>() == null);
        // A first run goes straight into the level, so there is no ship to go down from.
        if (!firstRun)
        {
            Player.GoDown();
        }

        RunUntil(GameController.State.LevelGameplay);
    }
}
