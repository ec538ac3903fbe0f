namespace Zimbler.DevTools;

/// <summary>What opens the console: right Alt and 0, or on a phone three fingers at three edges.</summary>
public static class OpeningWatch
{
    private const float BandShare = 0.1f;

    public static bool Fires() => Device.IsMobile
        ? IsGesture([.. Enumerable.Range(0, InputManager.touchCount).Select(finger => InputManager.GetTouch(finger)!.position)])
        : (Input.IsHeld(Key.RightAlt) || Input.WentUp(Key.RightAlt)) && Input.WentDown(Key.Digit0);

    /// <summary>Each finger takes the first free band that it lies in: left, right, bottom, top.</summary>
    public static bool IsGesture(ReadOnlySpan<Vector2> touches)
    {
        float band = BandShare * Math.Min(Screen.Width, Screen.Height);
        int taken = 0;
        foreach (Vector2 touch in touches)
        {
            int bands = (touch.X < band ? 1 : 0) | (touch.X > Screen.Width - band ? 2 : 0) | (touch.Y < band ? 4 : 0) | (touch.Y > Screen.Height - band ? 8 : 0);
            int free = bands & ~taken;
            taken |= free & -free;
        }

        return touches.Length == 3 && int.PopCount(taken) == 3;
    }
}
