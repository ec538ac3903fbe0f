/*
 * Polls raylib once a frame and turns what it finds into single events for InputFeed. The held
 * keys and buttons are remembered here, so that an event goes out only when a state changes. Feed
 * handles the mouse before the keys. Presses come from MousePresses and raylib's key queue,
 * releases from asking whether the button or key is still down, so a tap within one frame gives
 * both a down and an up.
 */
namespace Desktop;

/// <summary>Hands the window's mouse and keys to the engine, once a frame.</summary>
internal sealed class InputReader
{
    private readonly Window m_Window;
    private readonly List<KeyboardKey> m_HeldKeys = new(16);
    private readonly bool[] m_HeldButtons = new bool[3];
    /// <summary>
    /// NaN equals nothing, not even itself, so the first frame reports a position wherever the
    /// pointer is.
    /// </summary>
    private Vector2 m_Position = new(float.NaN);

    public InputReader(Window window)
    {
        m_Window = window;
        MousePresses.Listen();
    }

    public void Feed()
    {
        FeedMouse();
        FeedKeys();
    }

    /// <summary>
    /// Forgets what is held without sending single releases; LoseFocus is the one message. A button
    /// that is still down afterwards counts as released until MousePresses tells of a new press.
    /// </summary>
    public void ReleaseAll()
    {
        m_HeldKeys.Clear();
        Array.Clear(m_HeldButtons);
        InputFeed.LoseFocus();
    }

    private void FeedMouse()
    {
        var position = Raylib.GetMousePosition();
        // Raylib counts y from the top, the engine from the bottom: in a window 600 high, 0
        // becomes 600. The move goes out before the buttons, so a click carries this frame's
        // position.
        position.Y = m_Window.Height - position.Y;
        if (position != m_Position)
        {
            m_Position = position;
            InputFeed.PointerMoved(Input.MousePointer, position);
        }

        for (var button = MouseButton.Left; button <= MouseButton.Middle; button++)
        {
            if (MousePresses.Take(button))
            {
                // If the button still counts as held, its release was missed between two presses.
                // Sending it first keeps downs and ups in pairs; otherwise SetButton ignores the
                // call.
                SetButton(button, false);
                SetButton(button, true);
            }

            if (!Raylib.IsMouseButtonDown(button))
            {
                SetButton(button, false);
            }
        }

        if (Raylib.GetMouseWheelMove() is not 0 and var notches)
        {
            InputFeed.Wheel(notches);
        }
    }

    private void SetButton(MouseButton button, bool held)
    {
        // Repeated states stop here, which lets FeedMouse ask for a release in every frame that
        // the button is up.
        if (m_HeldButtons[(int)button] == held)
        {
            return;
        }

        m_HeldButtons[(int)button] = held;
        switch (button, held)
        {
            case (MouseButton.Left, true):
                InputFeed.PointerDown(Input.MousePointer, m_Position);
                break;
            case (MouseButton.Left, false):
                InputFeed.PointerUp(Input.MousePointer, m_Position);
                break;
            case (_, true):
                // Only the left button acts as a pointer. The others become keys, numbered from
                // MouseLeft: Right is 1, so it gives MouseLeft + 1.
                InputFeed.KeyDown(Key.MouseLeft + (int)button);
                break;
            default:
                InputFeed.KeyUp(Key.MouseLeft + (int)button);
                break;
        }
    }

    private void FeedKeys()
    {
        // The queue also holds keys that went down and up again within this frame.
        bool alt = m_HeldKeys.Contains(KeyboardKey.LeftAlt) || m_HeldKeys.Contains(KeyboardKey.RightAlt);
        while ((KeyboardKey)Raylib.GetKeyPressed() is not KeyboardKey.Null and var key)
        {
            alt |= key is KeyboardKey.LeftAlt or KeyboardKey.RightAlt;
            if (alt && key is KeyboardKey.Enter or KeyboardKey.KpEnter)
            {
                // Enter is not added to the held keys here, so the engine gets neither a down nor
                // an up for it.
                m_Window.ToggleFullScreen();
            }
            else if (!m_HeldKeys.Contains(key))
            {
                m_HeldKeys.Add(key);
                InputFeed.KeyDown((Key)key);
            }
        }

        while (Raylib.GetCharPressed() is > 0 and <= char.MaxValue and var letter)
        {
            InputFeed.Typed((char)letter);
        }

        // Runs after the queue is emptied, so a key tapped within the frame is released in the
        // same frame. It counts backwards because RemoveAt shifts the later entries.
        for (int i = m_HeldKeys.Count - 1; i >= 0; i--)
        {
            if (!Raylib.IsKeyDown(m_HeldKeys[i]))
            {
                InputFeed.KeyUp((Key)m_HeldKeys[i]);
                m_HeldKeys.RemoveAt(i);
            }
        }
    }
}
