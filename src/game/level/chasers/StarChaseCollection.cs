namespace Zimbler.Level;

/// <summary>Makes the pickup of the placeholder beside it run away from the hero.</summary>
public sealed class StarChaseCollection : HoppingPath<ResolvableTransformReference>
{
    private const string Speck = "StarSpeck";
    private const float StartSeconds = 2;

    public eStarChaseType m_ChaseType;

    private eStarChaseState m_State;
    private float m_ArcDistance;
    private float m_SnapHeightOffset;

    /// <summary>What the hero had from other chases, or from a try that ended in a fall, when this one began.</summary>
    private int m_SpecksBefore;

    private AssetPool? m_Specks;

    public enum eStarChaseType
    {
        /// <summary>It waits for him at every point.</summary>
        Distance,

        /// <summary>It runs to its last point without a rest.</summary>
        Bouce,

        /// <summary>It also leaves a speck at every point, and is gone unless he brings them all.</summary>
        BounceCollectible,
    }

    public enum eStarChaseState
    {
        Start,
        Wait,
        Land,
        Move,
        Complete,
        Fail,
    }

    public eStarChaseState State => m_State;

    protected override Vector3 Hover => new(0, 2, 0);

    private bool LeavesSpecks => m_ChaseType == eStarChaseType.BounceCollectible;

    [Callable]
    public void Collected() => m_State = eStarChaseState.Complete;

    public void Fail()
    {
        m_State = eStarChaseState.Fail;
        SceneObject.SetActive(false);
    }

    protected override void OnStart()
    {
        Enabled = GetPathPointCount() > 0;
        if (Enabled)
        {
            m_Specks = LeavesSpecks ? ThemeManager.Instance.GetDetailDescriptorByName<CollectableDetails>(Speck)?.GetPool() : null;
            m_Specks?.AutoGrowMode = true;
            Invoke(nameof(Start_Invoke), StartSeconds);
        }
    }

    protected override void OnFrame()
    {
        switch (m_State)
        {
            case eStarChaseState.Wait:
                RefreshPosition();
                m_State = IsNear(Hero.ModelPosition) ? eStarChaseState.Land : m_State;
                break;
            case eStarChaseState.Land:
                Leave();
                break;
            case eStarChaseState.Move:
                Move();
                break;
            case eStarChaseState.Complete:
                RefreshPosition();
                if (LeavesSpecks && IsNear(Hero.TransformRoot) && Hero.StarSpecks - m_SpecksBefore < GetPathPointCount() - 1)
                {
                    Fail();
                }

                break;
        }
    }

    [Callable]
    private void Start_Invoke()
    {
        CollectableReference? star = GetComponent<CollectableReference>();
        Enabled = star != null && Transform.ChildCount > 0 && star.CollectableActive;
        if (Enabled)
        {
            m_State = eStarChaseState.Wait;
            m_SnapHeightOffset = star!.Details?.m_SnapRule?.HeightOffset ?? 0;
        }
    }

    private void Leave()
    {
        int point = m_Index;
        if (BeginHop(nameof(StarChaseCollection)) == null)
        {
            return;
        }

        if (point == 0)
        {
            m_SpecksBefore = Hero.StarSpecks;
        }
        else
        {
            m_CurrentPlatfromPos.Y += m_SnapHeightOffset;
            DropSpeck(point);
        }

        m_JumpArc = ArcOf(eArcType.Normal).RecalculateJumpArc(m_NextPlatfromPos.Y - m_CurrentPlatfromPos.Y + m_SnapHeightOffset, reuse: m_JumpArc);
        (m_State, m_ArcDistance) = (eStarChaseState.Move, 0);
    }

    // It ends with the level. The next one finds the pool incomplete, and fills a new one.
    private void DropSpeck(int number)
    {
        if (m_Specks != null && m_Specks.TryTake(out AssetToken? token) && token.AssetSceneObject is { } speck)
        {
            speck.Transform.SetParent(Transform.Parent);
            speck.Transform.Position = m_CurrentPlatfromPos;
            speck.Name = $"{Speck}-{number}";
            speck.SetActive(true);
        }
    }

    private void Move()
    {
        m_ArcDistance += m_Velocity * Time.DeltaTime;
        bool landed = m_ArcDistance >= HopLength;
        Fly(landed ? 1 : m_ArcDistance / HopLength, m_JumpArc);
        if (landed)
        {
            m_State = IsOnLastHop ? eStarChaseState.Complete : m_ChaseType == eStarChaseType.Distance ? eStarChaseState.Wait : eStarChaseState.Land;
        }
    }
}
