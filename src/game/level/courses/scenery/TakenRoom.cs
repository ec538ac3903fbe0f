/*
 * Stores columns under each row that they reach along the track, so that a test looks only at
 * nearby ones. The constructor takes room for the things of the course, then for the hops and the
 * lines of sight between its stands. TryTake tests a new piece against all of that and adds it on
 * success, so the order of its calls decides who gets a disputed spot. Templates are measured once
 * and their footprints kept for later poses.
 */
namespace Zimbler.Level;

/// <summary>Where no scenery may go: the hero's flight, the camera's view of every landing, and all that stands already.</summary>
internal sealed class TakenRoom
{
    private const float FlightRadius = 4.5f;
    private const float FlightHeight = 12;
    private const float SightRadius = 2.5f;

    /// <summary>A landing is in clear view from this many rows before it: two seconds at top speed.</summary>
    private const int SightRows = 4;

    private const int StepsPerRow = 4;

    private static readonly Vector3 s_CameraFromHero = new(0, 8, -7);

    private readonly Dictionary<int, List<Column>> m_ColumnsByRow = [];
    private readonly Dictionary<SceneObject, Column[]> m_Footprints = [];

    public TakenRoom(Course course)
    {
        foreach (Thing thing in course.Things)
        {
            Take(Of(TemplateOf(thing), thing.Pose));
        }

        // In a General level the hero's stands are the platforms of a row's ways; in other kinds
        // the ways themselves serve.
        Thing[][] stands = [.. course.Rows.Select(ways => course.Kind == LevelType.General ? ways.SelectMany(row => row.Platforms).ToArray() : [.. ways])];
        for (int index = 0; index < stands.Length; index++)
        {
            foreach (Thing from in stands[index])
            {
                int span = from.Record == null ? 1 : Hop.Rows(from);
                // Behind the last row there is nothing to land on, and the empty list ends the
                // matter.
                foreach (Thing to in stands.ElementAtOrDefault(index + span) ?? [])
                {
                    // Leaving picks a target by itself; replacing To makes the hop end at this
                    // one, so each possible landing gets its own arc.
                    Hop hop = Hop.Leaving(course, from, to.Place.X) with { To = to };
                    // Raised by half its height, the column reaches from the point on the arc to
                    // 12 above it.
                    TakeLine(span, share => new Column(hop.At(share) + Vector3.UnitY * FlightHeight / 2, FlightRadius, FlightHeight / 2));
                }

                foreach (Thing to in stands.Skip(index + 1).Take(SightRows).SelectMany(row => row))
                {
                    (Vector3 eye, Vector3 landing) = (from.Place + s_CameraFromHero, to.Place);
                    TakeLine(to.Row!.Index - index, share => new Column(Vector3.Lerp(eye, landing, share), SightRadius, 1));
                }
            }
        }
    }

    /// <summary>Takes the room for a piece if it is free.</summary>
    public bool TryTake(SceneObject? template, Matrix4x4 pose)
    {
        Column[] columns = Of(template, pose);
        bool free = !columns.Any(column => RowsOf(column).Any(row => m_ColumnsByRow.GetValueOrDefault(row)?.Exists(column.Touches) == true));
        // All columns are taken or none. A missing template has no columns, so it counts as free
        // and takes nothing.
        Take(free ? columns : []);
        return free;
    }

    private static SceneObject? TemplateOf(Thing thing) => thing.Record switch
    {
        PlatformDetails platform => platform.m_PlatformTemplateList.FirstOrDefault()?.FetchIndex(0),
        ObjectDetails details => details.m_ObjectTemplate,
        _ => thing.Template == null ? null : Content.Load<SceneObject>(thing.Template),
    };

    /// <summary>
    /// Storing and testing must both use this range: columns that touch overlap along the track and
    /// therefore meet in at least one row's list.
    /// </summary>
    private static IEnumerable<int> RowsOf(Column column)
    {
        int first = RowData.IndexAt(column.Centre.Z - column.Radius);
        return Enumerable.Range(first, RowData.IndexAt(column.Centre.Z + column.Radius) - first + 1);
    }

    private Column[] Of(SceneObject? template, Matrix4x4 pose)
    {
        if (template == null)
        {
            return [];
        }

        // The footprint is kept unposed, which lets one entry serve every position, turn and scale
        // of the template.
        if (!m_Footprints.TryGetValue(template, out Column[]? footprint))
        {
            m_Footprints[template] = footprint = [.. template.GetInterfacesInChildren<Renderer>(true).Select(renderer => Column.Around(renderer.Bounds))];
        }

        return Array.ConvertAll(footprint, column => column.Transformed(pose));
    }

    /// <summary>
    /// Both ends are included: one row gives five columns, at 0, 0.25, 0.5, 0.75 and 1. The count
    /// of rows must be above 0, as it divides the share.
    /// </summary>
    private void TakeLine(int rows, Func<float, Column> at) =>
        Take(Enumerable.Range(0, rows * StepsPerRow + 1).Select(step => at((float)step / (rows * StepsPerRow))));

    private void Take(IEnumerable<Column> columns)
    {
        foreach (Column column in columns)
        {
            foreach (int row in RowsOf(column))
            {
                m_ColumnsByRow.TryAdd(row, []);
                m_ColumnsByRow[row].Add(column);
            }
        }
    }
}
