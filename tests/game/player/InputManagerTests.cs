/*
 * Checks how raw pointer and key input becomes the touches, clicks and back presses that the game
 * hears. The constructor loads the interface scene and writes each InputManager event into one
 * list, so a test can compare kinds, phases and order as a single string. Tests feed InputFeed and
 * then step, or call the manager's handlers directly for pointers that were never pressed.
 */
namespace Tests;

public sealed class InputManagerTests : WorldTest
{
    private static readonly Vector2 s_Start = new(500, 500);

    private readonly List<string> m_Heard = [];

    public InputManagerTests()
    {
        // The click limit is a tenth of this width, 108 pixels: a touch moved by 107 still clicks
        // and stays in phase Began, one moved by 109 does not.
        Screen.SetSize(1080, 1920);
        LoadScene("Game_UI");
        InputManager.OnDown += touch => m_Heard.Add($"down:{touch.phase}");
        InputManager.OnDragged += touch => m_Heard.Add($"drag:{touch.phase}");
        InputManager.OnEnded += touch => m_Heard.Add($"up:{touch.phase}");
        InputManager.OnClick += _ => m_Heard.Add("click");
        InputManager.OnBack += () => m_Heard.Add("back");
    }

    private string Heard => string.Join(' ', m_Heard);

    [Theory]
    [InlineData("down:Began up:Ended click")]
    [InlineData("down:Began drag:Began up:Ended click", 107f)]
    [InlineData("down:Began drag:Moved up:Ended", 109f)]
    [InlineData("down:Began drag:Moved drag:Moved up:Ended", 300f, 0f)]
    public void OnlyATouchThatStayedWithinATenthOfTheScreenClicks(string expected, params float[] way)
    {
        // Twice, because the second touch gets the first one's record.
        foreach (float[] moves in (float[][])[[400f], way])
        {
            // Only the second touch is compared. The first moves by 400 so that its record is left
            // in a state that would spoil a click if it were not reset.
            m_Heard.Clear();
            InputFeed.PointerDown(0, s_Start);
            Array.ForEach(moves, x => InputFeed.PointerMoved(0, s_Start + new Vector2(x, 0)));
            // The pointer is released where it last was, or at the start if it did not move.
            // Moving 300 away and back still gives no click.
            InputFeed.PointerUp(0, s_Start + new Vector2(moves.LastOrDefault(), 0));
            Step();
        }

        Assert.Equal((expected, 0), (Heard, InputManager.touchCount));
    }

    [Fact]
    public void FrameCallbacksSeeEachPhaseAndLosingFocusEndsTheTouch()
    {
        Poller poller = Spawn<Poller>();

        InputFeed.PointerDown(0, s_Start);
        Step(2);
        InputFeed.LoseFocus();
        Step(2);

        // The touch is seen as Ended for one frame and is gone in the next. Losing focus raises
        // the up event but no click.
        Assert.Equal([TouchPhase.Began, TouchPhase.Stationary, TouchPhase.Ended], poller.Seen);
        Assert.Equal("down:Began up:Ended", Heard);
    }

    [Fact]
    public void TouchesAreListedInTheOrderOfTheirPresses()
    {
        InputFeed.PointerDown(7, s_Start);
        InputFeed.PointerDown(3, s_Start);
        Step();

        // The order is that of the presses, not of the finger numbers.
        Assert.Equal([7, 3], InputManager.touches.Select(touch => touch.fingerId));
        // GetTouch takes a place in the list, not a finger number; with two touches, 2 is one past
        // the end.
        Assert.Null(InputManager.GetTouch(2));
        ExpectError("Trying to retrieve touch out of bounds");
    }

    [Fact]
    public void UnknownPointersAreIgnoredExceptForTheirClick()
    {
        var stranger = new PointerEvent(5, s_Start);

        InputManager.Instance.OnDrag(stranger);
        InputManager.Instance.OnPointerUp(stranger);
        InputManager.Instance.OnPointerClick(stranger);
        InputManager.Instance.OnEndDrag(stranger);

        // The drag, the release and the end of the drag each log an error, which makes 3; the
        // click is passed on without one.
        Assert.Equal(("click", 3), (Heard, ExpectError("unknown touch")));
    }

    [Fact]
    public void ACoveringFadeKeepsPressesFromTheGameButNotTheBackKey()
    {
        // A fade of no length covers the screen at once, so it is in place before the press.
        UIManager.Instance.FadeIn(0);

        InputFeed.PointerDown(0, s_Start);
        InputFeed.KeyDown(Key.Escape);
        Step(3);

        Assert.Equal("back", Heard);
    }

    [Fact]
    public void AControllerStateHasOneRisingAndOneFallingEdge()
    {
        const InputController.State Left = InputController.State.Left;
        var controller = new InputController();
        List<(bool, bool)> edges = [];

        foreach (bool held in (bool[])[true, true, false, false])
        {
            // Update has to come before SetState: an edge is the difference between this round's
            // state and the last one's. _Count stands for no state held, so true, true, false,
            // false rises in the first round and falls in the third.
            controller.Update();
            controller.SetState(held ? Left : InputController.State._Count, true);
            edges.Add((controller.WasActivated(Left), controller.WasDeactivated(Left)));
        }

        Assert.Equal([(true, false), (false, false), (false, true), (false, false)], edges);
    }

    /// <summary>
    /// Adds one phase for each touch in each frame, so a touch that lingered too long would show as
    /// an extra entry.
    /// </summary>
    private sealed class Poller : Component
    {
        public List<TouchPhase> Seen { get; } = [];

        protected override void OnFrame() => Seen.AddRange(InputManager.touches.Select(touch => touch.phase));
    }
}
