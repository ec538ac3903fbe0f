/*
 * Keeps one pooled record per pressed pointer in a list, and raises static events as the pointer
 * callbacks change it. A press adds the record, drags move it, and a release only marks it as
 * ended. The late frame step then removes ended records, so a click that follows the release in
 * the same frame can still find its touch and see whether it was dragged. Code that polls through
 * GetTouch reads the same records as the event handlers.
 */
namespace Zimbler.Player;

/// <summary>
/// Turns presses on the play area into touches for levels, hub and menu. It lies below every control of the interface,
/// so a press that a button or a panel takes never reaches the game.
/// </summary>
public sealed partial class InputManager : SceneSingleton<InputManager>, IPointerHandler
{
    private const int PoolCapacity = 5;

    private readonly List<Touch> m_Touches = new(PoolCapacity);
    private readonly Pool<Touch> m_TouchPool = new(PoolCapacity, () => new Touch());

    [Authored]
    private float m_MinDragScreenFraction = 0.1f;

    /// <summary>
    /// Static events outlive the scene's objects, so a world reset drops their subscribers. Debug
    /// is replaced as well, so a reference kept from before the reset no longer reaches the current
    /// keys.
    /// </summary>
    static InputManager() => World.OnReset(() =>
    {
        OnDown = OnClick = OnDragged = OnEnded = null;
        OnBack = null;
        Debug = new DebugKeys();
    });

    public static event Action<ITouch>? OnDown;

    /// <summary>After <see cref="OnEnded"/>, for a touch that never passed the drag threshold.</summary>
    public static event Action<ITouch>? OnClick;

    /// <summary>Every movement, also within the drag threshold.</summary>
    public static event Action<ITouch>? OnDragged;

    public static event Action<ITouch>? OnEnded;

    public static event Action? OnBack;

    public static DebugKeys Debug { get; private set; } = new();

    public static int touchCount => Instance != null ? Instance.m_Touches.Count : 0;

    /// <summary>In this frame.</summary>
    public static bool TouchBegan
    {
        get
        {
            for (int i = 0; i < touchCount; i++)
            {
                if (GetTouch(i)?.phase == TouchPhase.Began)
                {
                    return true;
                }
            }

            return false;
        }
    }

    /// <summary>A copy of the live touches, oldest first.</summary>
    public static ITouch[] touches => Instance != null ? [.. Instance.m_Touches] : [];

    public bool DragsAtOnce => true;

    // Follows the window, which can be resized at any time.
    private float MinDragThreshold => Math.Min(Screen.Width, Screen.Height) * m_MinDragScreenFraction;

    /// <summary>
    /// The index is a place in the list, not a finger id, and it shifts down when an older touch is
    /// removed. Without an instance touchCount is 0, so the range check also guards the use of
    /// Instance below.
    /// </summary>
    public static ITouch? GetTouch(int index)
    {
        if (index < 0 || index >= touchCount)
        {
            Logger.Error("[InputManager] Trying to retrieve touch out of bounds");
            return null;
        }

        return Instance!.m_Touches[index];
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        // A record with this pointer's id can still be listed, for instance when a release and a
        // new press fall in one frame. It goes before the new one is added, because Find returns
        // the first match and would keep answering the old record. No OnEnded is raised here.
        if (Find(pointer) is { } zombie)
        {
            Logger.Warning("[InputManager] Zombie touch found");
            m_Touches.Remove(zombie);
            zombie.ReturnToPool();
        }

        Touch touch = Begin(pointer);
        m_Touches.Add(touch);
        OnDown?.Invoke(touch);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (Require(pointer, "[InputManager] Trying to drag on unknown touch") is not { } touch)
        {
            return;
        }

        touch.position = pointer.Position;
        // Compares squares to spare a root. On a 1000 by 600 screen the threshold is 60 pixels, so
        // the squared distance from the start must exceed 3600. HasDragged stays set even if the
        // finger comes back to its start.
        if (touch.sqrMagnitude > MinDragThreshold * MinDragThreshold)
        {
            touch.phase = TouchPhase.Moved;
            touch.HasDragged = true;
        }

        OnDragged?.Invoke(touch);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (Require(pointer, "[InputManager] Trying to release an unknown touch") is { } touch)
        {
            // The record stays listed until OnLateFrame, so handlers of OnEnded still find it in
            // touches and touchCount.
            touch.phase = TouchPhase.Ended;
            OnEnded?.Invoke(touch);
        }
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        // A double click on a popup's button must not hit what lay behind the popup.
        if (pointer.RepeatsPressOnControl)
        {
            return;
        }

        Touch? touch = Find(pointer);
        if (touch == null)
        {
            // With no listed record, a temporary one carries the click. It never enters the list,
            // and it returns to the pool as soon as the handlers are done.
            touch = Begin(pointer);
            OnClick?.Invoke(touch);
            touch.ReturnToPool();
        }
        else if (!touch.HasDragged)
        {
            OnClick?.Invoke(touch);
        }
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        // When the release came first, the phase must stay Ended: OnLateFrame removes only ended
        // touches, so Stationary here would leave the record in the list.
        if (Require(pointer, "[InputManager] Trying to end a drag on unknown touch") is { phase: not TouchPhase.Ended } touch)
        {
            touch.phase = TouchPhase.Stationary;
        }
    }

    protected override void OnLateFrame()
    {
        // Runs backwards so that RemoveAt does not shift a touch that is still to be visited.
        for (int i = m_Touches.Count - 1; i >= 0; i--)
        {
            Touch touch = m_Touches[i];
            // Began lasts until the end of the frame of the press, which is what TouchBegan relies
            // on. Moved is left alone here and lasts until the drag ends or the finger lifts.
            if (touch.phase == TouchPhase.Began)
            {
                touch.phase = TouchPhase.Stationary;
            }
            else if (touch.phase == TouchPhase.Ended)
            {
                m_Touches.RemoveAt(i);
                touch.ReturnToPool();
            }
        }

        if (Input.ButtonWentDown("Back"))
        {
            OnBack?.Invoke();
        }
    }

    private Touch Begin(PointerEvent pointer)
    {
        Touch touch = m_TouchPool.Instance;
        touch.phase = TouchPhase.Began;
        touch.startPosition = touch.position = pointer.Position;
        touch.fingerId = pointer.PointerId;
        touch.RepeatsPressOnControl = pointer.RepeatsPressOnControl;
        return touch;
    }

    private Touch? Find(PointerEvent pointer)
    {
        foreach (Touch touch in m_Touches)
        {
            if (touch.fingerId == pointer.PointerId)
            {
                return touch;
            }
        }

        return null;
    }

    private Touch? Require(PointerEvent pointer, string error)
    {
        Touch? touch = Find(pointer);
        if (touch == null)
        {
            Logger.Error(error);
        }

        return touch;
    }
}
