/*
 * Builds a UIManager from small content files for tests of the panel stack. Its panels log each
 * callback as a "told" message, and Told() steps a frame, collects those messages into one line
 * and empties the log. The expected strings in the tests thus depend on the template names, the
 * pool counts and the order of logging set here.
 */
namespace Tests;

/// <summary>A panel stack whose panels write down what they are told.</summary>
public abstract class PanelTest : WorldTest
{
    protected PanelTest()
    {
        AddFile("test/page.object", """{ "components": { "TestPage": { "m_Fullscreen": true } } }""");
        AddFile("test/note.object", """{ "components": { "TestNote": {} } }""");
        // PanelOutro and the intro reach Play below through the "in" and "out" arguments. The two
        // children start switched off, since switching them on is what reports the end of an
        // animation to the panel in "..".
        AddFile("test/greeting.object", """
            { "components": {
                "TestGreeting": { "m_Intro": { "target": ".", "method": "Play", "argument": "in" },
                                  "m_Outro": { "target": ".", "method": "Play", "argument": "out" } },
                "ClipPlayer": { "PlayOnEnable": false, "Clips": ["test/in", "test/out"] } },
              "children": [
                { "name": "Intro", "active": false, "components": { "FinishIntro": { "m_IntroOutroPanel": ".." } } },
                { "name": "Outro", "active": false, "components": { "FinishOutro": { "m_IntroOutroPanel": ".." } } } ] }
            """);
        // Each clip switches its child off at 0 and on at 0.2 s, so a reused panel gives the
        // signal afresh.
        AddFile("test/in.clip", """{ "Tracks": { "Intro:active": "0: off | 0.2: on" } }""");
        AddFile("test/out.clip", """{ "Tracks": { "Outro:active": "0: off | 0.2: on" } }""");
        // The tests count on these pools: one page, two notes and one greeting are kept.
        // RecordingPanel is left out, which makes pushing it an error.
        AddFile("test/stack.object", """
            { "components": { "UIManager": { "m_DisplayArea": "#Display", "m_FadeImage": "#Fade", "m_UIPanels": [
                { "m_Panel": "test/page", "m_PoolCount": 1 },
                { "m_Panel": "test/note", "m_PoolCount": 2 },
                { "m_Panel": "test/greeting", "m_PoolCount": 1 } ] } },
              "children": [
                { "name": "Display" },
                { "name": "Fade", "active": false, "components": { "CanvasImage": { "RaycastTarget": true } } } ] }
            """);
        Stack = Content.Load<UIManager>("test/stack")!.Copy();
    }

    protected UIManager Stack { get; }

    /// <summary>Steps a frame and answers what the panels were told since the last call.</summary>
    protected string Told()
    {
        // Show, hide and focus are settled during a frame, so the step must come before the log is
        // read.
        Step();
        // The prefix "told " has five characters, which the slice cuts off; "told page.show"
        // becomes "page.show".
        string told = string.Join(' ', Logged.Where(entry => entry.Message.StartsWith("told ")).Select(entry => entry.Message[5..]));
        Logged.Clear();
        return told;
    }

    protected abstract class RecordingPanel : UIPanel
    {
        /// <summary>
        /// Runs inside the callback with its name, so a test can change the stack while the stack
        /// is telling its panels.
        /// </summary>
        public Action<string>? Reaction { get; set; }

        public override void OnPushedToStack() => Record("pushed");

        public override void OnPoppedFromStack() => Record("popped");

        public override void OnShow() => Record("show");

        public override void OnHide() => Record("hide");

        public override void OnGainedFocus() => Record("focus");

        public override void OnLostFocus() => Record("blur");

        private void Record(string call)
        {
            // Logged before the reaction runs, so calls caused by the reaction come after this
            // one.
            Logger.Info($"told {Name}.{call}");
            Reaction?.Invoke(call);
        }
    }

    protected sealed class TestPage : RecordingPanel;

    protected sealed class TestNote : RecordingPanel;

    protected sealed class TestGreeting : IntroOutroPanel
    {
        protected override void ActiveStateStart() => Logger.Info("told active");

        /// <summary>
        /// Adds the stack size to show whether the panel has already left the stack.
        /// </summary>
        protected override void InactiveStateStart() => Logger.Info($"told inactive.{UIManager.Instance.StackSize}");

        [Callable]
        private void Play(string clip) => GetComponent<ClipPlayer>()!.Play(clip);
    }
}
