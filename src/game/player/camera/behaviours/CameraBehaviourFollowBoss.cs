namespace Zimbler.Player;

/// <summary>Flies ahead of the hero and looks back along the lane.</summary>
public sealed class CameraBehaviourFollowBoss : CameraBehaviour
{
    public float xOffset;
    public float yOffset;
    public float zOffset;
    public float distance;
    public float pitch;
    public float roll;
    public float m_YRoataionOffset;

    /// <summary>Swings the camera round the hero by the three offsets, read as degrees.</summary>
    public bool m_SwitchLanes;

    public override void InternalUpdate()
    {
        Vector3 lane = Hero.InterpolatedLaneOrientation.ToEuler();
        var offset = new Vector3(xOffset, yOffset, zOffset);
        Vector3 arm = offset + Rotations.Euler(lane.X, lane.Y, 0f).Rotate(Vector3.UnitZ) * distance;
        m_Rotation = Rotations.Euler(pitch - lane.X, lane.Y + 180f + m_YRoataionOffset, roll);
        m_Position = Hero.CameraPoint + Rotations.Euler(m_SwitchLanes ? offset : Vector3.UnitY * m_YRoataionOffset).Rotate(arm);
    }

    public override void Reset() => ResetFollow(pitch);
}
