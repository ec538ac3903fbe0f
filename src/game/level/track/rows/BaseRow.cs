namespace Zimbler.Level;

/// <summary>
/// One slice of the track. It registers when it starts; the kinds that cull then stay switched on only while the hero is near.
/// </summary>
public class BaseRow : Component
{
    /// <summary>A note for whoever reads the level.</summary>
    public string m_Description = "";

    public string m_BranchDescription = "Main";

    /// <summary>How far behind the hero's row this one stays on; 0 takes the performance settings.</summary>
    public float m_RenderDistanceMin;

    /// <summary>How far ahead of the hero's row this one is already on; 0 takes the performance settings.</summary>
    public float m_RenderDistanceMax;

    private static readonly List<PlatformMovmentBase> s_Movers = [];

    private int m_BranchIndex;
    private bool m_Primary;
    private GeneratedTrackManager? m_Track;

    public virtual int BranchIndex => m_BranchIndex;

    public float RenderDistanceMin => DistanceOrRows(ref m_RenderDistanceMin, PerformanceTweaks.AutoCulling.KeepBehind);

    public float RenderDistanceMax => DistanceOrRows(ref m_RenderDistanceMax, PerformanceTweaks.AutoCulling.Lookahead);

    protected virtual bool CanAutoCull => false;

    /// <summary>Joins the branch that the row lies below, or the main path.</summary>
    public void SetBranch()
    {
        (m_BranchIndex, m_Primary) = (0, false);
        BranchPath? branch = GetComponentInParent<BranchPath>();
        if (branch != null)
        {
            m_BranchIndex = branch.BranchIndex;
            m_Primary = branch.m_IsPrimary;
            m_BranchDescription = branch.SceneObject.Name;
        }
    }

    protected override void OnStart()
    {
        m_Track = GeneratedTrackManager.Instance;
        if (m_Track == null)
        {
            return;
        }

        RegisterRow();
        if (CanAutoCull && PerformanceTweaks.AutoCulling.Enabled)
        {
            m_Track.OnRowChanged += Cull;
        }
    }

    protected override void OnDestroy()
    {
        if (m_Track != null)
        {
            m_Track.OnRowChanged -= Cull;
        }
    }

    protected virtual void RegisterRow()
    {
        SetBranch();
        m_Track!.RegisterRow(Transform.Position, m_BranchIndex, m_BranchDescription, SceneObject.Id, m_Primary, SceneObject);
    }

    private static float DistanceOrRows(ref float distance, int rows)
    {
        if (distance == 0 && GeneratedTrackManager.Instance != null)
        {
            distance = GeneratedTrackManager.Instance.m_ArcDistance * rows;
        }

        return distance;
    }

    private void Cull(RowData? current)
    {
        if (current == null || this == null)
        {
            return;
        }

        float z = Transform.Position.Z;
        bool isNear = z > current.m_Distance - RenderDistanceMin && z <= current.m_Distance + RenderDistanceMax;
        if (isNear == SceneObject.ActiveSelf)
        {
            return;
        }

        SceneObject.SetActive(isNear);
        if (isNear)
        {
            GetComponentsInChildren(s_Movers);
            s_Movers.ForEach(static mover => mover.Init());
            s_Movers.Clear();
            SceneObject.BroadcastMessage("ResetFollowObject");
            SceneObject.BroadcastMessage("ResetObject");
            SceneObject.BroadcastMessage("ResetTriggers");
        }
    }
}
