/*
 * Keeps the highest triangle count and the highest number of draw calls seen during a run, each
 * with the row where the player was at that look. Watch may be called as often as one likes: it
 * gathers the main camera's batches and raises the two peaks, which can come from different looks.
 * IsWithin and ToString then hold those peaks against the yardstick level.
 */
namespace Tests;

/// <summary>The most that the level's camera had to draw, looked at four times a second.</summary>
public sealed class FrameLoad
{
    public const string Yardstick = "solarsystem01-world1-level3";
    public const float MostTimesTheYardstick = 1.5f;

    private const int YardstickTriangles = 106_000;
    private const int YardstickDrawCalls = 150;
    private const float SecondsBetweenLooks = 0.25f;

    private readonly DrawList m_Seen = new();
    private float m_NextLook;
    private int m_TrianglesRow;
    private int m_DrawCallsRow;

    public int Triangles { get; private set; }

    public int DrawCalls { get; private set; }

    /// <summary>
    /// Both bounds are inclusive: at 1.5 they are 159,000 triangles and 225 draw calls.
    /// </summary>
    public bool IsWithin(float timesTheYardstick) =>
        Triangles <= YardstickTriangles * timesTheYardstick && DrawCalls <= YardstickDrawCalls * timesTheYardstick;

    public void Watch()
    {
        if (Time.Now < m_NextLook)
        {
            return;
        }

        m_NextLook = Time.Now + SecondsBetweenLooks;
        m_Seen.Gather(CameraController.Instance.MainCamera);
        int row = RowData.IndexAt(PlayerController.Instance.CurrentPlayerPosition.Z);
        // Three indices make a triangle, and every instance is counted: a mesh of 300 indices
        // drawn 10 times adds 1000 triangles, yet is one batch.
        int triangles = m_Seen.Batches.ToArray().Sum(batch => batch.Mesh.Triangles.Length / 3 * batch.InstanceCount);
        (Triangles, m_TrianglesRow) = triangles > Triangles ? (triangles, row) : (Triangles, m_TrianglesRow);
        (DrawCalls, m_DrawCallsRow) = m_Seen.Batches.Length > DrawCalls ? (m_Seen.Batches.Length, row) : (DrawCalls, m_DrawCallsRow);
    }

    public override string ToString() =>
        $"{Triangles} triangles (row {m_TrianglesRow}) and {DrawCalls} draw calls (row {m_DrawCallsRow}), against Mossbell 3's {YardstickTriangles} and {YardstickDrawCalls}";
}
