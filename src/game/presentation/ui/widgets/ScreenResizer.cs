namespace Zimbler.Presentation;

/// <summary>
/// Gives its rectangle the size of the canvas; in a window narrower than 9:16, a 9:16 area of the full width.
/// Nothing in the game uses it.
/// </summary>
public sealed class ScreenResizer : Component
{
    private const float Narrowest = 9f / 16f;

    private (int Width, int Height) m_SizedFor;

    protected override void OnFrame()
    {
        if (m_SizedFor == (Screen.Width, Screen.Height) || GetComponentInParent<Canvas>() is not { } canvas || GetComponent<RectTransform>() is not { } rect)
        {
            return;
        }

        m_SizedFor = (Screen.Width, Screen.Height);
        bool narrow = (float)Screen.Width / Screen.Height < Narrowest;
        canvas.Match = narrow ? 0f : 1f;
        Vector2 size = canvas.Area.Size;
        rect.Size = narrow ? new Vector2(size.X, size.X / Narrowest) : size;
    }
}
