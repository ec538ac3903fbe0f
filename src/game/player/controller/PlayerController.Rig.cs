namespace Zimbler.Player;

// The rig: the root stands on the lane, below it one transform turns the hero and the next carries his height.
public sealed partial class PlayerController
{
    [Authored] private Transform m_TransformRoot = null!;
    [Authored] private Transform m_ModelPosition = null!;
    [Authored] private Transform m_ModelRotation = null!;
    [Authored] private Transform m_CollisionTransform = null!;
    [Authored] private Transform m_CharacterAnchor = null!;
    private Transform? m_AnimationTransform;
    private Transform? m_RigTransformRoot;
    [Authored] private Transform m_DeathEffectsRoot = null!;
    [Authored] private SceneObject? m_Rocket;
    [Authored] private SceneObject _shadow = null!;

    private int m_RowOnConsole = -1;

    /// <summary>Cannot be replaced while the hero runs.</summary>
    public Transform ModelPosition
    {
        get => m_ModelPosition;
        set => m_ModelPosition = GameRunning ? m_ModelPosition : value;
    }

    /// <summary>Cannot be replaced while the hero runs.</summary>
    public Transform ModelRotation
    {
        get => m_ModelRotation;
        set => m_ModelRotation = GameRunning ? m_ModelRotation : value;
    }

    public Transform TransformRoot => m_TransformRoot;

    /// <summary>Stays where the hero last ran, so effects under it do not follow him into a fall.</summary>
    public Transform CollisionTransform => m_CollisionTransform;

    public Transform CharacterAnchor => m_CharacterAnchor;

    public Transform? AnimationRoot => m_AnimationTransform;

    public Transform? RigTransformRoot => m_RigTransformRoot;

    public Transform DeathEffectsRoot => m_DeathEffectsRoot;

    public Transform? StandCollisionPoint => m_CurrentControlSettings.m_CC_StandTransform;

    public Vector3 CurrentLanePosition => m_CurrentLanePosition;

    public Vector3 CurrentPlayerPosition => m_CurrentLanePosition + new Vector3(0f, m_Flight.Height, 0f);

    public Vector3 CurrentCannonPosition => m_Cannon.Transform.Position;

    /// <summary>The hero's outline effect, which registers itself here.</summary>
    public ShellOutline? ShellOutline { get; set; }

    /// <summary>Stops the hero and stands him at a place, facing along the track.</summary>
    public void SetPositionAndOrientation(Vector3 position)
    {
        SetState(eState.Stopped);
        m_CurrentLanePosition = position.WithY(0f);
        SetInitialPositionAndRotation(position);
        FollowManager.Instance?.ResetMovement();
    }

    private void SetInitialPositionAndRotation(Vector3 position)
    {
        m_Flight.StandAt(position.Y);
        m_InterpolatedLaneOrientation = Quaternion.Identity;
        m_CollisionTransform.LocalRotation = Quaternion.Identity;
        m_CharacterAnchor.LocalPosition = Vector3.Zero;
        m_CharacterAnchor.LocalRotation = Quaternion.Identity;
        if (m_AnimationTransform != null)
        {
            m_AnimationTransform.LocalPosition = Vector3.Zero;
        }

        m_OnGround = true;
        DistantGround = false;
        m_Accelerometer = Vector3.Zero;
        m_Glide.Reset();
        ForgetColliders();
        ControlScheme.Reset();
        UpdatePositions();
    }

    private void UpdatePositions()
    {
        m_TransformRoot.Position = m_InterpolatedLaneOrientation.Rotate(m_CurrentLanePosition);
        m_TransformRoot.Rotation = Quaternion.Identity;

        // However hard he is steered, the hero faces along the track.
        m_ModelRotation.Rotation = Quaternion.Identity;
        m_ModelPosition.LocalPosition = new Vector3(0f, m_Flight.Height, 0f);
        if (m_AnimationTransform != null)
        {
            m_AnimationTransform.LocalRotation = Quaternion.Identity;
        }

        m_CollisionTransform.LocalPosition = m_ModelPosition.Position;
        if (Arbiscope.Instance != null && GeneratedTrackManager.Instance != null && Track.RowCurrentIndex != m_RowOnConsole)
        {
            m_RowOnConsole = Track.RowCurrentIndex;
            Span<char> line = stackalloc char[32];
            line.TryWrite($"Jump Count: {m_RowOnConsole}", out int length);
            Arbiscope.CustomText(0, line[..length]);
        }
    }

    /// <summary>Puts the rig somewhere without telling the lane, for the staged moments after a run.</summary>
    private void PoseRig(Vector3 position)
    {
        m_TransformRoot.LocalPosition = position.WithY(0f);
        m_ModelPosition.LocalPosition = new Vector3(0f, position.Y, 0f);
    }
}
