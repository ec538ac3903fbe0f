namespace Zimbler.Player;

/// <summary>Reads swipes, taps and tilt from the first touch, the mouse and the keys into an <see cref="InputController"/>.</summary>
public class SwipeInterpreter : SceneSingleton<SwipeInterpreter>
{
    /// <summary>The longest gap between the taps of a double tap.</summary>
    [Authored] private float m_TapTolerance = 1f;

    // How steep a swipe may be, as the y of its direction, and still count as sideways.
    [Authored] private float m_SwipeDelta_4_3 = 0.6f;
    [Authored] private float m_SwipeDelta_16_9 = 0.6f;
    [Authored] private Vector3 m_DampenerValue = new(0.3f);

    // Axes and buttons that stand in for tilting and tapping, and how much tilt a fully held axis is worth.
    [Authored] private string m_TiltInputName = "";
    [Authored] private string m_RollInputName = "";
    [Authored] private string m_PitchInputName = "";
    [Authored] private string m_TapInputName = "";
    [Authored] private string m_DoubleTapInputName = "";
    [Authored] private float m_AxisTilt = 1f;

    private bool m_IsDown;
    private bool m_Detected;
    private float? m_TapTime;

    public enum SwipeState
    {
        Begin,
        Moving,
        End,
        Cancel,
    }

    public InputController InputController { get; } = new();

    public bool SwipeActive { get; set; }

    public Vector3 TouchStartPosition { get; private set; }

    public Action<Vector3>? Debug_StartCallback { get; set; }

    public Action<Vector3>? Debug_PressCallback { get; set; }

    // Both follow the window, which can be resized at any time.
    private static float SwipeMinDistance => Screen.Height * 0.04f;

    private float SidewaysLimit => Maths.Lerp(m_SwipeDelta_4_3, m_SwipeDelta_16_9, AspectControl.Instance != null ? AspectControl.Instance.AspectDelta : 1f);

    public void Reset()
    {
        InputController.Reset();
        m_IsDown = m_Detected = false;
        TouchStartPosition = Vector3.Zero;
        m_TapTime = null;
    }

    /// <summary>Whether the press that is now at this position has been a swipe, or will be one when it is next read.</summary>
    public bool HasSwiped(Vector2 position) =>
        m_IsDown && (m_Detected || Vector2.Distance(position, TouchStartPosition.AsVector2()) > SwipeMinDistance);

    /// <summary>A looser test than the usual one: the way must be twice as long, and a diagonal counts as both its sides.</summary>
    public bool ProcessPointSquare(Vector3 position)
    {
        Vector2 way = (position - TouchStartPosition).AsVector2();
        if (way.Length() <= 2f * SwipeMinDistance)
        {
            return false;
        }

        SetSides(Vector2.Normalize(way), 0.25f);
        Debug_PressCallback?.Invoke(position);
        return true;
    }

    protected override void OnFrame()
    {
        if (!SwipeActive || Time.Scale <= 0f)
        {
            return;
        }

        InputController.Update();
        bool pressed;
        if (Device.IsMobile)
        {
            pressed = InputManager.touchCount > 0 && ProcessSwipeFromTouch(InputManager.GetTouch(0)!);
            InputController.m_Acceleration = Vector3.Lerp(Input.Acceleration, InputController.m_Acceleration, m_DampenerValue);
        }
        else
        {
            pressed = ProcessSwipeFromMouse();
        }

        if (!pressed)
        {
            ProcessSwipeFromJoystick();
        }
    }

    protected virtual bool ProcessSwipeFromTouch(ITouch touch)
    {
        SwipeState state = touch.phase switch
        {
            TouchPhase.Moved => SwipeState.Moving,
            TouchPhase.Ended => SwipeState.End,
            TouchPhase.Canceled => SwipeState.Cancel,
            _ => SwipeState.Begin,
        };
        ProcessSwipe(state, new Vector3(touch.position, 0f));
        return true;
    }

    protected virtual bool ProcessSwipeFromMouse()
    {
        bool held = Input.IsHeld(Key.MouseLeft);
        if (!held && !m_IsDown)
        {
            return false;
        }

        ProcessSwipe(!held ? SwipeState.End : m_IsDown ? SwipeState.Moving : SwipeState.Begin, new Vector3(Input.MousePosition, 0f));
        return true;
    }

    protected virtual void ProcessSwipeFromJoystick()
    {
        m_Detected |= SetSides(new Vector2(Input.Axis("Horizontal"), Input.Axis("Vertical")), 0.5f);
        SetOnButton(m_TapInputName, InputController.State.Tap);
        SetOnButton(m_DoubleTapInputName, InputController.State.DoubleTap);
        Vector3 raw = Input.Acceleration;
        InputController.m_Acceleration =
            new Vector3(AddAxis(raw.X, m_TiltInputName), AddAxis(raw.Y, m_RollInputName), AddAxis(raw.Z, m_PitchInputName));
    }

    /// <summary>A press gives one swipe or one tap, never both.</summary>
    protected virtual void ProcessSwipe(SwipeState state, Vector3 position)
    {
        switch (state)
        {
            case SwipeState.Begin when !m_IsDown:
                Follow(position);
                break;
            case SwipeState.Moving when !m_Detected:
                if (!m_IsDown)
                {
                    Follow(position);
                }

                m_Detected = TestSwipe(position);
                break;
            case SwipeState.End when m_IsDown:
                m_IsDown = false;
                m_Detected = m_Detected || TestSwipe(position);
                if (m_Detected)
                {
                    Debug_PressCallback?.Invoke(position);
                }
                else
                {
                    Tap();
                }

                break;
            case SwipeState.Cancel:
                m_IsDown = false;
                break;
        }
    }

    private void Follow(Vector3 position)
    {
        m_IsDown = true;
        m_Detected = false;
        TouchStartPosition = position;
        Debug_StartCallback?.Invoke(position);
    }

    private bool TestSwipe(Vector3 position)
    {
        Vector2 way = (position - TouchStartPosition).AsVector2();
        if (way.Length() <= SwipeMinDistance)
        {
            return false;
        }

        way = Vector2.Normalize(way);
        SetSides(way.X != 0f && MathF.Abs(way.Y) <= SidewaysLimit ? way with { Y = 0f } : way with { X = 0f }, 0f);
        Debug_PressCallback?.Invoke(position);
        return true;
    }

    private void Tap()
    {
        bool isSecond = Time.Now - m_TapTime < m_TapTolerance;
        m_TapTime = isSecond ? null : Time.Now;
        InputController.SetState(InputController.State.DoubleTap, isSecond);
        InputController.SetState(InputController.State.Tap, true);
        InputController.m_TapPosition = TouchStartPosition;
    }

    /// <summary>Sets the state of each side towards which a direction leans by more than a limit; answers whether any did.</summary>
    private bool SetSides(Vector2 direction, float limit)
    {
        bool sideways = MathF.Abs(direction.X) > limit;
        bool upright = MathF.Abs(direction.Y) > limit;
        if (sideways)
        {
            InputController.SetState(direction.X < 0f ? InputController.State.Left : InputController.State.Right, true);
        }

        if (upright)
        {
            InputController.SetState(direction.Y < 0f ? InputController.State.Down : InputController.State.Up, true);
        }

        return sideways || upright;
    }

    private void SetOnButton(string button, InputController.State state)
    {
        if (button != "" && Input.ButtonWentDown(button))
        {
            InputController.SetState(state, true);
        }
    }

    private float AddAxis(float tilt, string axis) => axis == "" ? tilt : Maths.Clamp(tilt + Input.Axis(axis) * m_AxisTilt, -1f, 1f);
}
