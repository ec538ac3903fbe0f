namespace Engine;

/// <summary>Finds the receiver of each press and keeps the pointer with it until the release.</summary>
internal static class PointerRouter
{
    private static readonly List<HeldPointer> s_Held = new(4);
    private static readonly List<Component> s_Components = new(8);

    static PointerRouter() => World.OnReset(() =>
    {
        s_Held.Clear();
        s_Components.Clear();
        Hovered = null;
    });

    /// <summary>The receiver that was under the mouse when it last moved.</summary>
    public static SceneObject? Hovered { get; private set; }

    public static void Press(int id, Vector2 position)
    {
        // A second press means that the first one's release was lost.
        Cancel(IndexOf(id));

        SceneObject? receiver = ReceiverAt(position, out Camera? camera);
        if (receiver != null)
        {
            var held = new HeldPointer(receiver, new PointerEvent(id, position, camera), HasMoved: false);
            s_Held.Add(held);
            Tell(held, static (handler, pointer) => handler.OnPointerDown(pointer));
        }
    }

    public static void Move(int id, Vector2 position)
    {
        if (id == Input.MousePointer)
        {
            Hovered = ReceiverAt(position, out _);
        }

        int index = IndexOf(id);
        if (index >= 0 && s_Held[index].Pointer.Position != position)
        {
            HeldPointer held = s_Held[index];
            s_Held[index] = held with { Pointer = held.Pointer with { Position = position }, HasMoved = true };
            Tell(s_Held[index], static (handler, pointer) => handler.OnDrag(pointer));
        }
    }

    public static void Release(int id, Vector2 position)
    {
        Move(id, position);
        int index = IndexOf(id);
        if (index >= 0)
        {
            End(index, isClick: ReceiverAt(position, out _) == s_Held[index].Receiver);
        }
    }

    public static void ReleaseAll()
    {
        Hovered = null;
        while (s_Held.Count > 0)
        {
            Cancel(0);
        }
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
        s_Held.RemoveAt(index);
        Tell(held, static (handler, pointer) => handler.OnPointerUp(pointer));
        if (isClick)
        {
            Tell(held, static (handler, pointer) => handler.OnPointerClick(pointer));
        }

        if (held.HasMoved)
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

    private static SceneObject? ReceiverAt(Vector2 position, out Camera? camera)
    {
        Graphic? target = Canvas.GraphicAt(position);
        camera = target?.GetComponentInParent<Canvas>()!.Camera;
        return ReceiverOf(target);
    }

    public static SceneObject? ReceiverOf(Graphic? target)
    {
        for (Transform? element = target?.Transform; element != null; element = element.Parent)
        {
            element.GetComponents(s_Components);
            if (s_Components.Exists(static component => component is IPointerHandler && component.IsActiveAndEnabled))
            {
                return element.SceneObject;
            }
        }

        return null;
    }

    private static void Tell(in HeldPointer held, Action<IPointerHandler, PointerEvent> call)
    {
        held.Receiver.GetComponents(s_Components);
        foreach (Component component in s_Components)
        {
            if (component is IPointerHandler handler && component.IsActiveAndEnabled)
            {
                Callbacks.Guard(component, (call, handler, held.Pointer), static told => told.call(told.handler, told.Pointer));
            }
        }
    }

    private readonly record struct HeldPointer(SceneObject Receiver, PointerEvent Pointer, bool HasMoved);
}
