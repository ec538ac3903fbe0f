namespace Tests;

/// <summary>A canvas on a screen of 800 by 600 where one unit is one pixel, and the means to play on it.</summary>
public abstract class CanvasTest : WorldTest
{
    protected CanvasTest()
    {
        Screen.SetSize(800, 600);
        Canvas = new SceneObject("Canvas").AddComponent<Canvas>();
        Canvas.ReferenceSize = new Vector2(800, 600);
    }

    protected Canvas Canvas { get; }

    /// <summary>Adds an element that catches presses, placed from the middle of its parent.</summary>
    protected SceneObject AddElement(float x, float y, float size, SceneObject? parent = null)
    {
        var element = new SceneObject("Element");
        element.Transform.SetParent(parent != null ? parent.Transform : Canvas.Transform, keepWorldPose: false);
        RectTransform rect = element.AddComponent<RectTransform>();
        rect.Position = new Vector2(x, y);
        rect.Size = new Vector2(size);
        element.AddComponent<CanvasImage>().RaycastTarget = true;
        return element;
    }

    protected void Click(float x, float y) => Drag(new Vector2(x, y), new Vector2(x, y));

    protected void Drag(Vector2 from, Vector2 to)
    {
        InputFeed.PointerDown(0, from);
        InputFeed.PointerMoved(0, to);
        InputFeed.PointerUp(0, to);
        Step();
    }
}
