namespace Zimbler.Level;

/// <summary>What all have in common that hop along their points ahead of the hero.</summary>
public abstract class HoppingPath<T> : CollectablePath<T>
    where T : ResolvableTransformReference
{
    /// <summary>Along the track, in units a second.</summary>
    public float m_Velocity = 25;

    /// <summary>How near the hero must come to end a wait.</summary>
    public float m_TriggerRadius = 8;

    /// <summary>The next point to leave for.</summary>
    protected int m_Index;
    protected CalculatedArc? m_JumpArc;
    protected Vector3 m_CurrentPlatfromPos;
    protected Vector3 m_NextPlatfromPos;

    protected static PlayerController Hero => PlayerController.Instance;

    protected bool IsOnLastHop => m_Index >= GetPathPointCount();

    /// <summary>Backwards it is negative, and such a hop is over at once.</summary>
    protected float HopLength => m_NextPlatfromPos.Z - m_CurrentPlatfromPos.Z;

    /// <summary>Where it rests, from its point.</summary>
    protected virtual Vector3 Hover => Vector3.Zero;

    /// <summary>Keeps it on the point that it has reached, also when that moves.</summary>
    public void RefreshPosition()
    {
        Transform? point = GetPathPoint(m_Index - 1);
        if (point != null)
        {
            Transform.Position = point.Position + Hover;
        }
    }

    protected static PrecalculateArc ArcOf(eArcType type) => GeneratedTrackManager.Instance.m_PrecalculateArcs[(int)type];

    protected bool IsNear(Transform hero) => Vector3.Distance(Transform.Position, hero.Position) <= m_TriggerRadius;

    /// <summary>Sets both ends of the next hop, and answers the point that it leads to: none if that is missing.</summary>
    protected Transform? BeginHop(string who)
    {
        Transform? point = GetPathPoint(m_Index);
        if (point == null)
        {
            Logger.Warning($"{who} : Missing PathPoint");
            return null;
        }

        if (m_Index == 0)
        {
            GetComponent<FollowReference>()?.Enabled = false;
        }

        m_CurrentPlatfromPos = m_Index++ == 0 ? Transform.Position : m_NextPlatfromPos;
        m_NextPlatfromPos = point.Position + Hover;
        return point;
    }

    /// <summary>Puts it that far along the hop, on the arc if there is one.</summary>
    protected void Fly(float share, CalculatedArc? arc)
    {
        Vector3 place = Maths.Lerp(m_CurrentPlatfromPos, m_NextPlatfromPos, share);
        Transform.Position = arc == null ? place : place.WithY(m_CurrentPlatfromPos.Y + arc.Evaluate(share) * arc.JumpHeight);
    }
}
