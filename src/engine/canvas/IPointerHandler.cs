namespace Engine;

/// <summary>
/// Takes presses on its canvas element and on everything below it in the hierarchy. One press is told in this order:
/// down; once it has moved 10 units, beginning of the drag and drag for each movement; up; click when released over the same
/// receiver; end of the drag. Inside a <see cref="ScrollArea"/> the drag goes to that, and the receiver only hears "up".
/// </summary>
public interface IPointerHandler
{
    /// <summary>For what follows the pointer: it hears the smallest movement, and no list takes its drag away.</summary>
    bool DragsAtOnce => false;

    void OnPointerDown(PointerEvent pointer)
    {
    }

    /// <summary>The pointer's position is that of the press.</summary>
    void OnBeginDrag(PointerEvent pointer)
    {
    }

    void OnDrag(PointerEvent pointer)
    {
    }

    void OnPointerUp(PointerEvent pointer)
    {
    }

    void OnPointerClick(PointerEvent pointer)
    {
    }

    void OnEndDrag(PointerEvent pointer)
    {
    }
}
