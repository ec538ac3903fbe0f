namespace Engine;

/// <summary>Mouse and keys as they are in this frame. Presses on the screen reach components as <see cref="IPointerHandler"/>.</summary>
public static class Input
{
    public const int MousePointer = 0;

    /// <summary>Never the id of a pointer, so it can stand for "none".</summary>
    public const int NoPointer = -99;

    private static readonly List<Key> s_Held = new(16);
    private static readonly List<Key> s_WentDown = new(16);
    private static readonly List<Key> s_WentUp = new(16);
    private static InputMap? s_Map;

    static Input() => World.OnReset(Reset);

    /// <summary>A pointer, by its id, has gone down, moved or come up. For onlookers: it takes nothing from the game.</summary>
    public static event Action<int, Vector2, PointerPhase>? Touched;

    /// <summary>Pixels from the bottom left corner.</summary>
    public static Vector2 MousePosition { get; private set; }

    /// <summary>Notches turned in this frame; away from the player is positive.</summary>
    public static float Wheel { get; private set; }

    /// <summary>In units of gravity. A desktop lies still, so it is zero unless code sets it.</summary>
    public static Vector3 Acceleration { get; set; }

    /// <summary>The direction of gravity in the device's frame. A desktop lies on its back and lifts the side where the mouse is.</summary>
    public static Vector3 Tilt { get; set; } = -Vector3.UnitZ;

    private static InputMap Map => s_Map ??= Content.Load<InputMap>("input") ?? new InputMap();

    public static bool IsHeld(Key key) => s_Held.Contains(key);

    public static bool WentDown(Key key) => s_WentDown.Contains(key);

    public static bool WentUp(Key key) => s_WentUp.Contains(key);

    public static bool ButtonWentDown(string name) => HasAny(s_WentDown, KeysOf(name));

    /// <summary>-1, 0 or 1; opposite keys cancel each other.</summary>
    public static float Axis(string name)
    {
        if (!Map.Axes.TryGetValue(name, out InputMap.Axis? axis))
        {
            Logger.ErrorOnce($"[Input] No axis is named '{name}'.");
            return 0f;
        }

        return (HasAny(s_Held, axis.Positive) ? 1f : 0f) - (HasAny(s_Held, axis.Negative) ? 1f : 0f);
    }

    internal static void BeginFrame()
    {
        s_WentDown.Clear();
        s_WentUp.Clear();
        Wheel = 0f;
        PointerRouter.BeginFrame();
        while (InputFeed.TryTake(out InputEvent next))
        {
            if (!PointerClaim.Takes(next))
            {
                Apply(next);
            }
        }
    }

    private static void Apply(in InputEvent next)
    {
        switch (next.What)
        {
            case InputEvent.Kind.KeyDown:
                Press(next.Key);
                break;
            case InputEvent.Kind.KeyUp:
                Release(next.Key);
                break;
            case InputEvent.Kind.Wheel:
                Wheel += next.Notches;
                PointerRouter.TurnWheel(next.Notches);
                break;
            case InputEvent.Kind.FocusLost:
                while (s_Held.Count > 0)
                {
                    Release(s_Held[^1]);
                }

                PointerRouter.ReleaseAll();
                break;
            case InputEvent.Kind.PointerDown or InputEvent.Kind.PointerMoved or InputEvent.Kind.PointerUp:
                ApplyPointer(next);
                break;
        }
    }

    private static void ApplyPointer(in InputEvent next)
    {
        if (next.PointerId == NoPointer)
        {
            Logger.ErrorOnce($"[Input] {NoPointer} cannot be the id of a pointer.");
            return;
        }

        Key button = Key.None;
        if (next.PointerId == MousePointer)
        {
            MousePosition = next.Position;
            Vector2 fromMiddle = next.Position / new Vector2(Screen.Width, Screen.Height) * 2f - Vector2.One;
            Tilt = -Vector3.Normalize(new Vector3(Vector2.Clamp(fromMiddle, -Vector2.One, Vector2.One), 1f));
            button = Key.MouseLeft;
        }

        switch (next.What)
        {
            case InputEvent.Kind.PointerDown:
                Press(button);
                PointerRouter.Press(next.PointerId, next.Position);
                Touched?.Invoke(next.PointerId, next.Position, PointerPhase.Began);
                break;
            case InputEvent.Kind.PointerMoved:
                PointerRouter.Move(next.PointerId, next.Position);
                Touched?.Invoke(next.PointerId, next.Position, PointerPhase.Moved);
                break;
            case InputEvent.Kind.PointerUp:
                Release(button);
                PointerRouter.Release(next.PointerId, next.Position);
                Touched?.Invoke(next.PointerId, next.Position, PointerPhase.Ended);
                break;
        }
    }

    private static void Press(Key key)
    {
        if (key != Key.None && !IsHeld(key))
        {
            s_Held.Add(key);
            s_WentDown.Add(key);
        }
    }

    private static void Release(Key key)
    {
        if (s_Held.Remove(key))
        {
            s_WentUp.Add(key);
        }
    }

    private static Key[] KeysOf(string button)
    {
        if (Map.Buttons.TryGetValue(button, out Key[]? keys))
        {
            return keys;
        }

        Logger.ErrorOnce($"[Input] No button is named '{button}'.");
        return [];
    }

    private static bool HasAny(List<Key> keys, Key[] wanted)
    {
        foreach (Key key in wanted)
        {
            if (keys.Contains(key))
            {
                return true;
            }
        }

        return false;
    }

    private static void Reset()
    {
        s_Held.Clear();
        s_WentDown.Clear();
        s_WentUp.Clear();
        s_Map = null;
        Touched = null;
        MousePosition = default;
        Wheel = 0f;
        Acceleration = default;
        Tilt = -Vector3.UnitZ;
    }
}
