using System.Reflection;
using State = Zimbler.Lifecycle.GameController.State;

namespace Tests;

public sealed class BootTests : BootTest
{
    private const string Funnel = "v2 Soft Launch [Step_, ";

    private static string[] FunnelSteps => [.. OnlineTest.Events.Where(entry => entry.StartsWith(Funnel)).Select(entry => entry[Funnel.Length..^1])];

    private static CanvasImage Fade => UIManager.Instance.Transform.FindInChildren("Fade")!.GetComponent<CanvasImage>()!;

    [Fact]
    public void TheLoadingScreenStaysUntilTheFadeHidesItAndThenTheShipIsThere()
    {
        Player.Launch();
        Step();
        InitialLoadingScreen screen = SceneObject.FindFirst<InitialLoadingScreen>()!;

        // Neither the ship's panel nor the wipe may lie over it.
        RunUntil(() => screen == null || Canvas.GraphicAt(Screen.SafeArea.Centre) != screen.GetComponent<CanvasImage>());
        Assert.Same(Fade, Canvas.GraphicAt(Screen.SafeArea.Centre));
        RunUntil(() => screen == null, 0.3f);

        Assert.Equal(1f, Fade.Alpha);
        Assert.Equal([SceneNames.Interface, SceneNames.RaceTrack, SceneNames.Alignment, SceneNames.PlanetNavigation, SceneNames.Ship], Scenes.Loaded.Select(scene => scene.Name));
        Assert.IsType<ShipHUD>(UIManager.Instance.TopPanel);
        Assert.False(CameraController.Instance.MainCamera.Enabled);
        Assert.InRange(Time.UnscaledNow, 1.25f, 2f);
        Assert.NotSame(Fade, Canvas.GraphicAt(Screen.SafeArea.Centre));
        RunUntil(() => !Fade.SceneObject.ActiveSelf, 0.3f);
    }

    [Fact]
    public void EachStepOfTheFunnelIsReportedOnceAndEveryBootIsCounted()
    {
        BootToShip();
        Assert.Equal(["1: Boot", "2: Connect", "3: Loading", "4: Load Complete"], FunnelSteps);
        Assert.Contains("SessionStart [FirstLaunch, true][Boot, true]", OnlineTest.Events);

        Player.Quit();
        BootToShip();
        Assert.Empty(FunnelSteps);
        Assert.Contains("SessionStart [FirstLaunch, false][Boot, true]", OnlineTest.Events);
        Assert.Equal(2, Settings.Instance.BootCount.Value);
    }

    [Fact]
    public void ANewPlayerBeginsWithTheFirstRunAndLaterBootsEndAboard()
    {
        BeginWithTheFirstRun();
        Player.Launch();
        RunUntil(() => Game != null);
        Assert.True(IsBooting);

        RunUntil(State.Calibration);
        Assert.Equal(["Boot", "Connect", "Loading", "Load Complete"], FunnelSteps);
        Assert.True(!IsBooting && !Scenes.IsLoaded(SceneNames.Ship) && LevelManager.Instance.IsSpecialLevel(Game.CurrentLevelField));
        RunUntil(State.LevelGameplay);
        Player.PlayToFinish();
        RunUntilAboard();

        Player.Quit();
        BootToShip();
        Assert.Equal(["4: Load Complete"], FunnelSteps);
    }

    [Fact]
    public void ALevelThatIsAskedForComesBeforeTheFirstRun()
    {
        BeginWithTheFirstRun();
        StartLevel();
        Assert.Same(LevelManager.Instance.Levels.First(), Game.CurrentLevelField);
    }

    [Theory]
    [InlineData("", "Unable to play boot level as it has not been given a value.")]
    [InlineData("nowhere", "No special level has the GUID nowhere.")]
    public void WithoutAUsableBootLevelANewPlayerComesAboard(string guid, string complaint)
    {
        SetBootLevel(guid);

        BootToShip();

        Assert.Contains(Logged, entry => entry.Message.Contains(complaint));
        if (guid == "")
        {
            ExpectError(complaint);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyThePreferencesOfAnOldInstallAreWiped(bool old)
    {
        Preferences.SetInt(old ? "EarlyAccess01_LoadComplete" : "Other", 1);
        Preferences.SetInt("Kept", 1);

        BootToShip();

        Assert.Equal((old, !old), (GameProgress.Instance.PlayedBeforeWipe.Value, Preferences.HasKey("Kept")));
        Assert.False(Preferences.HasKey("EarlyAccess01_LoadComplete"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyAReturningPlayerHearsTheStingBehindTheLoadingScreen(bool returning)
    {
        if (returning)
        {
            HavePlayedBefore();
        }

        var tape = new SoundTape();
        Stepped += tape.Follow;
        Player.Launch();
        RunUntil(() => Game != null);
        Run(0.5f);
        Stepped -= tape.Follow;

        Assert.True(IsBooting);

        // The ship may be humming already.
        Assert.InRange(Hearing.Left(tape.Frames).Peak(), returning ? 0.1f : 0f, returning ? 0.9f : 0.06f);
        Assert.InRange(Content.Load<AudioClip>("ui/sounds/sting")!.Length, 1f, 2.5f);
        Run(5f, dt: 0.1f);
        Assert.Null(SceneObject.FindFirst<BootStingController>());
    }

    [Fact]
    public void ThreeRestartsLeaveOneOfEverythingAndNeverABareScreen()
    {
        HavePlayedBefore();
        BootToShip();
        Run(5f, dt: 0.1f);
        string[] before = Census();

        for (int i = 0; i < 3; i++)
        {
            GameController old = Game;
            Time.Scale = 0f;
            RestartInitialLoadingService.Restart();
            RunUntil(() => SceneObject.FindFirst<InitialLoadingScreen>() == null);
            Assert.True(old == null && Game != null && Game.state == State.MainMenu, "The loading screen was gone too early.");
            Run(5f, dt: 0.1f);
        }

        Assert.Equal(before, Census());
        Assert.Equal(SavedSpins, GameProgress.Instance.ReplicatorSpins.Value);
        Player.GoDown();
        RunUntil(State.LevelGameplay);
    }

    /// <summary>How many components of each class are alive, and how many listeners each event has that outlives the scenes.</summary>
    private static string[] Census()
    {
        const BindingFlags Any = BindingFlags.Public | BindingFlags.NonPublic;
        List<Component> components = [];
        SceneObject.FindAll(components);
        IEnumerable<(FieldInfo Field, object? Owner)> fields = new[] { typeof(World), typeof(GameController) }
            .SelectMany(type => type.Assembly.GetTypes())
            .Where(type => !type.ContainsGenericParameters && !type.Name.Contains('<'))
            .SelectMany(type => type.GetFields(Any | BindingFlags.Static).Select(field => (field, (object?)null)))
            .Concat(typeof(LocalBackend).GetFields(Any | BindingFlags.Instance).Select(field => (field, (object?)Backend.Client)));

        return
        [
            .. components.CountBy(component => component.GetType().Name).Select(count => $"{count}").Order(),
            .. fields.Where(entry => entry.Field.FieldType.IsSubclassOf(typeof(Delegate)) && entry.Field.DeclaringType != typeof(World))
                .Select(entry => $"{entry.Field.DeclaringType}.{entry.Field.Name}: {((Delegate?)entry.Field.GetValue(entry.Owner))?.GetInvocationList().Length}"),
        ];
    }
}
