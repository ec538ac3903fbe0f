namespace Zimbler.Presentation;

/// <summary>Sorts its canvas relative to another, and keeps its rectangle inside the safe area of the screen. Nothing in the game uses it.</summary>
public sealed class CanvasPropertyOverrider : Component
{
    [Authored] private bool m_IsSafeCanvas = true;
    [Authored] private int m_AdditionalSortingOrder;

    [Callable]
    public void UpdateCanvasProperty(int rootSortingOrder)
    {
        if (m_IsSafeCanvas && GetComponent<RectTransform>() is { } rect)
        {
            var screen = new Vector2(Screen.Width, Screen.Height);
            (rect.AnchorMin, rect.AnchorMax) = (Screen.SafeArea.Min / screen, Screen.SafeArea.Max / screen);
        }

        if (GetComponent<Canvas>() is { } canvas)
        {
            canvas.SortingOrder = rootSortingOrder + m_AdditionalSortingOrder;
        }
    }
}
