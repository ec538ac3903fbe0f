/*
 * Tests widgets that follow something else: their children, the window, a camera, the time left or
 * a score. Each test makes the widget from JSON or by Spawn, changes what it follows, steps where
 * the widget updates by frame, and compares the result with numbers worked out by hand.
 */
namespace Tests;

public sealed class WidgetTests : WorldTest
{
    [Theory]
    [InlineData(false, 145f)]
    [InlineData(true, 0f)]
    public void AFitterCoversItsActiveChildrenAndFollowsThem(bool keepsItsPlace, float middle)
    {
        Transform box = MakeObject($$"""
            { "components": { "RectTransform": {}, "FitToChildren": { "m_Padding": [20, 10, 5, 0], "m_CentrePositionAfterResizing": {{(keepsItsPlace ? "true" : "false")}} } },
              "children": [
                { "active": false, "components": { "RectTransform": { "Position": [-900, 0], "Size": 50 } } },
                { "components": { "RectTransform": { "Position": [100, 0], "Size": 40 } } },
                { "components": { "RectTransform": { "Position": [200, 30], "Size": 40 } } } ] }
            """).Transform;
        RectTransform rect = box.GetComponent<RectTransform>()!;
        Step(3);
        // The active children span 80 to 220 and -20 to 50, so 140 by 70. Padding adds 20 left, 10
        // right and 5 in height: 170 by 75, from 60 to 230, middle 145. The inactive child at -900
        // does not count.
        Assert.Equal((new Vector2(170, 75), middle), (rect.Area.Size, rect.Position.X));
        // The child at 100 becomes -45 relative to the middle at 145. If the box keeps its place,
        // the child has moved with the content instead.
        Assert.Equal(middle - 45f, box.GetChild(1).Position.X);

        box.GetChild(2).SceneObject.SetActive(false);
        Step();
        Assert.Equal(new Vector2(70, 45), rect.Area.Size);

        box.GetChild(1).SceneObject.SetActive(false);
        box.GetComponent<FitToChildren>()!.Padding = Vector4.Zero;
        Step();
        // With no active child and no padding the width stays at a small minimum rather than zero.
        Assert.Equal(0.2f, rect.Area.Width, 0.001f);
    }

    [Theory]
    [InlineData(1920, 1080, 1f)]
    [InlineData(768, 1024, 0f)]
    [InlineData(2960, 1440, 1f)]
    [InlineData(1400, 900, 0.5f)]
    public void TheAspectFollowsTheWindow(int width, int height, float delta)
    {
        var aspect = Spawn<AspectControl>();
        Screen.SetSize(width, height);
        Assert.Equal(delta, aspect.AspectDelta, 0.001f);
    }

    [Fact]
    public void ANarrowWindowGetsANineToSixteenArea()
    {
        RectTransform rect = MakeObject("""
            { "components": { "Canvas": { "ReferenceSize": [1080, 1920] } }, "children": [{ "components": { "RectTransform": {}, "ScreenResizer": {} } }] }
            """).GetComponentInChildren<ScreenResizer>()!.GetComponent<RectTransform>()!;
        Screen.SetSize(540, 1170);
        Step();
        // 540 by 1170 is narrower than 9:16, so the area stays at 1080 by 1920 instead of growing
        // with the height.
        Assert.Equal(new Vector2(1080, 1920), rect.Size);
        Screen.SetSize(960, 960);
        Step();
        // A square window is wider than 9:16 and gets its full width.
        Assert.Equal(new Vector2(1920, 1920), rect.Size);
    }

    [Fact]
    public void AViewportIsScaledOnlyWhileItsCameraDraws()
    {
        Camera camera = MakeObject("""{ "components": { "Camera": {}, "ViewportScaler": { "m_RenderScale": 0.5 } } }""").GetComponent<Camera>()!;
        Rect drawn = default;
        // The painter runs during Render, so it sees the scaled viewport; afterwards the camera
        // must have its own back.
        Camera.Painter = painted => drawn = painted.Viewport;
        camera.Render();
        Assert.Equal((new Rect(0, 0, 0.5f, 0.5f), new Rect(0, 0, 1, 1)), (drawn, camera.Viewport));
    }

    [Theory]
    [InlineData("0:00:30", false, "< 1 min")]
    [InlineData("0:00:30", true, "1 min")]
    [InlineData("0:59:30", false, "59 min")]
    [InlineData("0:59:30", true, "1 h")]
    [InlineData("2:10:00", true, "3 h")]
    [InlineData("23:30:00", true, "1 day")]
    [InlineData("2.23:00:00", false, "2 days")]
    public void ACountdownShowsItsLargestUnit(string left, bool roundUp, string text)
    {
        LocalisationManager.Instance.LoadLocalisation("en");
        var timer = Spawn<CountdownTimer>();
        var label = timer.SceneObject.AddComponent<Label>();
        timer.RoundSetTimeUp = roundUp;
        timer.SetTime(TimeSpan.Parse(left), "{0} left");
        Assert.Equal($"{text} left", label.Text);
    }

    [Fact]
    public void ACounterThatIsRaisedOnItsWayCountsOnFromWhatItShows()
    {
        var counter = new UIUtil.TimedIntScoreUpdate(1f, 0);
        // The counter is no component, so it has to be driven by the step event.
        Stepped += counter.Update;
        counter.IncrementScore(10);
        Run(0.52f);
        Assert.Equal(5, counter.GetCurrentValue());
        counter.IncrementScore(15);
        Run(0.52f);
        // The second raise starts a new second from the 5 on show towards 25: 5 + 20 x 0.52 is
        // 15.4, shown as 15. Counting on from 10 would give 17.
        Assert.Equal((15, false), (counter.GetCurrentValue(), counter.IsComplete));
        Run(0.5f);
        Assert.Equal((25, true), (counter.GetCurrentValue(), counter.IsComplete));
    }
}
