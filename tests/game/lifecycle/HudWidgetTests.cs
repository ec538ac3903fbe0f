/*
 * Checks three small widgets of the level interface by themselves: the alert arrow, the collected
 * item and the combo bar. The tests create a widget, set it up, let short stretches of time pass
 * where it needs them, and read what the canvas then shows.
 */
namespace Tests;

public sealed class HudWidgetTests : GameTest
{
    [Fact]
    public void AnAlertArrowPointsAtItsPlaceAfterItsDelayAndOneOfASectorWaitsForTheMap()
    {
        Boot();
        ArrowAlert anywhere = UIGameElements.ShowAlertArrows(0.25f, 0.5f), ofSector = UIGameElements.ShowAlertArrows(0.5f, 0.9f);
        anywhere.SetShowDelaySeconds(1f);
        ofSector.MySectorIndex = 2;

        Run(0.9f);
        // 0.9 seconds lie before the delay of 1 second and 1.1 after it. The arrow with a sector
        // index stays hidden at both.
        Assert.Equal((false, false), (Shown(anywhere), Shown(ofSector)));
        Run(0.2f);
        Assert.Equal((true, false), (Shown(anywhere), Shown(ofSector)));
        Rect place = Canvas.PixelsOf(anywhere.Transform);
        Assert.Equal(Screen.Width * 0.25f, place.Min.X, 1f);
        Assert.Equal(Screen.Height * 0.5f, place.Min.Y, 1f);

        static bool Shown(ArrowAlert arrow) => arrow.GetComponentInChildren<CanvasImage>() != null;
    }

    [Fact]
    public void ACollectedItemStaysTwoSecondsFadesAndCanComeAgain()
    {
        HUDCollectedItem item = Content.Load<HUDCollectedItem>("ui/level/collected-item")!.Copy();
        CanvasGroup group = item.GetComponent<CanvasGroup>()!;
        // The second round proves that Init brings back the full alpha and the whole time after
        // the item has switched itself off.
        for (int round = 0; round < 2; round++)
        {
            item.Init();
            Run(1.9f);
            Assert.Equal(1f, group.Alpha);
            Run(0.35f);
            Assert.Equal(0.5f, group.Alpha, 0.08f);
            Run(0.3f);
            Assert.False(item.SceneObject.ActiveSelf);
        }
    }

    [Fact]
    public void TheComboBarMeasuresEveryFractionFromItsFullWidth()
    {
        ScoreComboBar bar = Content.Load<ScoreComboBar>("ui/level/combo-bar")!.Copy();
        Transform fill = bar.Transform.Find("Fill")!;

        // Scaling from the current width would leave a tenth after these two calls. Scaling from
        // the full width gives half, which is 155.
        bar.SetFraction(0.2f);
        bar.SetFraction(0.5f);
        bar.SetState(ScoreComboBar.eState.Warning);

        Assert.Equal((155f, 0f), (Canvas.AreaOf(fill).Width, fill.GetComponent<CanvasImage>()!.Colour.G));
    }
}
