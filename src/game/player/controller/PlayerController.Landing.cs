namespace Zimbler.Player;

// Flying along the arc and finding what is underfoot on the way down.
public sealed partial class PlayerController
{
    private const float DistantGroundDepth = 10f;

    /// <summary>A floor that is up to about this far above the hero's feet still catches him.</summary>
    [Authored] private float m_CharacterWalkableHeight = 1f;

    private readonly CastHit[] m_RaycastHitList = new CastHit[32];
    private CastHit m_RaycastHit;
    private Vector3 m_RaycastOffset2;
    private float m_RayLength;

    /// <summary>The hero is on a long way down.</summary>
    public bool DistantGround { get; private set; }

    private void UpdateMotion()
    {
        m_PlayerPos = m_ModelPosition.LocalPosition;
        float previousHeight = m_PlayerPos.Y;
        if (m_CurrentPlatform != null)
        {
            m_PlayerPos.Y = m_CurrentArcStartHeight + JumpArcHeight;
            UpdateCameraHeight();
        }

        if (m_Decending)
        {
            LookForFloor(previousHeight);
        }
        else
        {
            m_OnGround = false;
            if (m_PlayerPos.Y < previousHeight)
            {
                BeginDescent();
            }
        }

        if (LevelType == LevelType.General && Track.RowNext is { m_BranchIndex: 0 })
        {
            m_CameraHeight = MathF.Max(m_CameraHeight, m_CameraMinHeight);
        }
    }

    private void BeginDescent()
    {
        m_Decending = true;
        Invoke(nameof(ProbeDistantGround), 0.5f);
        if (m_CurrentPlatform != null && m_CurrentPlatform.GetPrecalculateArc().FallingCamera)
        {
            SetCameraState(CameraFollowFall, 0.5f);
        }
    }

    [Callable]
    private void ProbeDistantGround() =>
        DistantGround = m_Decending
            && Physics.Raycast(m_RaycastOffset2, -Vector3.UnitY, float.PositiveInfinity, HeroLayers.Floors, out CastHit ground)
            && ground.Distance > DistantGroundDepth;

    /// <summary>The probe comes down from above and ends at the feet, so it covers all of this step's drop.</summary>
    private void CalculateCapsuleCollision(float previousHeight)
    {
        float radius = m_CurrentControlSettings.m_WalkableSphereRadius;
        m_RayLength = m_CharacterWalkableHeight - 2f * radius + MathF.Max(0f, previousHeight - m_PlayerPos.Y);
        m_RaycastOffset2 = m_InterpolatedLaneOrientation.Rotate(m_CurrentLanePosition)
            + new Vector3(0f, m_PlayerPos.Y + m_RayLength + radius, 0.5f * m_CurrentControlSettings.m_WalkableLenght);
    }

    private void LookForFloor(float previousHeight)
    {
        CalculateCapsuleCollision(previousHeight);
        int count = Physics.SphereCastAll(m_RaycastOffset2, m_CurrentControlSettings.m_WalkableSphereRadius, -Vector3.UnitY,
            m_RayLength, HeroLayers.Floors, m_RaycastHitList);
        if (count == 0)
        {
            if (m_PlayerPos.Y <= m_CurrentArcStartHeight + m_JumpArc!.EndValue || HasFlownPastArc())
            {
                KillPlayer(ePlayerDeaths.Fall);
            }

            return;
        }

        m_RaycastHit = ChooseFloor(m_RaycastHitList.AsSpan(0, count));
        if (m_PlayerPos.Y < previousHeight && !m_OnGround)
        {
            TouchDown(m_RaycastHit.Collider);
        }
    }

    /// <summary>A low or flat arc can end above its own last value; without this a miss on it would hover on for ever.</summary>
    private bool HasFlownPastArc() =>
        m_JumpArc!.DistanceScaled(m_CurrentArcDistance - MathF.Max(0f, m_CurrentArcDistanceOffset) * m_JumpArc.EndTime)
        > m_JumpArc.EndTime;

    /// <summary>A high platform wins outright; otherwise the nearest, and of those that the probe starts in, the last.</summary>
    private static CastHit ChooseFloor(ReadOnlySpan<CastHit> nearestFirst)
    {
        CastHit floor = nearestFirst[0];
        foreach (CastHit hit in nearestFirst)
        {
            if (hit.Collider.SceneObject.Tag == "ObstaclePlatformHigh")
            {
                return hit;
            }

            if (hit.Distance == 0f)
            {
                floor = hit;
            }
        }

        return floor;
    }

    private void TouchDown(Collider floor)
    {
        m_OnGround = true;
        DistantGround = m_RisingOrFalling = m_InJumpingTrampoline = false;

        // A course puts its movers and triggers on the placeholder, however deep below that the floor lies.
        Transform? holder = floor.GetComponentInParent<PlatformReference>()?.Transform ?? floor.Transform.Parent;
        (holder != null ? holder : floor.Transform).SceneObject.BroadcastMessage("DoTrigger", "Landing");
        if (floor.SceneObject.Layer != HeroLayers.Platforms)
        {
            SetJumpBounce();
            NotifyActionChanged(eAction.Bounce);
            return;
        }

        // A step that ends a hair below the top finds no floor yet. Unless the next one counts as crossing it, every hop
        // at such a speed ends a step late, until the hero overshoots a platform.
        const float Hair = 0.01f;
        float top = floor.Transform.Position.Y;
        if (LevelType == LevelType.General && m_ModelPosition.Position.Y >= top - Hair && CurrentPlayerPosition.Y <= top)
        {
            SnapToRow();
        }

        m_PlayerPos.Y = top;
        BeginGameCamera();
        SetJumpPlatform(Track.FindPooledObject(floor.SceneObject), floor.SceneObject);
        NotifyActionChanged(eAction.Land);
    }

    /// <summary>Keeps the hops in step with the rows: a small error is taken out at once, a large one by the next arc.</summary>
    private void SnapToRow()
    {
        float row = m_CurrentPlatform!.GetPrecalculateArc().RoundDistance(m_CurrentLanePosition.Z);
        float error = row - m_CurrentLanePosition.Z;
        if (MathF.Abs(error) < 1f)
        {
            m_CurrentLanePosition.Z = row;
            m_CurrentArcDistanceOffset = 0f;
            m_Glide.Absorb(error);
        }
        else
        {
            m_CurrentArcDistanceOffset = error;
        }
    }
}
