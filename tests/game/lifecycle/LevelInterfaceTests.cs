/*
 * Checks what can be read on the level HUD while a hero runs over short tracks built from rows:
 * the progress line with its checkpoints, the points, the multiplier badge and the steering hint.
 * The track is laid first, then Run and RunUntil let time pass, and the helpers read the result
 * from the canvas. Hud is looked up at each use, because a death removes the HUD and the revival
 * brings another.
 */
namespace Tests;

/// <summary>What the player reads on the screen during a level.</summary>
public sealed class LevelInterfaceTests : HeroTest
{
    private static readonly Row s_Checkpoint = new("Checkpoint");

    private static Transform Hud => Game.LevelHUD!.Transform;

    private static float HintAlpha => Hud.GetComponentInChildren<SteeringHint>()!.GetComponent<CanvasGroup>()!.Alpha;

    [Fact]
    public void ACheckpointShowsOnTheLineAndItsPointsSurviveAFallOnTheNewHud()
    {
        Play(s_Checkpoint, new Row(), new Row(null), new Row("Finish"));
        Slider line = Hud.GetComponentInChildren<LevelProgressLine>()!.GetComponent<Slider>()!;
        Assert.Equal((0.25f, "checkpoint_off"), OnlyMarker(line));

        RunUntil(PlayerController.eAction.Checkpoint);
        Step(2);
        Assert.Equal((0.25f, "checkpoint_on"), OnlyMarker(line));
        // The fill must have come as far as the marker when the hero reaches the checkpoint, so
        // both have to measure the same stretch.
        Assert.Equal(0.25f, line.Fraction, 0.02f);
        Assert.Contains("+500", Texts());
        Run(0.6f);
        Assert.DoesNotContain("+500", Texts());

        // These 100 points come after the checkpoint. The score shows 600 and is back at 500 once
        // the hero has revived.
        Hero.ScoreManager.AddScore(100);
        Assert.Contains("600", Texts());
        RunUntil(PlayerController.eAction.Death);
        Assert.Null(Game.LevelHUD);

        RunUntil(PlayerController.eAction.Revive);
        Run(0.5f);
        Assert.Contains("500", Texts());
        Assert.Equal((0.25f, "checkpoint_on"), OnlyMarker(line));
    }

    [Fact]
    public void WithoutAFinishTheLineStaysEmpty()
    {
        // Without a finish there is no length to measure against, so neither the fill nor a marker
        // may appear despite the checkpoint.
        Play([s_Checkpoint, .. Straight(4)]);
        Run(2);

        Slider line = Hud.GetComponentInChildren<LevelProgressLine>()!.GetComponent<Slider>()!;
        Assert.Equal((0f, 0), (line.Fraction, line.Transform.Find("Rail/Checkpoints")!.ChildCount));
    }

    [Fact]
    public void ItsVeryFirstPictureShowsTheHudAtTheStartOfItsEntrance()
    {
        Boot();

        // Stops at the first frame that has a HUD, before its entrance has moved anything: the top
        // part is still 150 away and the badge has no width.
        RunUntil(() => Game.LevelHUD != null);

        Assert.Equal(150f, Hud.Find("Top")!.LocalPosition.Y);
        Assert.Equal(0f, Hud.GetComponentInChildren<MultiplierHUD>()!.Transform.LocalScale.X);
    }

    [Fact]
    public void TheBadgeAppearsAtLevelTwoAndChangesAtTheTopOfItsJump()
    {
        PlayUntilSteering();
        Transform badge = Hud.GetComponentInChildren<MultiplierHUD>()!.Transform;

        Hero.ScoreManager.SetSpeedMeter(1);
        Run(0.5f);
        Assert.Equal(0f, badge.LocalScale.X);

        Hero.ScoreManager.SetSpeedMeter(2);
        Assert.Contains("2X", Texts());
        Run(0.5f);
        Assert.Equal(1f, badge.LocalScale.X, 0.01f);

        // Past the end of the colour table.
        Hero.ScoreManager.SetSpeedMeter(8);
        // The old text stays at first, as the badge changes only on the way through its jump. 0.2
        // seconds later it reads 8X.
        Assert.Contains("2X", Texts());
        Run(0.2f);
        Assert.Contains("8X", Texts());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheSteeringHintWaitsForAPlayerAtALossAndStaysUntilHeSteersAndLetsPressesThrough(bool withMouse)
    {
        PlayUntilSteering(rows: 20);
        // The hint is still hidden after 4 seconds without steering and fully shown after 6.
        Run(4);
        Assert.Equal(0f, HintAlpha);
        Run(2);
        Assert.Equal(1f, HintAlpha);

        // Right and left in turn, so that he stays on the track.
        var onHint = new Vector2(Screen.Width / 2f, 40f);
        // The pointer goes down on the hint itself. If the hint caught the press, the moves would
        // not steer and it would stay.
        if (withMouse)
        {
            InputFeed.PointerDown(0, onHint);
        }

        for (int turn = 0; turn < 12; turn++)
        {
            bool right = turn % 2 == 0;
            if (withMouse)
            {
                // Offsets are taken from the starting point, 4 percent of the screen width to
                // either side, so the pointer swings without drifting.
                InputFeed.PointerMoved(0, onHint + new Vector2(Screen.Width * (right ? 0.04f : -0.04f), 0f));
            }
            else
            {
                // The opposite key is let go first, so that the two are not down together.
                InputFeed.KeyUp(right ? Key.A : Key.D);
                InputFeed.KeyDown(right ? Key.D : Key.A);
            }

            Run(0.15f);
        }

        Assert.Equal(0f, HintAlpha);
    }

    private static (float Place, string Sprite) OnlyMarker(Slider line)
    {
        Transform markers = line.Transform.Find("Rail/Checkpoints")!;
        // Fails here when the line has no marker or several, so callers can compare a single pair.
        Assert.Equal(1, markers.ChildCount);
        Transform marker = markers.GetChild(0);
        return (marker.GetComponent<RectTransform>()!.AnchorMin.X, marker.GetComponent<CanvasImage>()!.Sprite!.Name);
    }

    private static List<string> Texts()
    {
        List<Label> labels = [];
        UIManager.Instance.GetComponentsInChildren(labels);
        return labels.ConvertAll(label => label.Text);
    }
}
