/*
 * Feeds random input to the game, one move a frame. When the queue is empty, Meddle may let Begin
 * choose a deed; the deed queues its moves, or acts at once, and returns a description for the
 * log. Aim picks the targets from what Sight and the colliders report. Each choice is drawn from
 * the one Random, so adding or reordering draws changes all that follows for a given seed. LetGo
 * plays out the queue, so that keys and buttons held by a deed are released.
 */
namespace Tests;

/// <summary>
/// Clicks, drags, presses keys and handles the window at random, with no regard for what the game is doing. Most clicks go to things
/// that take them, covered or not. Call <see cref="Meddle"/> before each frame.
/// </summary>
public sealed class Monkey(Random whim, WorldTest test)
{
    private const int Mouse = Input.MousePointer;

    private static readonly Key[] s_Keys = [Key.Left, Key.Right, Key.Up, Key.Down, Key.Space, Key.Enter];
    /// <summary>
    /// Relies on the order of the enum: only keys with values above MouseLeft are taken.
    /// </summary>
    private static readonly Key[] s_AllKeys = [.. Enum.GetValues<Key>().Where(key => key > Key.MouseLeft)];
    private static readonly (int Width, int Height)[] s_UsualWindows = [(1280, 720), (720, 1280), (1920, 1080), (900, 900)];
    /// <summary>
    /// Must stay below the usual windows, since static fields are initialised in the order of the
    /// text.
    /// </summary>
    private static readonly (int Width, int Height)[] s_Windows = [.. s_UsualWindows, (240, 240), (2560, 240), (240, 1400)];

    /// <summary>What is left of the deed in hand, a move for each frame.</summary>
    private readonly Queue<Action?> m_Moves = [];
    private readonly List<string> m_Deeds = [];

    public int DeedCount => m_Deeds.Count;

    public string LastDeeds => string.Join('\n', m_Deeds.TakeLast(25));

    private static UIPanel? Top => UIManager.Instance != null ? UIManager.Instance.TopPanel : null;

    /// <param name="chance">That he begins something in this frame, if his hands are free.</param>
    public void Meddle(double chance)
    {
        // The number is drawn only when the queue is empty. A new deed's first move is made in
        // this same frame, just below.
        if (m_Moves.Count == 0 && whim.NextDouble() < chance)
        {
            Note(Begin());
        }

        if (m_Moves.TryDequeue(out Action? move))
        {
            // A null move is a frame in which nothing is done.
            move?.Invoke();
        }
    }

    /// <summary>Ends the deed in hand at once, and leaves a window in which one can play.</summary>
    public void LetGo()
    {
        while (m_Moves.TryDequeue(out Action? move))
        {
            move?.Invoke();
        }

        if (!s_UsualWindows.Contains((Screen.Width, Screen.Height)))
        {
            Resize(s_UsualWindows);
        }
    }

    public void Note(string deed) => m_Deeds.Add($"{Time.UnscaledNow:0.0} on {Top?.GetType().Name}: {deed}");

    private static void Tap(Key key)
    {
        InputFeed.KeyDown(key);
        InputFeed.KeyUp(key);
    }

    private static void Press(Vector2 pixel)
    {
        InputFeed.PointerMoved(Mouse, pixel);
        InputFeed.PointerDown(Mouse, pixel);
    }

    /// <summary>
    /// Asks neither whether the item is visible nor whether something covers it. Callers filter
    /// further if they care.
    /// </summary>
    private static IEnumerable<Spot> Controls() => Sight.Items()
        .Where(item => item.Source is Graphic { RaycastTarget: true } && item.Source.GetComponentInParent<Control>() != null)
        .Select(item => new Spot(item.Source.SceneObject, item.Pixels.Centre));

    /// <summary>
    /// Grouped by layer so that the camera is looked up once for each. Layers that no camera shows
    /// give no spots.
    /// </summary>
    private static IEnumerable<Spot> ThingsInTheScene()
    {
        List<Collider> colliders = [];
        SceneObject.FindAll(colliders);
        return colliders.Where(collider => collider.IsActiveAndEnabled).GroupBy(collider => collider.SceneObject.Layer)
            .SelectMany(layer => Sight.CameraOf(layer.Key) is { } camera
                ? layer.Select(collider => new Spot(collider.SceneObject, camera.WorldToScreen(collider.Bounds.Centre).AsVector2()))
                : []);
    }

    /// <summary>
    /// The draw is 0 to 99 and the arms are tried from the top, so "&lt; 60" means 55 to 59, five
    /// in a hundred, and Resize gets the last three. In that second arm the click is queued before
    /// AtOnce runs, because the holes of a string are filled from left to right.
    /// </summary>
    private string Begin() => whim.Next(100) switch
    {
        < 55 => Click(),
        < 60 => $"{Click()} and, in the same frame, {AtOnce(whim.Next(2) == 0 ? Click : () => Hold(Key.Escape))}",
        < 70 => Drag(),
        < 79 => Hold(Key.Escape),
        < 86 => Hold(OneOf(s_Keys)),
        < 88 => Hold(OneOf(s_AllKeys)),
        < 94 => Scroll(),
        < 97 => LookAway(),
        _ => Resize(s_Windows),
    };

    private string AtOnce(Func<string> deed)
    {
        // The queue is copied and emptied first, so that only the second deed's moves remain.
        // Meddle then makes the first of those in the same frame.
        Action?[] first = [.. m_Moves];
        m_Moves.Clear();
        Array.ForEach(first, move => move?.Invoke());
        return deed();
    }

    private string Click()
    {
        (SceneObject? thing, Vector2 pixel) = Aim();
        // One click in four is double and takes four frames: press, release, press, release.
        int times = whim.Next(4) == 0 ? 2 : 1;
        for (int i = 0; i < times; i++)
        {
            m_Moves.Enqueue(() => Press(pixel));
            m_Moves.Enqueue(() => InputFeed.PointerUp(Mouse, pixel));
        }

        return $"{times} x click on {thing?.Name} at {pixel:0}";
    }

    /// <summary>It may end outside the window, and Escape may come while the button is down.</summary>
    private string Drag()
    {
        (SceneObject? thing, Vector2 from) = Aim();
        // One drag in four ends where it began. Otherwise the end may lie a tenth of the screen
        // beyond any edge: for a width of 1000, from -100 to 1100.
        Vector2 to = whim.Next(4) == 0 ? from : (Anywhere() * 1.2f) - (Screen.SafeArea.Size * 0.1f);
        int frames = whim.Next(1, 8);
        bool escapes = whim.Next(5) == 0;
        m_Moves.Enqueue(() => Press(from));
        foreach (int frame in Enumerable.Range(1, frames))
        {
            // The last step has a fraction of 1 and lands on the end point. Each turn of foreach
            // has its own frame variable, so each move keeps its own number; the counter of a for
            // loop would be shared.
            m_Moves.Enqueue(() => InputFeed.PointerMoved(Mouse, Vector2.Lerp(from, to, (float)frame / frames)));
        }

        m_Moves.Enqueue(escapes ? () => Tap(Key.Escape) : null);
        m_Moves.Enqueue(() => InputFeed.PointerUp(Mouse, to));
        return $"drag {thing?.Name} from {from:0} to {to:0}{(escapes ? " with Escape" : "")}";
    }

    private string Hold(Key key)
    {
        m_Moves.Enqueue(() => InputFeed.KeyDown(key));
        // Escape is released in the very next frame, other keys after up to three idle frames.
        Linger(key == Key.Escape ? 0 : 3);
        m_Moves.Enqueue(() => InputFeed.KeyUp(key));
        return $"{key}";
    }

    private string Scroll()
    {
        // From -8 to 3, so mostly negative. The wheel turns at once, without a queued move.
        int notches = whim.Next(-8, 4);
        InputFeed.PointerMoved(Mouse, Anywhere());
        InputFeed.Wheel(notches);
        return $"wheel {notches}";
    }

    /// <summary>With the button down, which the window never hears released.</summary>
    private string LookAway()
    {
        bool minimises = whim.Next(2) == 0;
        (SceneObject? thing, Vector2 pixel) = Aim();
        m_Moves.Enqueue(() => Press(pixel));
        m_Moves.Enqueue(() => SetAway(true));
        Linger(10);
        m_Moves.Enqueue(() => SetAway(false));
        return $"press on {thing?.Name}, {(minimises ? "minimise" : "lose focus")}";

        void SetAway(bool away)
        {
            // The input feed is told only of the leaving; the world hears of both leaving and
            // return.
            if (away)
            {
                InputFeed.LoseFocus();
            }

            test.World.SetFocus(!away);
            if (minimises)
            {
                test.World.SetPaused(away);
            }
        }
    }

    private string Resize((int Width, int Height)[] windows)
    {
        (int width, int height) = OneOf(windows);
        Screen.SetSize(width, height);
        return $"window {width}x{height}";
    }

    private void Linger(int mostFrames)
    {
        // The count is drawn once, from zero up to and including the limit.
        for (int frames = whim.Next(mostFrames + 1); frames > 0; frames--)
        {
            m_Moves.Enqueue(null);
        }
    }

    private Spot Aim()
    {
        // One aim in ten goes nowhere in particular and one to any control, even if covered. On
        // the ship, four in ten go to things in a room. The next arm draws again only if one of
        // the two HUDs is on top, and one time in five falls through to controls that a press
        // would really reach.
        IEnumerable<Spot> spots = whim.Next(10) switch
        {
            0 => [],
            1 => Controls(),
            < 6 when Top is ShipHUD => ThingsInTheScene().Where(spot => spot.Thing!.GetComponentInParent<InRoomObject>() != null),
            < 8 when Top is ShipHUD or NavigationHUD && whim.Next(5) > 0 => ThingsInTheScene(),
            _ => Controls().Where(spot => Canvas.GraphicAt(spot.Pixel)?.GetComponentInParent<Control>() != null),
        };
        Spot[] inSight = [.. spots.Where(spot => Screen.SafeArea.Contains(spot.Pixel))];
        // With no spot in sight, a random pixel is used and the log names no thing.
        return inSight.Length > 0 ? OneOf(inSight) : new Spot(null, Anywhere());
    }

    private Vector2 Anywhere() => new Vector2(whim.NextSingle(), whim.NextSingle()) * Screen.SafeArea.Size;

    private T OneOf<T>(T[] choices) => choices[whim.Next(choices.Length)];

    private readonly record struct Spot(SceneObject? Thing, Vector2 Pixel);
}
