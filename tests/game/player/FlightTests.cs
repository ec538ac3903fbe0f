/*
 * Checks the hero's flight as plain arithmetic, without a world. A test stands the flight at a
 * height, takes off on an arc and advances it by way travelled, not by time, then compares the
 * heights of hero and view. Rows are 18 units apart: a hop spans one and a leap two. SnapToRow and
 * Land must come between one hop and the next takeoff where the landing place matters.
 */
namespace Tests;

public sealed class FlightTests
{
    private const float Step = 0.25f;

    private static readonly PrecalculateArc s_Hop = Arc(height: 4f, distance: 18f, peak: 0.5f);
    private static readonly PrecalculateArc s_Leap = Arc(height: 2f, distance: 36f, peak: 0.65f);

    private readonly Flight m_Flight = new(Curve.Constant(1f));

    [Theory]
    [InlineData(0f)]
    [InlineData(3f)]
    [InlineData(-6f)]
    public void AHopEndsAtTheHeightOfItsLanding(float landing)
    {
        TakeOff(from: 2f, 2f + landing);

        Advance(18f);

        Assert.Equal(2f + landing, m_Flight.Height, 3);
        Assert.Equal(landing != 0f, m_Flight.TakesViewAlong);
        Assert.Equal(0f, m_Flight.ViewLift, 3);
    }

    /// <summary>Late in a hop, and out of a fall past a platform; also when the leap ends higher or lower.</summary>
    [Theory]
    [InlineData(2f, 0f)]
    [InlineData(9f, 4f)]
    [InlineData(17f, 0f)]
    [InlineData(17f, -5f)]
    [InlineData(20f, 0f)]
    [InlineData(23f, 2f)]
    public void ALeapStartsWhereHeIsAndComesDownOnItsLanding(float after, float landing)
    {
        TakeOff(from: 0f, landing: 0f);
        Advance(after);
        (float height, float view) = (m_Flight.Height, m_Flight.ViewHeight);

        m_Flight.TurnInto(s_Leap, landing, viewMayDip: false);
        // Changing the arc must not move him or the view at that instant.
        Assert.Equal((height, view), (m_Flight.Height, m_Flight.ViewHeight));
        // The leap's 36 units count from the first takeoff, not from the turn: after 17 units of
        // hop, 19 remain. The bounds inside catch a jerk in any single step.
        for (float way = after + Step; way <= 36f; way += Step)
        {
            m_Flight.Advance(Step);
            Assert.InRange(m_Flight.Height - height, -0.5f, 0.6f);
            Assert.InRange(m_Flight.ViewHeight - view, -0.3f, 0.3f);
            // Over the last 2 units he has to be coming down, or he would pass through the
            // platform from below.
            Assert.True(way < 34f || m_Flight.IsFalling, "He would come up through the platform.");
            (height, view) = (m_Flight.Height, m_Flight.ViewHeight);
        }

        Assert.Equal(landing, m_Flight.Height, 3);
    }

    [Theory]
    [InlineData(17.4f, 18f, 18f)]
    [InlineData(16.5f, 16.5f, 19.5f)]
    [InlineData(19.5f, 19.5f, 16.5f)]
    public void ASmallErrorIsTakenOutAtOnceAndALargeOneByTheNextHop(float place, float landsAt, float nextHop)
    {
        TakeOff(from: 0f, landing: 0f);

        // An error of 0.6 is removed at once and 17.4 becomes 18. One of 1.5 stays, and the next
        // hop makes up for it: 36 - 16.5 = 19.5, or 36 - 19.5 = 16.5.
        Assert.Equal(landsAt, m_Flight.SnapToRow(place));
        m_Flight.TakeOff(s_Hop, landing: 5f, isLeap: false, viewMayDip: false);
        Advance(nextHop);

        Assert.Equal(5f, m_Flight.Height, 3);
    }

    [Fact]
    public void ThroughAFloorThatBreaksHeFallsOnAlongTheSameArc()
    {
        TakeOff(from: 0f, landing: 0f);
        Advance(16f);
        float height = m_Flight.Height;

        m_Flight.SnapToRow(16f);
        m_Flight.Land(height);
        // No takeoff follows the landing, so this step has to continue the old fall.
        m_Flight.Advance(Step);

        Assert.InRange(height - m_Flight.Height, 0.1f, 0.3f);
    }

    /// <summary>A low arc ends far above the depth at which any other is given up.</summary>
    [Theory]
    [InlineData(18f, 36f)]
    [InlineData(16.5f, 39f)]
    public void ALowHopIsMissedWhenItsWayIsOver(float lastLanding, float end)
    {
        TakeOff(from: 0f, landing: 0f);
        m_Flight.SnapToRow(lastLanding);
        m_Flight.TakeOff(Arc(height: 0.5f, distance: 18f, peak: 0.5f), landing: 0f, isLeap: false, viewMayDip: false);

        // A hop counts as missed after twice its length: 2 * 18 = 36, or 2 * 19.5 = 39 when it
        // starts from 16.5. The checks lie half a unit before and after.
        Advance(end - 0.5f);
        Assert.False(m_Flight.HasMissed);

        Advance(1f);
        Assert.True(m_Flight.HasMissed);
    }

    /// <summary>
    /// Both curves run on to 2, twice the jump's distance, so that a missed landing continues
    /// downwards. The view's keys are 0.3 of the hero's: 0.3 * -8 = -2.4.
    /// </summary>
    private static PrecalculateArc Arc(float height, float distance, float peak) => new()
    {
        m_JumpHeight = height,
        m_JumpDistance = distance,
        m_RoundDistance = RowData.Depth,
        m_Curve = new Curve(new CurveKey(0f, 0f, 4f, 4f), new CurveKey(peak, 1f), new CurveKey(1f, 0f, -4f, -4f), new CurveKey(2f, -8f, -12f, -12f)),
        m_CameraCurve = new Curve(new CurveKey(0f, 0f), new CurveKey(peak, 0.3f), new CurveKey(1f, 0f), new CurveKey(2f, -2.4f, -3.6f, -3.6f)),
    };

    private void TakeOff(float from, float landing)
    {
        m_Flight.StandAt(from);
        m_Flight.TakeOff(s_Hop, landing, isLeap: false, viewMayDip: false);
    }

    private void Advance(float way)
    {
        // The last step is cut to what is left, so that the total is exact for a way that is no
        // multiple of Step.
        for (; way > 0f; way -= Step)
        {
            m_Flight.Advance(MathF.Min(way, Step));
        }
    }
}
