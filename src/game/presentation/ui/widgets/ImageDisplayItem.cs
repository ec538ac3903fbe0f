namespace Zimbler.Presentation;

/// <summary>An entry of a list that is just a picture.</summary>
public sealed class ImageDisplayItem : Component
{
    [Authored] private CanvasImage m_Image = null!;

    [Callable]
    public void Setup(Sprite? sprite) => m_Image.Sprite = sprite;
}
