namespace Engine;

/// <summary>
/// Takes presses on its canvas element and on everything below it in the hierarchy. One press is told in this order:
/// down, drag for each movement, up, click when released over the same receiver, end of drag when it has moved.
/// </summary>
public interface IPointerHandler
{
    void OnPointerDown(PointerEvent pointer)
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
