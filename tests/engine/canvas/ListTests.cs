/*
 * Checks rows, columns, grids, scroll views and page lists built from templates. Build writes the
 * template to a file, loads it, copies it into the middle of the canvas and takes a step so that
 * the layout is done before anything is measured. Sizes are in pixels, which makes the expected
 * rectangles plain sums. Tests that set something in motion run a second of time before they look
 * at the result.
 */
namespace Tests;

public sealed class ListTests : CanvasTest
{
    /// <summary>
    /// The image has to catch presses for the button to get them.
    /// </summary>
    private const string Card = """{ "template": "ui/element", "size": 100, "components": { "CanvasImage": { "RaycastTarget": true }, "Button": {} } }""";

    private static readonly Vector2 s_Middle = new(400, 300);

    [Fact]
    public void ARowSharesItsRoomAndClosesUpOverWhatIsSwitchedOff()
    {
        Transform row = Build("""
            "template": "ui/row", "size": [400, 100], "gap": 10, "padding": 10, "children": [
              { "template": "ui/element", "size": [60, 40] },
              { "template": "ui/element", "grow": 1 },
              { "template": "ui/element", "grow": 2 },
              { "template": "ui/element", "dock": [1, 1], "size": 20 }]
            """);
        // Inside the padding 380 remain; less 60 and two gaps of 10 that leaves 300, shared 1 to 2
        // as 100 and 200. The docked child takes no part and sits in the corner of the row,
        // outside the padding.
        Assert.Equal([new(210, 280, 60, 40), new(280, 260, 100, 80), new(390, 260, 200, 80), new(580, 330, 20, 20)], Places(row));

        row.GetChild(1).SceneObject.SetActive(false);
        // With one child off, its gap goes too: 380 - 60 - 10 = 310.
        Assert.Equal(new Rect(280, 260, 310, 80), Canvas.PixelsOf(row.GetChild(2)));
    }

    [Fact]
    public void AColumnIsAsHighAsItsTextWraps()
    {
        // A height of 0 lets the column grow with its content: one line of 36 and twice 10 of
        // padding make 56, three lines make 128.
        Transform column = Build("""
            "template": "ui/column", "size": [200, 0], "padding": 10, "children": [{ "template": "ui/label", "raw": "One" }]
            """);
        Assert.Equal(56f, Canvas.AreaOf(column).Height, 0.01f);

        column.GetComponentInChildren<Label>()!.Text = "Slowly cooked soup";
        Assert.Equal(128f, Canvas.AreaOf(column).Height, 0.01f);
    }

    [Fact]
    public void ALongTitleShrinksBeforeTheCloseButtonAndAnOverfullRowIsTold()
    {
        Transform popup = Build("""
            "template": "ui/panel", "size": [620, 0], "children": [
              { "template": "ui/banner", "raw": "A very long title for a popup" },
              { "template": "ui/row", "children": [{ "name": "Wide", "template": "ui/icon", "size": [600, 64] }] }]
            """);

        Assert.Equal(480f, Canvas.AreaOf(popup.Find("banner")).Width);
        // Single also proves that the long title is not reported: it stays within its 480.
        Assert.Contains("Wide sticks out", Assert.Single(ScreenCheck.Problems()));
    }

    [Fact]
    public void AGridTakesAsManyColumnsAsFitAndCentresItsLastRow()
    {
        Transform grid = Build($$""" "template": "ui/grid", "size": [250, 0], "cell": 100, "gap": 20, "children": [{{Cards(3)}}] """);

        // Two cells and a gap take 220 of the 250, a third would need 340. The two rows are 220
        // high around y = 300, and the lone last cell is centred at x = 400.
        Assert.Equal([new(290, 310, 100, 100), new(410, 310, 100, 100), new(350, 190, 100, 100)], Places(grid));
    }

    [Fact]
    public void ACopyFollowsTheWindowsShapeBothWays()
    {
        Transform split = Build("""
            "template": "ui/split", "children": [{ "template": "ui/element", "size": 10, "tall": { "size": 30 } }, { "tall": { "active": false } }]
            """);
        RectTransform child = split.GetChild(0).GetComponent<RectTransform>()!;
        (LayoutDirection, float, bool) In(int width, int height)
        {
            Screen.SetSize(width, height);
            Step(2);
            return (split.GetComponent<StackLayout>()!.Direction, child.Size.X, split.GetChild(1).SceneObject.ActiveSelf);
        }

        Assert.Equal((LayoutDirection.Row, 10f, true), In(800, 600));
        Assert.Equal((LayoutDirection.Column, 30f, false), In(600, 800));
        // Going back matters: the values under 'tall' must be undone, not just applied.
        Assert.Equal((LayoutDirection.Row, 10f, true), In(800, 600));
    }

    /// <summary>
    /// The view shows 200 of 600, so 400 can be scrolled and a drag of 40 moves it by 0.1. Nine
    /// pixels still count as a click and must not move the list at all.
    /// </summary>
    [Theory]
    [InlineData(9f, 1, 0f)]
    [InlineData(40f, 0, 0.1f)]
    public void AShakyClickInAListIsAClickAndADragIsNone(float distance, int clicks, float position)
    {
        ScrollView view = BuildScroll();
        int clicked = 0;
        view.GetComponentInChildren<Button>()!.OnClick.AddListener(() => clicked++);

        Drag(new Vector2(400, 330), new Vector2(400, 330 + distance));

        Assert.Equal(clicks, clicked);
        Assert.Equal(position, view.Position, 0.001f);
    }

    [Fact]
    public void WhatIsScrolledOutTakesNoPressAndTheWheelStopsAtTheEnd()
    {
        ScrollView view = BuildScroll();
        Assert.Equal(600f, view.ContentSize.Y);
        // The third card reaches over this point, but the view ends at y = 200.
        Assert.Null(Canvas.GraphicAt(new Vector2(400, 150)));

        InputFeed.PointerMoved(Input.MousePointer, s_Middle);
        InputFeed.Wheel(-30f);
        Run(1f);

        Assert.Equal(1f, view.Position);
        Assert.Same(view.Transform.GetChild(1).GetChild(5).SceneObject, Canvas.ReceiverAt(new Vector2(400, 250)));
    }

    [Fact]
    public void PagesTurnByKeyDragAndAClickOnANeighbourUnlessThatIsForbidden()
    {
        PageList list = BuildPages();
        // Runs a second after the act, so that a turning page has come to rest before it is read.
        int After(Action act)
        {
            act();
            Run(1f);
            return list.Page;
        }

        Assert.Equal(1, After(() => Player.Press(Key.Right)));
        Assert.Equal(2, After(() => Click(520, 300)));
        Assert.Equal(1, After(() => Drag(s_Middle, s_Middle + new Vector2(90, 0))));
        Assert.Equal(s_Middle, Canvas.PixelsOf(list.Transform.GetChild(1)).Centre);

        // Only the player's own input is shut out; a call to Previous still turns the page.
        list.ManualScrolling = false;
        Assert.Equal(1, After(() => Player.Press(Key.Right)));
        Assert.Equal(1, After(() => Drag(s_Middle, s_Middle + new Vector2(90, 0))));
        Assert.Equal(0, After(list.Previous));
    }

    [Fact]
    public void AChangeOfPageSettlesAlsoWhereItBeganAndEndsAtTheLastPage()
    {
        PageList list = BuildPages();
        List<string> heard = [];
        list.OnPageChanged.AddListener(page => heard.Add($"changed {page}"));
        list.OnSettled.AddListener(page => heard.Add($"settled {page}"));

        foreach (Action act in new Action[] { () => list.GoTo(0), () => list.JumpTo(9), () => list.Remove(3) })
        {
            act();
            Run(1f);
        }

        // Going to the page already shown settles without a change. Page 9 of four is held to the
        // last, 3, and removing that one moves the list to 2.
        Assert.Equal(["settled 0", "changed 3", "settled 3", "changed 2", "settled 2"], heard);
    }

    private static string Cards(int count) => string.Join(",", Enumerable.Repeat(Card, count));

    private static Rect[] Places(Transform parent) => [.. parent.Children.ToArray().Select(Canvas.PixelsOf)];

    private ScrollView BuildScroll() => Build($$"""
        "template": "ui/scroll", "size": 200, "components": { "ScrollView": { "Padding": 0 } },
        "children": [{ "template": "ui/column", "gap": 0, "children": [{{Cards(6)}}] }]
        """).GetComponent<ScrollView>()!;

    private PageList BuildPages() => Build($$""" "template": "ui/pages", "size": [400, 200], "page": 100, "children": [{{Cards(4)}}] """).GetComponent<PageList>()!;

    private Transform Build(string template)
    {
        AddFile("t/list.object", $"{{ {template} }}");
        Transform built = Content.Load<SceneObject>("t/list")!.Copy(Canvas.Transform).Transform;
        Step();
        return built;
    }
}
