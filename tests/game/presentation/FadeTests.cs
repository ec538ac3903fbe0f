/*
 * Checks the full-screen cover that the panel stack fades in and out, through its alpha, its
 * raycast flag and the callbacks that report an end. The callbacks write to m_Ended, so its order
 * shows which fades finished and which were replaced.
 */
namespace Tests;

public sealed class FadeTests : PanelTest
{
    private readonly List<string> m_Ended = [];

    private CanvasImage Cover => Stack.Transform.Find("Fade")!.GetComponent<CanvasImage>()!;

    [Fact]
    public void FadesRunInRealTimeAndKeepTheirColour()
    {
        Time.Scale = 0;
        Step(1, 0.1f);
        Stack.FadeColour = new Colour(1, 0, 0, 0.3f);

        Stack.FadeIn(0.95f, () => m_Ended.Add("in"));
        Step(5, 0.1f);
        // Game time stands still, yet five steps of 0.1 s bring the fade to 0.5 of 0.95 s. The
        // alpha of 0.3 in the fade colour plays no part.
        Assert.Equal(0.5f / 0.95f, Cover.Alpha, 0.001f);
        Step(5, 0.1f);
        Assert.Equal((new Colour(1, 0, 0), true), (Cover.Colour, Cover.IsActiveAndEnabled));

        Stack.FadeOut(0.25f, () => m_Ended.Add("out"));
        Assert.Equal(1f, Cover.Alpha);
        Step(3, 0.1f);
        Assert.False(Cover.IsActiveAndEnabled);
        Assert.Equal(["in", "out"], m_Ended);
    }

    [Fact]
    public void AFadeOfNoTimeEndsInsideTheCallAndAFadeStartedByItsCallbackCanStillBeReplaced()
    {
        // The first callback starts a fade of one second inside the call. The next FadeIn replaces
        // it before it ends, so "replaced" is never added. A length of -1 ends at once, like 0.
        Stack.FadeIn(0, () => Stack.FadeOut(1, () => m_Ended.Add("replaced")));
        Stack.FadeIn(-1, () => m_Ended.Add("at once"));
        Assert.Equal(["at once"], m_Ended);

        Run(2);

        Assert.Equal(["at once"], m_Ended);
        Assert.Equal((1f, true), (Cover.Alpha, Cover.IsActiveAndEnabled));
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(2f)]
    public void PressesPassOnlyTheFadeThatAllowedItAlsoWhenItIsCutShort(float secondsUntilNextFade)
    {
        // The false lets presses through for this fade. After 0.1 s it is still running when the
        // next one starts, and after 2 s it is over.
        Stack.FadeOut(1, false, null);
        Assert.False(Cover.RaycastTarget);
        Run(secondsUntilNextFade);

        Stack.FadeIn(1);

        Assert.True(Cover.RaycastTarget);
    }
}
