namespace Zimbler.Player;

// Finding what is underfoot on the way down.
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
        if (m_Flight.Descending)
        {
            LookForFloor();
        }
        else
        {
            m_OnGround = false;
            if (m_Flight.IsFalling)
            {
                BeginDescent();
            }
        }
    }

    private void BeginDescent()
    {
        m_Flight.Descending = true;
        Invoke(nameof(ProbeDistantGround), 0.5f);
        if (m_CurrentPlatform != null && m_CurrentPlatform.GetPrecalculateArc().FallingCamera)
        {
            SetCameraState(CameraFollowFall, 0.5f);
        }
    }

    [Callable]
    private void ProbeDistantGround() =>
        DistantGround = m_Flight.Descending
            && Physics.Raycast(m_RaycastOffset2, -Vector3.UnitY, float.PositiveInfinity, HeroLayers.Floors, out CastHit ground)
            && ground.Distance > DistantGroundDepth;

    /// <summary>The probe comes down from above and ends at the feet, so it covers all of this step's drop.</summary>
    private void CalculateCapsuleCollision()
    {
        float radius = m_CurrentControlSettings.m_WalkableSphereRadius;
        m_RayLength = m_CharacterWalkableHeight - 2f * radius + MathF.Max(0f, m_Flight.PreviousHeight - m_Flight.Height);
        m_RaycastOffset2 = m_InterpolatedLaneOrientation.Rotate(m_CurrentLanePosition)
            + new Vector3(0f, m_Flight.Height + m_RayLength + radius, 0.5f * m_CurrentControlSettings.m_WalkableLenght);
    }

    private void LookForFloor()
    {
        CalculateCapsuleCollision();
        int count = Physics.SphereCastAll(m_RaycastOffset2, m_CurrentControlSettings.m_WalkableSphereRadius, -Vector3.UnitY,
            m_RayLength, HeroLayers.Floors, m_RaycastHitList);
        if (count == 0)
        {
            if (m_Flight.HasMissed)
            {
                KillPlayer(ePlayerDeaths.Fall);
            }

            return;
        }

        m_RaycastHit = ChooseFloor(m_RaycastHitList.AsSpan(0, count));
        if (m_Flight.IsFalling && !m_OnGround)
        {
            TouchDown(m_RaycastHit.Collider);
        }
    }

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
        DistantGround = false;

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
        if (LevelHasRows && m_Flight.PreviousHeight >= top - Hair && m_Flight.Height <= top)
        {
            float place = m_CurrentLanePosition.Z;
            m_CurrentLanePosition.Z = m_Flight.SnapToRow(place);
            m_Glide.Absorb(m_CurrentLanePosition.Z - place);
        }

        m_Flight.Land(top);
        BeginGameCamera();
        SetJumpPlatform(Track.FindPooledObject(floor.SceneObject), floor.SceneObject);
        NotifyActionChanged(eAction.Land);
    }
}
