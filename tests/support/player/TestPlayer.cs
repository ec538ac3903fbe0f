using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>
/// Uses the game as a person does, through <see cref="InputFeed"/>. Like a person he waits for what he needs,
/// on the test's clock, and says what was in the way if it never comes.
/// </summary>
public sealed partial class TestPlayer
{
    /// <summary>By then a panel has come in and stands still.</summary>
    private const float SettlingSeconds = 0.7f;

    private readonly WorldTest m_Test;
    private bool m_Interrupting;

    internal TestPlayer(WorldTest test) => m_Test = test;

    public float FramesPerSecond { get; set; } = 60f;

    /// <summary>How many seconds he waits for a control, a panel or a condition.</summary>
    public float Patience { get; set; } = 30f;

    /// <summary>Runs before each click, drag, scroll, key and wait for a panel: the place for a contrary player's Escape.</summary>
    public Action? BeforeEveryStep { get; set; }

    /// <summary>Every text on the screen, lowest first.</summary>
    public IEnumerable<string> Texts => Sight.Items().Where(Sight.Shows).Select(item => item.Source).OfType<Label>().Select(label => label.Text);

    private static UIPanel? TopPanel => UIManager.Instance != null ? UIManager.Instance.TopPanel : null;

    /// <summary>What he was last about to do.</summary>
    private string LastStep { get; set; } = "";

    public void Wait(float seconds) => m_Test.Run(seconds, 1f / FramesPerSecond);

    public void WaitUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        if (!Await(condition, Patience))
        {
            GiveUp($"Waited in vain for {what}.");
        }
    }

    /// <summary>Waits until a panel of this class is on top and has come in.</summary>
    public T WaitFor<T>()
        where T : UIPanel
    {
        BeginStep($"wait for {typeof(T).Name}");
        WaitUntil(() => TopPanel is T { Showing: true }, typeof(T).Name);
        var panel = (T)TopPanel!;
        Wait(SettlingSeconds);
        return panel;
    }

    /// <summary>Shows a screen that no road reaches yet. If the game is not running, it is booted first.</summary>
    public T Open<T>(Action<T>? setUp = null)
        where T : UIPanel
    {
        if (UIManager.Instance == null)
        {
            Boot();
        }

        T? panel = UIManager.Instance!.Push<T>();
        Assert.True(panel != null, $"There is no template for {typeof(T).Name}.");
        setUp?.Invoke(panel);
        return WaitFor<T>();
    }

    /// <summary>The text that shows at or below the target.</summary>
    public string Read(Target target)
    {
        List<SceneObject> things = target.Find();
        string[] texts = [.. Sight.Items().Where(Sight.Shows).Select(item => item.Source).OfType<Label>()
            .Where(label => things.Exists(thing => label.Transform.IsChildOf(thing.Transform))).Select(label => label.Text)];
        if (texts.Length == 0)
        {
            GiveUp($"No text shows in {target}.");
        }

        return string.Join(' ', texts);
    }

    /// <summary>Holds the keys down together for a frame.</summary>
    public void Press(params Key[] keys) => Hold(1f / FramesPerSecond, keys);

    public void Hold(float seconds, params Key[] keys)
    {
        BeginStep($"press {string.Join('+', keys)}");
        Array.ForEach(keys, InputFeed.KeyDown);
        Wait(seconds);
        Array.ForEach(keys, InputFeed.KeyUp);
        Frame();
    }

    [DoesNotReturn]
    private static void GiveUp(string problem) => Assert.Fail(
        $"{problem} On top: {(TopPanel != null ? TopPanel.GetType().Name : "no panel")}; "
        + $"state: {(GameController.Instance != null ? GameController.Instance.state : "no game")}.");

    private void Frame() => m_Test.Step(1, 1f / FramesPerSecond);

    private bool Await(Func<bool> condition, float seconds)
    {
        for (float frames = seconds * FramesPerSecond; !condition(); Frame())
        {
            if (frames-- <= 0f)
            {
                return false;
            }
        }

        return true;
    }

    private void BeginStep(string step)
    {
        if (m_Interrupting)
        {
            return;
        }

        (LastStep, m_Interrupting) = (step, true);
        try
        {
            BeforeEveryStep?.Invoke();
        }
        finally
        {
            m_Interrupting = false;
        }
    }
}
