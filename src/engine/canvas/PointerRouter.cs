/*
 * Turns raw presses, moves, releases and wheel turns into calls on the handlers of canvas
 * elements. Press asks the canvas for the topmost graphic, climbs from it to a receiver and stores
 * a held entry; Move and Release then work on that entry by pointer id, wherever the pointer goes.
 * State is static and shared by all callers, and handlers run in the middle of these methods, so
 * entries are stored or removed before anyone is told. BeginFrame has to run each frame for the
 * hovered receiver to stay current.
 */
namespace Engine;

/// <summary>Finds the receiver of each press and keeps the pointer with it until the release.</summary>
internal static class PointerRouter
{
    /// <summary>In canvas units. A hand that clicks is never quite still.</summary>
    private const float DragThreshold = 10f;
    private const float DoubleClickSeconds = 0.4f;

    /// <summary>
    /// At most one entry per pointer id, because Press cancels an older one first.
    /// </summary>
    private static readonly List<HeldPointer> s_Held = new(4);
    private static Vector2? s_Mouse;
    /// <summary>
    /// IsKnown tells "looked and found nothing" from "not looked yet", so an empty spot is not
    /// searched again on every read.
    /// </summary>
    private static (SceneObject? Receiver, bool IsKnown) s_Hovered;
    private static (Vector2 Position, double Time)? s_PressOnControl;

    static PointerRouter() => World.OnReset(() =>
    {
        s_Held.Clear();
        (s_Mouse, s_PressOnControl) = (null, null);
        s_Hovered = default;
    });

    /// <summary>The receiver under the mouse. It is looked for once a frame, because things also move under a mouse that rests.</summary>
    public static SceneObject? Hovered
    {
        get
        {
            if (!s_Hovered.IsKnown)
            {
                s_Hovered = (s_Mouse is { } mouse ? Canvas.ReceiverAt(mouse) : null, true);
            }

            return s_Hovered.Receiver;
        }
    }

    public static void BeginFrame() => s_Hovered = default;

    public static void Press(int id, Vector2 position)
    {
        // A second press means that the first one's release was lost.
        Cancel(IndexOf(id));

        Graphic? target = Canvas.GraphicAt(position);
        if (ReceiverOf(target) is { } receiver)
        {
            Canvas canvas = target!.GetComponentInParent<Canvas>()!;
            // Canvas units become pixels here: at 1.5 pixels per unit the threshold is 15 pixels.
            // Zero starts the drag on the first movement and also keeps lists from taking it.
            float threshold = Handler(receiver.Transform)!.DragsAtOnce ? 0f : DragThreshold * canvas.PixelsPerUnit;
            // Has to be worked out before the next statement overwrites the remembered press. A
            // press that finds no receiver leaves that memory alone.
            bool repeats = s_PressOnControl is { } last && Time.PreciseRealSeconds - last.Time < DoubleClickSeconds
                && Vector2.Distance(last.Position, position) < DragThreshold * canvas.PixelsPerUnit;
            s_PressOnControl = receiver.GetComponent<Control>() != null ? (position, Time.PreciseRealSeconds) : null;
            var held = new HeldPointer(receiver, new PointerEvent(id, position, canvas.Camera) { RepeatsPressOnControl = repeats }, position, threshold);
            s_Held.Add(held);
            Tell(held, static (handler, pointer) => handler.OnPointerDown(pointer));
        }
    }

    public static void Move(int id, Vector2 position)
    {
        if (id == Input.MousePointer)
        {
            (s_Mouse, s_Hovered) = (position, default);
        }

        int index = IndexOf(id);
        // Release also comes through here, usually without movement, and must not cause an extra
        // drag call.
        if (index < 0 || s_Held[index].Pointer.Position == position)
        {
            return;
        }

        HeldPointer before = s_Held[index];
        HeldPointer held = before with { Pointer = before.Pointer with { Position = position } };
        // Measured from the press, not from the last position, so slow movements add up. Once set,
        // IsDrag stays, even if the pointer comes back.
        if (!held.IsDrag && Vector2.Distance(held.Start, position) >= held.Threshold)
        {
            ScrollArea? list = held.Threshold > 0f && held.Receiver != null ? ListAround(held.Receiver.Transform, position - held.Start) : null;
            held = held with { Receiver = list != null ? list.SceneObject : held.Receiver!, IsDrag = true };
        }

        // Stored before any handler runs, since a handler may release pointers and so shift or
        // empty the list.
        s_Held[index] = held;
        // A list has taken the drag over, so the old receiver gets its "up" now and hears nothing
        // more of this press.
        if (!ReferenceEquals(held.Receiver, before.Receiver))
        {
            Tell(before, static (handler, pointer) => handler.OnPointerUp(pointer));
        }

        if (held.IsDrag && !before.IsDrag)
        {
            // The drag begins at the press and the first OnDrag follows at the current position.
            // Pressed at (100, 100) and moved to (100, 112) with a threshold of 10, the handler
            // sees a first step of 12 pixels.
            Tell(held with { Pointer = held.Pointer with { Position = held.Start } }, static (handler, pointer) => handler.OnBeginDrag(pointer));
        }

        if (held.IsDrag)
        {
            Tell(held, static (handler, pointer) => handler.OnDrag(pointer));
        }
    }

    public static void Release(int id, Vector2 position)
    {
        // The last stretch may still start a drag or change the receiver, so the index is looked
        // up only afterwards.
        Move(id, position);
        int index = IndexOf(id);
        if (index >= 0)
        {
            End(index, isClick: Canvas.ReceiverAt(position) == s_Held[index].Receiver);
        }
    }

    public static void TurnWheel(float notches)
    {
        // The vertical unit vector prefers a column list; a row list turns only if no column
        // encloses the graphic.
        if (s_Mouse is { } mouse && ListAround(Canvas.GraphicAt(mouse)?.Transform, Vector2.UnitY) is { } list)
        {
            Callbacks.Guard(list, (list, notches), static turn => turn.list.Turn(turn.notches));
        }
    }

    public static void LoseMouse() => (s_Mouse, s_Hovered) = (null, default);

    public static void ReleaseAll()
    {
        LoseMouse();
        while (s_Held.Count > 0)
        {
            Cancel(0);
        }
    }

    public static SceneObject? ReceiverOf(Graphic? target)
    {
        SceneObject? receiver = null;
        for (Transform? element = target?.Transform; element != null; element = element.Parent)
        {
            // The nearest handler wins at first, but the climb goes on to the root, and each
            // enabled list further up that claims the target replaces it. The outermost such list
            // therefore receives the press.
            if (receiver == null ? Handler(element) != null : element.GetComponent<ScrollArea>() is { Enabled: true } list && list.Claims(target!.Transform))
            {
                receiver = element.SceneObject;
            }
        }

        return receiver;
    }

    /// <summary>The nearest list that runs the way of a movement, or else the nearest of any.</summary>
    private static ScrollArea? ListAround(Transform? element, Vector2 movement)
    {
        // A tie counts as vertical: (6, -8) and (5, 5) both look for a column.
        LayoutDirection direction = MathF.Abs(movement.X) > MathF.Abs(movement.Y) ? LayoutDirection.Row : LayoutDirection.Column;
        ScrollArea? nearest = null;
        for (; element != null; element = element.Parent)
        {
            if (element.GetComponent<ScrollArea>() is { IsActiveAndEnabled: true, ManualScrolling: true } list)
            {
                if (list.Direction == direction)
                {
                    return list;
                }

                nearest ??= list;
            }
        }

        return nearest;
    }

    private static void Cancel(int index)
    {
        if (index >= 0)
        {
            End(index, isClick: false);
        }
    }

    private static void End(int index, bool isClick)
    {
        HeldPointer held = s_Held[index];
        // Removed before the calls, so a handler that releases pointers itself cannot end this
        // press twice.
        s_Held.RemoveAt(index);
        Tell(held, static (handler, pointer) => handler.OnPointerUp(pointer));
        if (isClick)
        {
            Tell(held, static (handler, pointer) => handler.OnPointerClick(pointer));
        }

        if (held.IsDrag)
        {
            Tell(held, static (handler, pointer) => handler.OnEndDrag(pointer));
        }
    }

    private static int IndexOf(int id)
    {
        int index = s_Held.Count - 1;
        while (index >= 0 && s_Held[index].Pointer.PointerId != id)
        {
            index--;
        }

        return index;
    }

    private static IPointerHandler? Handler(Transform element)
    {
        using var scratch = Scratch<Component>.Borrow(out List<Component> components);
        element.GetComponents(components);
        // Disabled handlers don't count, so the press passes on to the parent.
        return components.Find(static component => component is IPointerHandler && component.IsActiveAndEnabled) as IPointerHandler;
    }

    private static void Tell(in HeldPointer held, Action<IPointerHandler, PointerEvent> call)
    {
        using var scratch = Scratch<Component>.Borrow(out List<Component> components);
        held.Receiver.GetComponents(components);
        foreach (Component component in components)
        {
            // Checked right before each call, so a handler that an earlier one has just disabled
            // is skipped.
            if (component is IPointerHandler handler && component.IsActiveAndEnabled)
            {
                Callbacks.Guard(component, (call, handler, held.Pointer), static told => told.call(told.handler, told.Pointer));
            }
        }
    }

    private readonly record struct HeldPointer(SceneObject Receiver, PointerEvent Pointer, Vector2 Start, float Threshold, bool IsDrag = false);
}
