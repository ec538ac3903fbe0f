/*
 * Turns a swipe into a target one lane away and eases the hero to it. OnDragged spots the swipe
 * and sets BeginDrag; the next Update, which knows the hero's position, queues the target. The
 * state then stays at Dragging until the finger lifts, so one touch gives one lane change.
 */
namespace Zimbler.Player;

/// <summary>Each swipe moves the hero over by one lane.</summary>
public sealed class LaneControlScheme : ControlScheme
{
    private const int m_MaxDrags = 2;

    /// <summary>
    /// Sideways positions to reach, not distances, worked off in order.
    /// </summary>
    private readonly Queue<float> m_DragsToDo = new(m_MaxDrags);
    private float m_LaneSize = 10f;
    private float m_DragRequired = 0.1f;
    private int m_TiltFingerID = Input.NoPointer;
    private float m_DragStart;
    private float m_DragDirection;
    private eState m_State;

    public LaneControlScheme(PlayerController controller)
        : base(controller)
    {
        Arbiscope.AddVariable(-1, "Lane Move Lane Size", m_LaneSize, 1f, 50f, value => m_LaneSize = value);
        Arbiscope.AddVariable(-1, "Lane Move Swipe Needed", m_DragRequired, 0f, 1f, value => m_DragRequired = value);
    }

    public enum eState
    {
        WaitingForDrag,
        BeginDrag,
        Dragging,
    }

    /// <summary>The finger that is down has had its lane change.</summary>
    public bool DoneDrag => m_State != eState.WaitingForDrag;

    public override void Reset()
    {
        ReleaseFinger();
        m_DragsToDo.Clear();
    }

    public override float Update(float current, bool invert)
    {
        if (m_State == eState.BeginDrag)
        {
            m_State = eState.Dragging;
            // A swipe made while the queue is full is dropped, not kept for later.
            if (m_DragsToDo.Count < m_MaxDrags)
            {
                m_DragsToDo.Enqueue(current + m_LaneSize * m_DragDirection);
            }
        }

        if (!m_DragsToDo.TryPeek(out float target))
        {
            return current;
        }

        // At a step of 1/60 this covers a third of the way: from 0 towards 10 the hero comes to
        // 3.33, then 5.56.
        float next = Maths.Lerp(current, target, m_Controller.PlayerDeltaTime * 20f);
        // Easing alone would never quite arrive, so once a step is shorter than 0.001 the hero
        // lands exactly on the target, which leaves the queue.
        return MathF.Abs(next - current) >= 0.001f ? next : m_DragsToDo.Dequeue();
    }

    public override void OnDown(ITouch touch)
    {
        if (m_TiltFingerID == Input.NoPointer)
        {
            m_TiltFingerID = touch.fingerId;
            m_DragStart = touch.position.X / Screen.Width;
        }
    }

    public override void OnDragged(ITouch touch)
    {
        // Claims a finger whose press was not seen; its travel then counts from here, starting at
        // zero.
        OnDown(touch);
        float travel = touch.position.X / Screen.Width - m_DragStart;
        if (touch.fingerId == m_TiltFingerID && !DoneDrag && MathF.Abs(travel) > m_DragRequired)
        {
            m_State = eState.BeginDrag;
            m_DragDirection = Maths.Sign(travel);
        }
    }

    public override void OnDragEnded(ITouch touch)
    {
        if (touch.fingerId == m_TiltFingerID)
        {
            ReleaseFinger();
        }
    }

    /// <summary>
    /// Leaves the queue alone, so a lane change under way is finished after the finger lifts; only
    /// Reset cancels it.
    /// </summary>
    private void ReleaseFinger()
    {
        m_TiltFingerID = Input.NoPointer;
        m_State = eState.WaitingForDrag;
    }
}
