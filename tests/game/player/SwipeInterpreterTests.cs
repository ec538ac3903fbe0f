/*
 * Feeds pointer and key events to a spawned SwipeInterpreter and reads the resulting states from
 * its InputController. Gesture plays one press as down, move and up with a frame after each, and
 * lists the states up to DoubleTap that were active in those frames. The tests compare whole
 * lists, so a state that lasted two frames would fail just as a missing one would.
 */
using static Zimbler.Player.InputController;

namespace Tests;

public sealed class SwipeInterpreterTests : WorldTest
{
    private static readonly Vector2 s_Start = new(500f, 900f);

    private readonly InputController m_Input;

    public SwipeInterpreterTests()
    {
        Screen.SetSize(1080, 1920);
        SwipeInterpreter swipes = Spawn<SwipeInterpreter>();
        swipes.SwipeActive = true;
        m_Input = swipes.InputController;
    }

    [Theory]
    [InlineData(100f, 0f, State.Right)]
    [InlineData(-100f, 70f, State.Left)]
    [InlineData(100f, 100f, State.Up)]
    [InlineData(0f, -100f, State.Down)]
    [InlineData(30f, 0f, State.Tap)]
    public void APressGivesOneSwipeOrOneTap(float x, float y, State expected) => Assert.Equal([expected], Gesture(new Vector2(x, y)));

    [Fact]
    public void EverySecondQuickTapIsADoubleTapButNeverTheFirstOfTheGame()
    {
        // Taps pair up: the second completes a pair, the third opens a new one, and the second of
        // waiting keeps the fourth from completing it.
        Assert.Equal([State.Tap], Gesture(Vector2.Zero));
        Assert.Equal([State.Tap, State.DoubleTap], Gesture(Vector2.Zero));
        Assert.Equal([State.Tap], Gesture(Vector2.Zero));
        Run(1f);
        Assert.Equal([State.Tap], Gesture(Vector2.Zero));
    }

    [Fact]
    public void AHeldKeyIsOneSwipeWhoseStateFreezesInAPause()
    {
        InputFeed.KeyDown(Key.Up);
        Step();
        Assert.True(m_Input.WasActivated(State.Up));
        Step();
        Assert.False(m_Input.WasActivated(State.Up));

        // The release arrives while time stands still, so the state must stay as it was.
        Time.Scale = 0f;
        InputFeed.KeyUp(Key.Up);
        Step(2);

        Assert.True(m_Input.IsActive(State.Up));
    }

    private List<State> Gesture(Vector2 way)
    {
        var seen = new List<State>();
        foreach (Action<int, Vector2> feed in (Action<int, Vector2>[])[InputFeed.PointerDown, InputFeed.PointerMoved, InputFeed.PointerUp])
        {
            feed(0, feed.Method.Name == nameof(InputFeed.PointerDown) ? s_Start : s_Start + way);
            Step();
            seen.AddRange(Enum.GetValues<State>().Where(state => state <= State.DoubleTap && m_Input.IsActive(state)));
        }

        return seen;
    }
}
