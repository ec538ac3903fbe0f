/*
 * Checks which component hears a press and what it is told. Click and Drag feed the whole gesture
 * before a single step, so the events of one frame must arrive in their order. Recorder writes
 * down each callback as a word, and the tests compare the resulting sentence; buttons, toggles and
 * sliders are judged by their own events and values.
 */
namespace Tests;

public sealed class PointerTests : CanvasTest
{
    /// <summary>
    /// The receiver reaches from x = 150 to 650. Released at 500 the pointer is still over it, so
    /// even a drag ends in a click, told between up and end; released at 1100 it is not.
    /// </summary>
    [Theory]
    [InlineData(0, "down up click")]
    [InlineData(300, "down drag up click end")]
    [InlineData(900, "down drag up end")]
    public void APressIsToldInOrderAndClicksOnlyOverItsReceiver(float distance, string expected)
    {
        Recorder receiver = AddElement(0, 0, 500).AddComponent<Recorder>();

        Drag(new Vector2(200, 300), new Vector2(200 + distance, 300));

        Assert.Equal(expected, receiver.Heard);
    }

    [Fact]
    public void LosingFocusReleasesWithoutAClickAndTheLateReleaseIsIgnored()
    {
        Recorder receiver = AddElement(0, 0, 500).AddComponent<Recorder>();

        InputFeed.PointerDown(0, new Vector2(400, 300));
        InputFeed.LoseFocus();
        // The step delivers the release caused by the lost focus before the real one arrives,
        // which then finds nothing held.
        Step();
        Assert.Equal("down up", receiver.Heard);

        InputFeed.PointerUp(0, new Vector2(410, 300));
        Step();
        Assert.Equal("down up", receiver.Heard);
    }

    [Fact]
    public void TheTopmostTargetTakesThePressForItsNearestHandlerEvenWhenTransparent()
    {
        Recorder below = AddElement(0, 0, 500).AddComponent<Recorder>();
        Recorder panel = AddElement(0, 0, 10).AddComponent<Recorder>();
        AddElement(100, 0, 50, panel.SceneObject).GetComponent<CanvasImage>()!.Alpha = 0;
        AddElement(-100, 0, 50);
        AddElement(0, 100, 50).GetComponent<CanvasImage>()!.RaycastTarget = false;
        AddElement(0, 100, 50).SetActive(false);

        // The see-through child is hit and its press climbs to the panel. The element at 300 has
        // no handler above it, yet it swallows the press, so below hears nothing. At (400, 400)
        // neither the image without RaycastTarget nor the inactive one stands in the way.
        Click(500, 300);
        Click(300, 300);
        Assert.Equal(("down up click", ""), (panel.Heard, below.Heard));

        Click(400, 400);
        Assert.Equal("down up click", below.Heard);
    }

    [Theory]
    [InlineData(-1, "down up click")]
    [InlineData(1, "")]
    public void ACanvasOfHigherOrderLiesOnTop(int otherOrder, string expected)
    {
        Recorder receiver = AddElement(0, 0, 100).AddComponent<Recorder>();
        Canvas other = new SceneObject("Other").AddComponent<Canvas>();
        other.SortingOrder = otherOrder;
        // This element has no handler; when its canvas lies on top it blocks the press all the
        // same.
        AddElement(0, 0, 100, other.SceneObject);

        Click(400, 300);

        Assert.Equal(expected, receiver.Heard);
    }

    [Fact]
    public void AReceiverDestroyedWhileHeldHearsNoMore()
    {
        Recorder receiver = AddElement(0, 0, 100).AddComponent<Recorder>();
        InputFeed.PointerDown(0, new Vector2(400, 300));
        // Without this step the press would not yet be delivered when the receiver is destroyed.
        Step();

        receiver.SceneObject.Destroy();
        InputFeed.PointerUp(0, new Vector2(405, 300));
        Step();

        Assert.Equal("down", receiver.Heard);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void AButtonAlwaysTakesThePressButClicksOnlyWhenInteractable(bool interactable, int expectedClicks)
    {
        Recorder parent = AddElement(0, 0, 500).AddComponent<Recorder>();
        Button button = AddElement(0, 0, 100, parent.SceneObject).AddComponent<Button>();
        button.Interactable = interactable;
        int clicks = 0;
        button.OnClick.AddListener(() => clicks++);

        Click(400, 300);

        // The parent stays silent in both cases: a disabled button keeps the press and does not
        // pass it up.
        Assert.Equal((expectedClicks, ""), (clicks, parent.Heard));
    }

    [Fact]
    public void AToggleTellsOfClicksButNotOfQuietChanges()
    {
        Toggle toggle = AddElement(0, 0, 100).AddComponent<Toggle>();
        toggle.Mark = AddElement(0, 0, 50, toggle.SceneObject);
        List<bool> told = [];
        toggle.OnValueChanged.AddListener(told.Add);

        // Quietly on, then clicked off: the one value told is the false of the click.
        toggle.SetQuietly(true);
        Click(400, 300);

        Assert.Equal([false], told);
        Assert.False(toggle.Mark.ActiveSelf);
    }

    [Fact]
    public void ASliderFollowsThePointerWithinItsRange()
    {
        Slider slider = AddElement(100, 0, 200).AddComponent<Slider>();
        (slider.Min, slider.Max) = (10, 20);
        slider.Fill = AddElement(0, 0, 0, slider.SceneObject).GetComponent<RectTransform>();
        List<float> told = [];
        slider.OnValueChanged.AddListener(told.Add);

        // The slider spans x = 400 to 600, so 450 is a quarter of the way from 10 to 20, or 12.5,
        // and 5000 is held at 20. Setting 99 is held at 20 as well and tells nothing, being no
        // change; NaN tells nothing either.
        Drag(new Vector2(450, 300), new Vector2(5000, 0));
        slider.Value = 99;
        slider.Value = float.NaN;
        slider.Value = 15;

        Assert.Equal([12.5f, 20f, 15f], told);
        Assert.Equal(100, slider.Fill!.Area.Width);

        // Not even the round ends of the picture.
        slider.Value = slider.Min;
        Assert.False(slider.Fill.SceneObject.ActiveSelf);
    }

    [Fact]
    public void ASliderWithAHandleFollowsThePointerAlongItsWholeRail()
    {
        Slider slider = AddElement(0, 0, 300).AddComponent<Slider>();
        SceneObject rail = AddElement(0, 0, 200, slider.SceneObject);
        slider.Handle = AddElement(0, 0, 0, rail).GetComponent<RectTransform>();

        float[] values = [.. new[] { 260f, 300f, 350f, 450f, 500f, 540f }.Select(x =>
        {
            Click(x, 300);
            return slider.Value;
        })];

        // With a handle, the handle's parent is the measure: the rail runs from 300 to 500, so 350
        // gives 0.25. Presses at 260 and 540 hit the slider beside the rail and count as its ends.
        Assert.Equal([0f, 0f, 0.25f, 0.75f, 1f, 1f], values);
    }

    /// <summary>
    /// As a handler it is also what the search upwards from a pressed element stops at.
    /// </summary>
    private sealed class Recorder : Component, IPointerHandler
    {
        private readonly List<string> m_Heard = [];

        public string Heard => string.Join(' ', m_Heard);

        public void OnPointerDown(PointerEvent pointer) => m_Heard.Add("down");

        public void OnDrag(PointerEvent pointer) => m_Heard.Add("drag");

        public void OnPointerUp(PointerEvent pointer) => m_Heard.Add("up");

        public void OnPointerClick(PointerEvent pointer) => m_Heard.Add("click");

        public void OnEndDrag(PointerEvent pointer) => m_Heard.Add("end");
    }
}
