/*
 * Feeds raw key and pointer events into InputFeed and checks what Input reports frame by frame.
 * Events are collected until Step begins a new frame; only then do the held state and the two
 * edges, down and up, change.
 */
namespace Tests;

public sealed class InputTests : WorldTest
{
    [Fact]
    public void AKeyCountsFromTheNextFrameAndItsEdgesLastOneFrame()
    {
        InputFeed.KeyDown(Key.Space);
        // The key is already down, but no frame has begun since.
        Assert.Equal((false, false, false), StateOf(Key.Space));
        Step();
        Assert.Equal((true, true, false), StateOf(Key.Space));

        // The system repeats a key that is held.
        InputFeed.KeyDown(Key.Space);
        Step();
        Assert.Equal((false, true, false), StateOf(Key.Space));

        InputFeed.KeyUp(Key.Space);
        Step();
        Assert.Equal((false, false, true), StateOf(Key.Space));
        Step();
        Assert.Equal((false, false, false), StateOf(Key.Space));
    }

    [Fact]
    public void ATapWithinOneFrameIsNotLost()
    {
        InputFeed.KeyDown(Key.Escape);
        InputFeed.KeyUp(Key.Escape);
        Step();

        // Both edges show in the same frame although the key is no longer held, so a quick tap
        // still triggers its button.
        Assert.Equal((true, false, true), (Input.ButtonWentDown("Back"), Input.IsHeld(Key.Escape), Input.WentUp(Key.Escape)));
    }

    /// <summary>
    /// Two keys for one direction do not add up beyond 1, and opposite keys such as Left and D
    /// cancel to 0.
    /// </summary>
    [Theory]
    [InlineData(-1f, 0f, Key.A)]
    [InlineData(1f, 0f, Key.D, Key.Right)]
    [InlineData(0f, 1f, Key.Left, Key.D, Key.Up)]
    [InlineData(0f, -1f, Key.S)]
    public void AxesFollowTheShippedKeys(float horizontal, float vertical, params Key[] held)
    {
        Array.ForEach(held, InputFeed.KeyDown);
        Step();

        Assert.Equal((horizontal, vertical), (Input.Axis("Horizontal"), Input.Axis("Vertical")));
    }

    [Fact]
    public void OnlyPointerZeroIsTheMouseAndLosingFocusReleasesEverything()
    {
        InputFeed.PointerDown(0, new Vector2(1, 2));
        InputFeed.PointerDown(1, new Vector2(3, 4));
        InputFeed.PointerUp(1, new Vector2(3, 4));
        InputFeed.KeyDown(Key.A);
        Step();
        // The second pointer has moved and been released, yet neither changes the mouse.
        Assert.Equal((new Vector2(1, 2), true), (Input.MousePosition, Input.IsHeld(Key.MouseLeft)));

        InputFeed.LoseFocus();
        Step();

        // Losing focus gives a proper up edge, although no release was fed in.
        Assert.Equal((false, false, true), StateOf(Key.MouseLeft));
        Assert.Equal((false, false, true), StateOf(Key.A));
    }

    private static (bool Down, bool Held, bool Up) StateOf(Key key) => (Input.WentDown(key), Input.IsHeld(key), Input.WentUp(key));
}
