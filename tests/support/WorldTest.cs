using Zimbler;

namespace Tests;

/// <summary>A fresh world with the real content and a clock that the test holds. An error that nobody expected fails the test.</summary>
public abstract class WorldTest : IDisposable
{
    protected const float FrameTime = 1f / 60f;

    private const string LandingScene = "scenes/Game_Landing.scene";
    private const string FirstRunGuid = "specialsystemworld0sector0level0";
    private const string NoFirstRun = "no-first-run";

    private static readonly ReadOnceContentSource s_ShippedContent = new(FolderContentSource.NearProgram());

    private readonly List<LogEntry> m_Unexpected = [];
    private readonly List<string> m_Blemishes = [];
    private TestPlayer? m_Player;

    static WorldTest()
    {
        ZimblerGame.RegisterContentTypes();
        ContentTypes.Register(typeof(WorldTest).Assembly);
    }

    protected WorldTest()
    {
        SetBootLevel(NoFirstRun);
        Logger.Logged += OnLogged;
        World = new World(new Doors { Clock = Clock, Content = Files, CollectsBehindCovers = false });
        Variant.Current.Apply();

        // Most tests run without the analytics hub, which would complain of every event. Setting it up undoes this.
        MetricsManager.LogMode = MetricsManager.LoggingMode.Silent;
    }

    /// <summary>Raised after every frame.</summary>
    internal event Action? Stepped;

    protected internal World World { get; private set; }

    /// <summary>Uses the game as a person does.</summary>
    protected TestPlayer Player => m_Player ??= new TestPlayer(this);

    protected ManualClock Clock { get; } = new();

    protected MemoryContentSource Files { get; } = new(s_ShippedContent);

    /// <summary>Everything that was logged, of any level.</summary>
    protected List<LogEntry> Logged { get; } = [];

    public virtual void Dispose()
    {
        World.Dispose();
        Logger.Logged -= OnLogged;
        GC.SuppressFinalize(this);
        Assert.True(m_Unexpected.Count == 0, "Errors were logged:\n" + string.Join('\n', m_Unexpected.Take(40).Select(entry => entry.Message)));
        Assert.True(m_Blemishes.Count == 0, "The screen is not right:\n" + string.Join('\n', m_Blemishes));
    }

    protected static T Spawn<T>(string name = "Object", Transform? parent = null)
        where T : Component
    {
        var host = new SceneObject(name);
        host.Transform.SetParent(parent, keepWorldPose: false);
        return host.AddComponent<T>();
    }

    /// <summary>A living object from the text of a template.</summary>
    protected SceneObject MakeObject(string template)
    {
        Files.Write("built.object", template);
        Content.ReloadChangedFiles();
        return Content.Load<SceneObject>("built")!.Copy();
    }

    /// <summary>A component with these fields, written as in content, on an object of its own.</summary>
    protected T MakeObject<T>(string fields)
        where T : Component => MakeObject($$"""{ "components": { "{{typeof(T).Name}}": { {{fields}} } } }""").GetComponent<T>()!;

    /// <summary>Adds a content file, or lays it over a shipped one. No text hides that.</summary>
    protected void AddFile(string file, string? text)
    {
        Files.Write(file, text);
        Content.ReloadChangedFiles();
    }

    /// <summary>From the next boot on a new player begins in the Drift, as in the real game. In other tests he comes straight aboard.</summary>
    protected void BeginWithTheFirstRun() => SetBootLevel(FirstRunGuid);

    protected void SetBootLevel(string guid) =>
        Files.Write(LandingScene, Files.Read(LandingScene)!.Replace(NoFirstRun, FirstRunGuid).Replace(FirstRunGuid, guid));

    /// <summary>The outfits without a hero, for a test that draws prizes outside the game.</summary>
    protected static void AddRoster() => Content.Load<SceneObject>("hero/outfits/roster")!.Copy();

    /// <summary>Loads a scene and steps the one frame that brings it to life.</summary>
    protected Scene LoadScene(string name)
    {
        SceneLoad load = Scenes.Load(name);
        Step();
        return load.Scene!;
    }

    /// <summary>Like starting the program again: a new world behind the same doors.</summary>
    protected internal void Restart(IDataFolder? data = null)
    {
        (Doors doors, int width, int height) = (World.Doors, Screen.Width, Screen.Height);
        World.Dispose();
        doors.DataFolder = data ?? doors.DataFolder;
        World = new World(doors);
        Screen.SetSize(width, height);
        MetricsManager.LogMode = MetricsManager.LoggingMode.Silent;
    }

    protected internal void Step(int frames = 1, float dt = FrameTime)
    {
        for (int i = 0; i < frames; i++)
        {
            Clock.Advance(dt);
            StepWorld();
            Stepped?.Invoke();
        }
    }

    /// <summary>One frame, once the clock has moved. A benchmark draws it as well.</summary>
    protected virtual void StepWorld() => World.Step();

    /// <summary>A journey's mark: one frame that the album draws. With or without it, what the screen shows is checked.</summary>
    protected internal void Picture(string name)
    {
        Clock.Advance(FrameTime);
        Journeys.DrawFrame(World, name);
        Stepped?.Invoke();
        m_Blemishes.AddRange(ScreenCheck.Problems().Select(problem => $"{name}: {problem}"));
    }

    protected internal void Run(float seconds, float dt = FrameTime) => Step((int)MathF.Ceiling(seconds / dt - 1e-3f), dt);

    /// <summary>Steps until the condition holds, and fails when that takes longer than the given seconds of the held clock.</summary>
    protected void RunUntil(Func<bool> condition, float seconds = 30f, float dt = FrameTime)
    {
        for (double end = Clock.Seconds + seconds; !condition(); Step(1, dt))
        {
            Assert.True(Clock.Seconds < end, $"Still waiting after {seconds} s.\n" + string.Join('\n', m_Unexpected.Take(5).Select(entry => entry.Message)));
        }
    }

    /// <summary>Asserts that errors with this text have been logged by now, accepts them, and answers how many there were.</summary>
    protected int ExpectError(string text)
    {
        int count = m_Unexpected.RemoveAll(entry => entry.Message.Contains(text, StringComparison.Ordinal));
        Assert.True(count > 0, $"No error with \"{text}\" was logged.");
        return count;
    }

    private void OnLogged(LogEntry entry)
    {
        Logged.Add(entry);
        if (entry.IsError)
        {
            m_Unexpected.Add(entry);
        }
    }
}
