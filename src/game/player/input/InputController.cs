namespace Zimbler.Player;

/// <summary>Swipes and taps as states that last one frame. The swipe interpreter fills it.</summary>
public sealed class InputController
{
    public Vector3 m_TapPosition;

    /// <summary>Filtered, in units of gravity.</summary>
    public Vector3 m_Acceleration;

    private readonly bool[] m_States = new bool[(int)State._Count];
    private readonly bool[] m_StatesLast = new bool[(int)State._Count];

    public enum State
    {
        Left,
        Right,
        Up,
        Down,
        Tap,
        DoubleTap,
        _Count,
    }

    /// <summary>Begins a frame: the present states become the last ones.</summary>
    public void Update()
    {
        m_States.CopyTo(m_StatesLast, 0);
        Array.Clear(m_States);
    }

    public bool IsActive(State state) => m_States[(int)state];

    public bool WasActivated(State state) => IsActive(state) && !m_StatesLast[(int)state];

    public bool WasDeactivated(State state) => !IsActive(state) && m_StatesLast[(int)state];

    public void SetState(State state, bool active)
    {
        if (state is >= State.Left and <= State.DoubleTap)
        {
            m_States[(int)state] = active;
        }
    }

    public void Reset()
    {
        Array.Clear(m_States);
        Array.Clear(m_StatesLast);
    }
}
