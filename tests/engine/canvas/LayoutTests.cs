/*
 * Checks where canvas elements end up on the screen and in which order they are drawn. The tests
 * place elements, have Canvas.Collect fill m_Items, and compare the areas, turned into pixels by
 * InPixels, or the alphas. Collect also brings positions up to date, so it has to run again after
 * a change before the items are read.
 */
namespace Tests;

public sealed class LayoutTests : CanvasTest
{
    private readonly List<CanvasItem> m_Items = [];

    /// <summary>
    /// The window is 4 times as wide as the reference and just as high. Match blends the two by
    /// their ratio, so halfway between 4 and 1 lies 2, not 2.5. FitReference takes the smaller one
    /// whatever Match says.
    /// </summary>
    [Theory]
    [InlineData(0f, false, 4f)]
    [InlineData(1f, false, 1f)]
    [InlineData(0.5f, false, 2f)]
    [InlineData(0f, true, 1f)]
    public void TheCanvasScalesBetweenWidthAndHeight(float match, bool fit, float expected)
    {
        Screen.SetSize(3200, 600);
        (Canvas.Match, Canvas.FitReference) = (match, fit);

        Assert.Equal(expected, Canvas.PixelsPerUnit, 0.001f);
    }

    [Fact]
    public void StretchedAndCorneredElementsFollowTheWindow()
    {
        Canvas.Match = 1;
        RectTransform frame = AddElement(0, 0, 0).GetComponent<RectTransform>()!;
        (frame.AnchorMin, frame.AnchorMax) = (Vector2.Zero, Vector2.One);
        (frame.OffsetMin, frame.OffsetMax) = (new Vector2(10, 20), new Vector2(-30, -40));
        RectTransform corner = AddElement(-5, -5, 50, frame.SceneObject).GetComponent<RectTransform>()!;
        corner.Anchor = corner.Pivot = Vector2.One;
        // Collected once at the old size, so that the second call has to move elements already
        // placed. The frame then reaches to (970, 560), and the corner ends 5 short of that, at
        // (965, 555).
        Canvas.Collect(m_Items);

        Screen.SetSize(1000, 600);
        Canvas.Collect(m_Items);

        Assert.Equal([new Rect(10, 20, 960, 540), new Rect(915, 505, 50, 50)], m_Items.Select(InPixels));
    }

    [Fact]
    public void AViewportPointAtTheCanvasDepthMeetsTheCanvasAndAnElementPutThereStays()
    {
        Camera camera = new SceneObject("Camera").AddComponent<Camera>();
        (camera.Orthographic, camera.OrthographicSize) = (true, 5);
        Canvas.Camera = camera;
        SceneObject arrow = AddElement(0, 0, 20);
        Canvas.Collect(m_Items);

        // Moves the arrow by its Transform after a first layout; the second Collect must keep that
        // place and not put back the one from the RectTransform. A tenth of 800 and nine tenths of
        // 600 give (80, 540).
        arrow.Transform.Position = camera.ViewportToWorld(new Vector3(0.1f, 0.9f, 0)).WithZ(20);
        Canvas.Collect(m_Items);

        Assert.Equal(0, Vector2.Distance(new Vector2(80, 540), InPixels(m_Items[0]).Centre), 0.01f);
    }

    [Fact]
    public void ACopyKeepsItsAnchorsAndCanBeMovedBeforeItWasEverDrawn()
    {
        RectTransform original = AddElement(7, 0, 10).GetComponent<RectTransform>()!;
        (original.AnchorMin, original.AnchorMax) = (new Vector2(0.5f, 0), new Vector2(0.5f, 1));

        RectTransform copy = original.Copy(Canvas.Transform);
        copy.Transform.LocalPosition = new Vector3(-50, 0, 0);
        Canvas.Collect(m_Items);

        // The anchors span the full height and the size of 10 is added to it, 5 at each end, hence
        // 610 from -5. The copy is item 1 because it was added after the original.
        Assert.Equal(new Rect(345, -5, 10, 610), InPixels(m_Items[1]));
    }

    [Fact]
    public void ItemsComeParentFirstWithTheAlphaOfAllGroupsAbove()
    {
        SceneObject outer = AddElement(0, 0, 10);
        outer.AddComponent<CanvasGroup>().Alpha = 0.5f;
        AddElement(0, 0, 10);
        SceneObject inner = AddElement(0, 0, 10, outer);
        inner.AddComponent<CanvasGroup>().Alpha = 0.5f;
        inner.AddComponent<Label>().Enabled = false;
        Renderer model = inner.AddComponent<Renderer>();

        Canvas.Collect(m_Items);

        // The order is outer, inner, model, then the sibling, though that was added before inner.
        // The switched-off label yields no item.
        Assert.Equal([0.5f, 0.25f, 0.25f, 1f], m_Items.Select(item => item.Alpha));
        Assert.Same(model, m_Items[2].Source);
    }

    [Fact]
    public void ACountingCanvasUnderAMovingPointerAllocatesNothing()
    {
        SceneObject element = AddElement(0, 0, 500);
        element.AddComponent<Button>();
        Label label = element.AddComponent<Label>();
        InputFeed.PointerDown(0, new Vector2(400, 300));
        long before = 0;
        for (int frame = 0; frame <= 20; frame++)
        {
            // The first ten frames let buffers grow and code be compiled; counting starts with
            // frame 10.
            before = frame == 10 ? GC.GetAllocatedBytesForCurrentThread() : before;

            // Fast enough to be a drag before the count begins: the first drag of all makes its delegates.
            InputFeed.PointerMoved(0, new Vector2(400 + (5 * frame), 300));
            label.SetNumber(frame * 1000);
            Step();
            Canvas.InDrawingOrder()[0].Collect(m_Items);
        }

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.Equal("20000", label.Text);
    }

    private static Rect InPixels(CanvasItem item) =>
        Rect.FromMinMax(Vector2.Transform(item.Area.Min, item.ToScreen), Vector2.Transform(item.Area.Max, item.ToScreen));
}
