namespace Tests;

/// <summary>Writes its callbacks into one shared journal, and does what a test has planned for them.</summary>
internal sealed class Probe : Component
{
    private static readonly Dictionary<string, Action<Probe>> s_Plans = [];

    static Probe() => World.OnReset(() =>
    {
        s_Plans.Clear();
        Journal.Clear();
    });

    /// <summary>Lines of the form "name callback".</summary>
    public static List<string> Journal { get; } = [];

    public static void When(string line, Action<Probe> plan) => s_Plans[line] = plan;

    /// <summary>The journal so far, as one text; reading empties it.</summary>
    public static string Take()
    {
        string text = string.Join(", ", Journal);
        Journal.Clear();
        return text;
    }

    [Callable]
    public void Ping() => Note("ping");

    [Callable]
    public void Say(string text) => Note($"says '{text}'");

    protected override void OnPrepare() => Note("prepare");

    protected override void OnCreate() => Note("create");

    protected override void OnEnable() => Note("enable");

    protected override void OnStart() => Note("start");

    protected override void OnFrame() => Note("frame");

    protected override void OnLateFrame() => Note("late");

    protected override void OnDisable() => Note("disable");

    protected override void OnDestroy() => Note("destroy");

    protected override void OnFocusChanged(bool focused) => Note($"focus {focused}");

    protected override void OnQuit() => Note("quit");

    private void Note(string callback)
    {
        Journal.Add($"{Name} {callback}");
        s_Plans.GetValueOrDefault($"{Name} {callback}")?.Invoke(this);
    }
}
