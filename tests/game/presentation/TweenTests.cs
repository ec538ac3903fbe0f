/*
 * Tests the timing of tweens: the value after a given time, when the end is reported, and what
 * stopping, looping and switching off do. MakeObject builds a tween from JSON fields, and fields
 * left out keep their defaults, such as a length of one second. Play already applies one frame's
 * worth of time, so expected values include it.
 */
namespace Tests;

public sealed class TweenTests : WorldTest
{
    private const string Slide = """ "m_EndPosition": [10, 0, 0] """;

    [Fact]
    public void ItEndsAFrameAfterItsLastValueAndASecondPlayChangesNothing()
    {
        var tween = MakeObject<TweenPosition>(Slide);
        int ends = 0;
        tween.EndTweenEvents.AddListener(() => ends++);
        // Sets the frame time to 0.08 s before Play, which uses it for its first advance.
        Step(dt: 0.08f);
        tween.Play();
        Step(5, 0.08f);
        tween.Play();
        // Play and five steps make 6 x 0.08 = 0.48 s, so 4.8 of 10. A second Play that restarted
        // the tween would give a smaller value.
        Assert.Equal(4.8f, tween.Transform.LocalPosition.X, 0.01f);

        Step(7, 0.08f);
        // Seven more steps reach 1.04 s: the value is held at 10, but the end event comes only
        // with the next frame.
        Assert.Equal((10f, 0), (tween.Transform.LocalPosition.X, ends));
        Step();
        Assert.Equal(1, ends);
    }

    [Fact]
    public void ALoopNeverEndsAndAStopLeavesTheValue()
    {
        var tween = MakeObject<TweenPosition>(Slide + """, "m_Loop": true, "m_PlayWhenEnabled": true""");
        tween.EndTweenEvents.AddListener(() => Assert.Fail("A loop has ended."));
        Run(2.5f);
        tween.Stop();
        Run(1f);
        // 2.5 s is halfway through the third round, near 5, and the second after Stop does not
        // move it.
        Assert.InRange(tween.Transform.LocalPosition.X, 4f, 5.5f);

        tween.Play();
        // Play begins again from the start, not from the stopped value, and has advanced by a
        // single frame.
        Assert.InRange(tween.Transform.LocalPosition.X, 0.1f, 0.2f);
    }

    [Fact]
    public void SwitchedOffItDoesNotPlayAndSwitchedOnItShowsItsStart()
    {
        var tween = MakeObject<TweenRotation>(""" "m_StartRotation": [0, 0, 10], "m_EndRotation": [0, 0, 50] """);
        tween.Play();
        Run(0.5f);
        Assert.Equal(30f, tween.Transform.LocalEulerAngles.Z, 1f);
        tween.SceneObject.SetActive(false);
        // Play on an inactive object is not remembered: once switched on, it shows the start angle
        // of 10 and stays there.
        tween.Play();
        tween.SceneObject.SetActive(true);
        Run(0.5f);
        Assert.Equal(10f, tween.Transform.LocalEulerAngles.Z, 0.01f);
    }

    [Fact]
    public void ACurveMayOvershootButNotTheAlpha()
    {
        // One key gives 1.5 at every time, so the scale goes beyond its end value while the alpha
        // is held at 1.
        const string Overshoot = """ "m_Curve": [[0, 1.5]] """;
        Assert.Equal(new Vector3(1.5f), MakeObject<TweenScale>(Overshoot).Transform.LocalScale);
        Assert.Equal(1f, MakeObject<TweenAlpha>(Overshoot).GetComponent<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void ANodeWaitsMovesAndIsSwitchedOffWhenItHasClosed()
    {
        var node = MakeObject<NodeTween>("""
            "m_NodeTweenType": "Scale", "m_Open_To": 2, "m_Open_Time": 0.2,
            "m_Close_From": 2, "m_Close_Delay": 0.5, "m_Close_Time": 1, "m_Close_Deactivate": true
            """);
        Run(0.3f);
        // Nothing moves until Open is called.
        Assert.Equal(Vector3.One, node.Transform.LocalScale);
        node.Open();
        Run(0.3f);
        // The node disables its component when the opening is done.
        Assert.Equal((2f, false), (node.Transform.LocalScale.X, node.Enabled));

        node.Close();
        Run(0.45f);
        // At 0.45 s the delay of 0.5 s is still running.
        Assert.Equal(2f, node.Transform.LocalScale.X);
        Run(0.55f);
        // 1.0 s after Close, half of the one-second way from 2 to 0 is done.
        Assert.Equal(1f, node.Transform.LocalScale.X, 0.05f);
        Run(0.55f);
        Assert.Equal((0f, false), (node.Transform.LocalScale.X, node.SceneObject.ActiveSelf));
    }
}
