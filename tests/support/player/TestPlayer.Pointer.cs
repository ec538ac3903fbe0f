namespace Tests;

public sealed partial class TestPlayer
{
    private const int Mouse = Input.MousePointer;
    private const int FramesAtRest = 3;

    private Vector2 m_Pointer;

    /// <summary>When set, every click is followed by a second at the same place, so many seconds later; 0 is the next frame.</summary>
    public float? DoubleClicksAfter { get; set; }

    /// <summary>Why the target cannot be clicked in this frame, or null if it can.</summary>
    public string? WhyNot(Target target) => target.Aim().Problem;

    public bool CanClick(Target target) => WhyNot(target) == null;

    /// <summary>Clicks the middle of a control or of a thing in the scene, once it can be clicked and has come to rest.</summary>
    public void Click(Target target) => ClickPixel(Reach(target, "click"));

    /// <summary>Clicks whatever is there, at once. (0, 0) is the window's bottom left corner, (1, 1) its top right one.</summary>
    public void ClickAt(float x, float y)
    {
        BeginStep($"click at {x}, {y}");
        ClickPixel(MoveTo(Pixels(new Vector2(x, y))));
    }

    public void Hover(Target target) => Reach(target, "point at");

    /// <summary>Drags from the target by a share of the window's width and height.</summary>
    public void Drag(Target target, Vector2 by, float seconds = 0.3f) => DragPixels(Reach(target, "drag"), Pixels(by), seconds);

    /// <summary>Drags from a place by a distance, both as shares of the window. A short time makes it a flick.</summary>
    public void Drag(Vector2 from, Vector2 by, float seconds = 0.3f)
    {
        BeginStep($"drag from {from}");
        DragPixels(MoveTo(Pixels(from)), Pixels(by), seconds);
    }

    /// <summary>Presses on the target, does something else with the button held, and lets go wherever the pointer then is.</summary>
    public void Grab(Target target, Action meanwhile)
    {
        InputFeed.PointerDown(Mouse, Reach(target, "grab"));
        Frame();
        meanwhile();
        InputFeed.PointerUp(Mouse, m_Pointer);
        Frame();
    }

    /// <summary>Moves the pointer to a pixel in a straight line.</summary>
    public void Glide(Vector2 pixel, int frames = 10)
    {
        Vector2 from = m_Pointer;
        for (int i = 1; i <= frames; i++)
        {
            MoveTo(Vector2.Lerp(from, pixel, (float)i / frames));
        }
    }

    /// <summary>Turns the wheel over the target, or over the middle of the window. Away from him is positive.</summary>
    public void Scroll(float notches, Target? over = null)
    {
        if (over != null)
        {
            Reach(over, "scroll");
        }
        else
        {
            BeginStep("scroll");
            MoveTo(Screen.SafeArea.Centre);
        }

        InputFeed.Wheel(notches);
        Frame();
    }

    private static Vector2 Pixels(Vector2 share) => share * Screen.SafeArea.Size;

    private Vector2 Reach(Target target, string verb)
    {
        BeginStep($"{verb} {target}");
        Sight.Aim aim = default;
        (int free, int still) = (0, 0);
        bool IsReady()
        {
            Vector2 before = aim.Pixel;
            aim = target.Aim();
            free = aim.Problem == null ? free + 1 : 0;
            still = aim.Problem == null && Vector2.Distance(before, aim.Pixel) < 0.5f ? still + 1 : 0;

            // What bobs for ever is clicked as it moves.
            return still >= FramesAtRest || free > FramesPerSecond;
        }

        if (!Await(IsReady, Patience) && aim.Problem != null)
        {
            GiveUp($"Cannot {verb} {target}: {aim.Problem}.");
        }

        return MoveTo(aim.Pixel);
    }

    private Vector2 MoveTo(Vector2 pixel)
    {
        m_Steering.LetGo();
        InputFeed.PointerMoved(Mouse, m_Pointer = pixel);
        Frame();
        return pixel;
    }

    private void ClickPixel(Vector2 pixel)
    {
        InputFeed.PointerDown(Mouse, pixel);
        Frame();
        InputFeed.PointerUp(Mouse, pixel);
        Frame();
        if (DoubleClicksAfter is { } seconds)
        {
            Wait(seconds);
            InputFeed.PointerDown(Mouse, pixel);
            InputFeed.PointerUp(Mouse, pixel);
            Frame();
        }
    }

    private void DragPixels(Vector2 from, Vector2 by, float seconds)
    {
        InputFeed.PointerDown(Mouse, from);
        Frame();
        int frames = Math.Max(1, (int)(seconds * FramesPerSecond));
        for (int i = 1; i <= frames; i++)
        {
            InputFeed.PointerMoved(Mouse, from + by * i / frames);
            Frame();
        }

        InputFeed.PointerUp(Mouse, from + by);
        Frame();
    }
}
