namespace Zimbler.Player;

// What the cameras need to know of the hero, and the switches between them.
public sealed partial class PlayerController
{
    public const string CameraFollowStraight = "FollowStraight";
    public const string CameraFollowReverse = "FollowReverse";
    public const string CameraFollowFall = "FollowFall";
    public const string CameraFollowRocket = "FollowRocket";
    public const string CameraFollowCircle = "FollowCircle";

    [Authored] private Transform m_CameraPivot = null!;

    private readonly CameraGlide m_Glide = new();
    private bool m_ReturnFallow;

    /// <summary>The hero's place with the height of the camera's own, flatter arc.</summary>
    public Vector3 CameraHeight => m_CurrentLanePosition + new Vector3(0f, m_Flight.ViewHeight, 0f);

    /// <summary>What the cameras follow: <see cref="CameraHeight"/> without its sudden stops.</summary>
    public Vector3 CameraPoint => CameraHeight + new Vector3(0f, 0f, m_Glide.Lead);

    /// <summary>How far the camera's arc has lifted <see cref="CameraHeight"/> above the height at which it ends.</summary>
    public float CameraLift => m_Flight.ViewLift;

    /// <summary>
    /// Whether the running camera should follow the hero's height. On level hops it does not, so the view never bobs.
    /// After the last reason has gone it says yes once more, to let the camera take the final height.
    /// </summary>
    public bool CameraFallow()
    {
        bool followedBefore = m_ReturnFallow;
        m_ReturnFallow = m_State is eState.Stopped or eState.Finish || m_Flight.TakesViewAlong || DistantGround;
        return m_ReturnFallow || followedBefore;
    }

    public void ResetCamera()
    {
        SetCameraState(CameraFollowStraight, false);
        Cameras.Reset();
    }

    public void BeginGameCamera() => SetCameraState(CameraFollowStraight, true);

    public void SetCameraState(string name, bool transition) => Cameras.BeginUse(name, transition);

    public void SetCameraState(string name, float seconds) => Cameras.BeginUse(name, seconds);

    public void ReverseGame(bool reverse)
    {
        SetCameraState(reverse ? CameraFollowReverse : CameraFollowStraight, true);
        ControlState = reverse ? eControlState.Invert : eControlState.Normal;
    }
}
