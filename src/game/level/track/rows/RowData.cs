namespace Zimbler.Level;

/// <summary>A row as the track has registered it.</summary>
public sealed class RowData
{
    /// <summary>How far apart the rows of every level are.</summary>
    public const float Depth = 18;

    public float m_Height;
    public float m_Distance;

    /// <summary>0 on the main path.</summary>
    public int m_BranchIndex;

    public string m_BranchDescription = "";
    public int m_InstanceID;
    public bool m_Primary;
    public SceneObject? m_Instance;

    public int RowIndex => IndexAt(m_Distance);

    public static int IndexAt(float z) => (int)(z / Depth);

    /// <summary>Whether the rows are the same one or lie on the same branch.</summary>
    public bool Equals(RowData other) => m_InstanceID == other.m_InstanceID || m_BranchIndex == other.m_BranchIndex;
}
