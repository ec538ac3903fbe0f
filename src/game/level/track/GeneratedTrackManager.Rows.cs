/*
 * Files the rows of the track by their index along Z and moves a cursor, RowCurrent and RowNext,
 * over them. RegisterRow fills the store, where rows that share an index are told apart by branch.
 * A landing moves the cursor by the row that was hit; starts, resumes and flights move it by
 * position. Once a row is found, RowNext follows from GetNextRow and OnRowChanged is raised.
 * Ending the track or stopping its load empties the store but leaves the cursor.
 */
namespace Zimbler.Level;

// The registry of rows and the cursor that the hero moves over it.
public sealed partial class GeneratedTrackManager
{
    private const string NoCurrentRow = "Platform Landed - BAD ( No Current row )";

    private readonly Dictionary<int, List<RowData>> m_RowDataStore = [];
    private readonly RowData m_BlankRow = new();

    /// <summary>Raised with the current row whenever the cursor is set.</summary>
    public event Action<RowData?>? OnRowChanged;

    public RowData? RowCurrent { get; private set; }

    /// <summary>Where the hero jumps to; a blank row at height 0 beyond the end of the track.</summary>
    public RowData RowNext { get => field ?? m_BlankRow; private set; }

    public int RowCurrentIndex => RowCurrent?.RowIndex ?? 0;

    /// <summary>
    /// Counts indexes, not rows: two branches at one index add one. It relies on indexes that run
    /// from 0 without a gap, so 10 of them give 9 depths.
    /// </summary>
    public float LastRowDistance => (m_RowDataStore.Count - 1) * RowData.Depth;

    public void RegisterRow(Vector3 position, int branchIndex, string branchDescription, int instanceID, bool primary, SceneObject row)
    {
        int key = RowData.IndexAt(position.Z);
        if (!m_RowDataStore.TryGetValue(key, out List<RowData>? rows))
        {
            m_RowDataStore[key] = rows = [];
        }

        if (LocalData.VolumeAmbient == 0)
        {
            var sources = new List<AudioSource>();
            row.GetComponentsInChildren(sources);
            sources.ForEach(source => source.Volume = 0);
        }

        rows.Add(new RowData
        {
            m_Height = position.Y,
            m_Distance = position.Z,
            m_BranchIndex = branchIndex,
            m_BranchDescription = branchDescription,
            m_InstanceID = instanceID,
            m_Primary = primary,
            m_Instance = row,
        });
    }

    /// <summary>Moves the cursor to the row of a landing, with the next row so many further on.</summary>
    public void IncrementRow(SceneObject landed, float distance, int increment)
    {
        BaseRow? row = landed.GetComponentInParent<BaseRow>();
        if (row == null)
        {
            Logger.Info("Platform Landed - BAD ( No BaseRow )");
        }
        else if ((RowCurrent = FindRowInstance(row, distance)) == null)
        {
            Logger.Info(NoCurrentRow);
        }
        else
        {
            RowNext = GetNextRow(RowCurrent, increment);
        }

        // A landing outside a BaseRow leaves the cursor and reports the old row again. A BaseRow
        // that is not found in the store clears RowCurrent, keeps the old RowNext and reports
        // nothing.
        if (RowCurrent != null)
        {
            NotifyRowChanged();
        }
    }

    /// <summary>Moves the cursor to where a run starts or resumes.</summary>
    public void FindRowIndex(Vector3 position)
    {
        // An index without rows falls back to the first row registered at index 0, or to null if
        // there is none. Null is reported to listeners too, unlike after a landing.
        RowCurrent = m_RowDataStore.TryGetValue(RowData.IndexAt(position.Z), out List<RowData>? rows)
            ? RowOfNearestCheckpoint(rows, position)
            : m_RowDataStore.GetValueOrDefault(0)?[0];
        if (RowCurrent == null)
        {
            Logger.Info(NoCurrentRow);
        }
        else
        {
            RowNext = GetNextRow(RowCurrent, 1);
        }

        NotifyRowChanged();
    }

    /// <summary>Keeps the cursor with a hero who lands nowhere. Beyond the last row it stays there.</summary>
    public void FollowDistance(float distance)
    {
        int index = RowData.IndexAt(distance);
        if (index != RowCurrentIndex && m_RowDataStore.ContainsKey(index))
        {
            // Where branches share the index, this picks the row whose checkpoint lies nearest to
            // X 0 and height 0, not the branch the hero was on.
            FindRowIndex(new Vector3(0, 0, distance));
        }
    }

    /// <summary>Stays on the current row's branch where it can, and else takes the primary one.</summary>
    public RowData GetNextRow(RowData? current, int increment)
    {
        current ??= m_BlankRow;
        int index = current.RowIndex + increment;
        if (index < 0 || index >= m_RowDataStore.Count || !m_RowDataStore.TryGetValue(index, out List<RowData>? rows))
        {
            return m_BlankRow;
        }

        RowData fallback = rows[0];
        foreach (RowData row in rows)
        {
            if (row.m_BranchIndex == current.m_BranchIndex)
            {
                return row;
            }

            // Of several primary rows the last wins; with none, the first one registered stays.
            // From branch 2, rows of branch 0 (primary) and branch 1 give branch 0.
            fallback = row.m_Primary ? row : fallback;
        }

        return fallback;
    }

    public RowData? FindRowInstance(BaseRow row, float distance)
    {
        if (m_RowDataStore.TryGetValue(RowData.IndexAt(distance), out List<RowData>? rows))
        {
            foreach (RowData candidate in rows)
            {
                // Either match is enough, and the row registered earlier wins, even if a later one
                // matches by id.
                if (candidate.m_InstanceID == row.SceneObject.Id || candidate.m_BranchIndex == row.BranchIndex)
                {
                    return candidate;
                }
            }
        }

        return null;
    }

    /// <summary>
    /// Leaves RowNext alone and tells no listener: call SetNextRow after it, as that counts from
    /// RowCurrent, and NotifyRowChanged last.
    /// </summary>
    public void SetCurrentRow(RowData? row) => RowCurrent = row;

    public void SetNextRow() => RowNext = GetNextRow(RowCurrent, 1);

    public void NotifyRowChanged() => OnRowChanged?.Invoke(RowCurrent);

    private static RowData RowOfNearestCheckpoint(List<RowData> rows, Vector3 position)
    {
        RowData nearest = rows[0];
        if (rows.Count == 1)
        {
            return nearest;
        }

        // With no checkpoint in any of the rows, nothing replaces the first one registered.
        float shortest = float.PositiveInfinity;
        var platforms = new List<PlatformReference>();
        foreach (RowData row in rows)
        {
            row.m_Instance!.GetComponentsInChildren(platforms);
            foreach (PlatformReference platform in platforms)
            {
                float distance = Vector3.Distance(platform.Transform.Position, position);
                if (distance < shortest && platform.Details is PlatformDetails { m_PlatformProperty: ePlatformProperty.Checkpoint })
                {
                    (nearest, shortest) = (row, distance);
                }
            }
        }

        return nearest;
    }
}
