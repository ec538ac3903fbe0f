using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// A collider's entry in the search tree. Moving only marks it stale; the next search places it anew, so queries always
/// see the present and an object that moves ten times between two of them pays once.
/// </summary>
internal sealed class ColliderProxy(Collider collider) : IDynamicTreeProxy
{
    private static readonly List<ColliderProxy> s_Stale = [];
    private static readonly List<IDynamicTreeProxy> s_Near = [];
    private static readonly List<ColliderProxy> s_Found = [];
    private static DynamicTree s_Tree = NewTree();

    private Action? m_OnMoved;
    private bool m_Joined;
    private bool m_InTree;
    private bool m_Stale;

    static ColliderProxy() => World.OnReset(() =>
    {
        s_Stale.Clear();
        s_Near.Clear();
        s_Found.Clear();
        s_Tree = NewTree();
    });

    public Collider Collider => collider;

    public Solid Solid { get; private set; }

    public JBoundingBox WorldBoundingBox { get; private set; }

    public JVector Velocity => JVector.Zero;

    public int NodePtr { get; set; }

    public int SetIndex { get; set; } = -1;

    /// <summary>The live colliders on these layers that may reach into a box. The list is reused by the next search.</summary>
    public static List<ColliderProxy> Search(Vector3 min, Vector3 max, LayerMask layers)
    {
        foreach (ColliderProxy proxy in s_Stale)
        {
            proxy.Refresh();
        }

        s_Stale.Clear();
        s_Near.Clear();
        s_Found.Clear();
        var margin = new Vector3(Solid.Tolerance);
        s_Tree.Query(s_Near, new JBoundingBox(min - margin, max + margin));
        foreach (IDynamicTreeProxy near in s_Near)
        {
            var proxy = (ColliderProxy)near;
            if (layers.Contains(proxy.Collider.SceneObject.Layer) && proxy.Collider.IsRunning)
            {
                s_Found.Add(proxy);
            }
        }

        return s_Found;
    }

    public void Join()
    {
        m_Joined = true;
        collider.Transform.Moved += m_OnMoved ??= Invalidate;
        Invalidate();
    }

    public void Leave()
    {
        m_Joined = false;
        collider.Transform.Moved -= m_OnMoved;
        if (m_InTree)
        {
            m_InTree = false;
            s_Tree.RemoveProxy(this);
        }
    }

    public void Invalidate()
    {
        if (m_Joined && !m_Stale)
        {
            m_Stale = true;
            s_Stale.Add(this);
        }
    }

    // The tree is only searched, so it need not keep track of overlapping pairs.
    private static DynamicTree NewTree() => new(static (_, _) => false);

    private void Refresh()
    {
        m_Stale = false;
        if (!m_Joined)
        {
            return;
        }

        Solid = collider.Place();
        Vector3 extents = Solid.Extents;
        WorldBoundingBox = new JBoundingBox(Solid.Centre - extents, Solid.Centre + extents);
        if (m_InTree)
        {
            s_Tree.Update(this);
        }
        else
        {
            m_InTree = true;
            s_Tree.AddProxy(this, active: false);
        }
    }
}
