namespace Zimbler.Level;

/// <summary>The jump from one place of a course to the next, on the very arc that the hero will fly.</summary>
/// <param name="Arc">None where he flies straight.</param>
internal sealed record Hop(Thing From, Thing To, CalculatedArc? Arc)
{
    private const string TrackTemplate = "scenes/parts/track";

    /// <summary>How many rows on the platform throws him.</summary>
    public static int Rows(Thing platform) => Maths.RoundToInt(ArcOf(platform)!.JumpDistance / RowData.Depth);

    /// <summary>To the platform nearest to <paramref name="across"/>, or else to the take-off. From a row, straight on to the next.</summary>
    public static Hop Leaving(Course course, Thing from, float? across = null)
    {
        PrecalculateArc? arc = ArcOf(from);
        int index = from.Row!.Index + (arc == null ? 1 : Rows(from));
        ContentException.Unless(index < course.Rows.Count, "the jump leads beyond the last row");
        CourseRow row = course.RowAt(index * RowData.Depth, from.Row);
        if (arc == null)
        {
            return new Hop(from, row, null);
        }

        // Whichever way he takes into a fork, his arc is bent to the row that the track aims at.
        IEnumerable<CourseRow> ways = row.Parent == from.Row.Parent ? [row] : course.Rows[index];
        Thing? to = ways.SelectMany(way => way.Platforms).MinBy(platform => MathF.Abs(platform.Place.X - (across ?? from.Place.X)));
        to ??= new Thing("", null, row) { Across = across ?? from.Place.X };
        return new Hop(from, to, arc.RecalculateJumpArc(row.Place.Y - from.Place.Y));
    }

    /// <summary>Where his feet are, from 0 at the take-off to 1 at the landing.</summary>
    public Vector3 At(float share)
    {
        Vector3 straight = Vector3.Lerp(From.Place, To.Place, share);
        return Arc == null ? straight : straight.WithY(From.Place.Y + Arc.EvaluateDistance(share * Arc.JumpDistance, 0));
    }

    private static PrecalculateArc? ArcOf(Thing thing) => thing.Record is PlatformDetails platform
        ? Content.Load<GeneratedTrackManager>(TrackTemplate)!.m_PrecalculateArcs[(int)platform.m_ArcType]
        : null;
}
