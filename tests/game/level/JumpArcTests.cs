/*
 * Checks how a jump template is turned into an arc for a given landing height. Most tests use
 * m_Template, whose numbers keep the sums simple; the last one goes through the arcs that the
 * track itself holds.
 */
namespace Tests;

public sealed class JumpArcTests : TrackTest
{
    /// <summary>
    /// A jump of 36 has its apex at 18, where the curve is 1 and the height therefore 4.
    /// </summary>
    private readonly PrecalculateArc m_Template = new()
    {
        m_JumpHeight = 4,
        m_JumpDistance = 36,
        m_RoundDistance = 18,
        m_FallCameraUP = 2,
        m_Curve = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 1), new CurveKey(1, 0)),
        m_CameraCurve = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 0.5f), new CurveKey(1, 0)),
    };

    [Theory]
    [InlineData(0, 4, 2)]
    [InlineData(2, 6, 4)]
    [InlineData(-4, 1, 1)]
    public void AnArcEndsAtTheLandingHeightAndStillRisesOnTheWayDown(float landing, float apex, float cameraApex)
    {
        // An arc already used for height 7 is handed back in, so that leftovers from it would
        // spoil the results.
        CalculatedArc used = m_Template.RecalculateJumpArc(7);
        CalculatedArc arc = m_Template.RecalculateJumpArc(landing, reuse: used);

        Assert.Equal((0, apex, landing), (arc.EvaluateDistance(0, 0), arc.EvaluateDistance(18, 0), arc.EvaluateDistance(36, 0)));
        // The second argument lengthens the jump: 36 + 4 puts the middle at 20.
        Assert.Equal(apex, arc.EvaluateDistance(20, 4), 4);
        Assert.Equal(cameraApex, m_Template.RecalculateCameraArc(landing).EvaluateDistance(18, 0));
        // Bending the arc must leave the template's own curve as it was.
        Assert.Equal(1, m_Template.m_Curve[1].Value);
    }

    [Fact]
    public void OnlyBentArcsAreSmoothedAndFlatOnesAreNeverBent()
    {
        m_Template.m_SmoothTangents = true;
        Assert.Same(m_Template.m_Curve, m_Template.RecalculateJumpArc(0).Curve);
        // Landing at 2 lifts the apex from 4 to 6, so the curve's middle key becomes 1.5. Reached
        // over half the length, that is a slope of 3.
        Assert.Equal(3, m_Template.RecalculateJumpArc(2).Curve[0].OutTangent);

        m_Template.JumpHeight = 0;
        Assert.Equal(1, m_Template.RecalculateCameraArc(5).EvaluateDistance(0.5f, 9));
    }

    /// <summary>
    /// 26 goes to 36 although 18 is nearer, so this is not plain rounding to the nearest multiple
    /// of 18.
    /// </summary>
    [Theory]
    [InlineData(16.5f, 18)]
    [InlineData(8, 0)]
    [InlineData(26, 36)]
    public void LandingsAreRoundedToRows(float distance, float row) => Assert.Equal(row, m_Template.RoundDistance(distance));

    [Fact]
    public void EveryShippedArcLandsOnARowAndFallsOnBelowTheDeepestDrop()
    {
        const float drop = -6;
        Assert.Equal(Enum.GetValues<eArcType>().Length, Track.m_PrecalculateArcs.Length);

        // The length of a dash is its skill's.
        Track.m_PrecalculateArcs[(int)eArcType.Dash].JumpDistance = 2 * RowData.Depth;
        Assert.All(Track.m_PrecalculateArcs, template =>
        {
            CalculatedArc arc = template.RecalculateJumpArc(drop);
            Assert.Equal(0, template.JumpDistance % RowData.Depth);
            Assert.Equal(drop, arc.EvaluateDistance(template.JumpDistance, 0), 3);
            Assert.True(arc.EndValue < drop, "The hero would die in the air above the platform.");
        });
    }
}
