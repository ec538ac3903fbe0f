/*
 * Works the pose out afresh from the hero's lane and position on each update, with no smoothing
 * and nothing carried over from the last one.
 */
namespace Zimbler.Player;

/// <summary>Stays with a lane and leans after the hero by curves as he moves away from it.</summary>
public sealed class CameraBehaviourFollow : CameraBehaviour
{
    public float height = 1f;
    public float distance = 3f;
    public float pitch;
    public float m_YRoataionOffset;
    public float m_FocusOffset;
    public bool m_StaticHeight;
    public Curve m_LaneRotationCurve = new();
    public float m_LaneRotation;
    public Curve m_LaneDistanceCurve = new();

    public override void InternalUpdate()
    {
        Vector3 lane = Hero.InterpolatedLaneOrientation.ToEuler();
        Vector3 point = Hero.CameraPoint;
        Vector3 behind = Behind(lane.X, lane.Y + m_YRoataionOffset, distance);
        // The curves take the distance without its sign, and side mirrors what they give. With
        // LaneOffset 2 and the hero at 1.5, aside is 0.5 and side is -1, so X is 2 minus the
        // curve's value at 0.5, before behind is added.
        float aside = MathF.Abs(point.X - Hero.LaneOffset);
        float side = Maths.Sign(point.X - Hero.LaneOffset);
        m_Rotation = Rotations.Euler(pitch - lane.X, m_YRoataionOffset + side * m_LaneRotationCurve.Evaluate(aside) * m_LaneRotation, 0f);
        if (m_StaticHeight)
        {
            // Neither the distance curve nor m_FocusOffset counts here; the turn by
            // m_LaneRotationCurve still does.
            m_Position = Hero.CurrentLanePosition + Vector3.UnitY * height + behind;
        }
        else
        {
            m_Position = new Vector3(Hero.LaneOffset + side * m_LaneDistanceCurve.Evaluate(aside), point.Y + height, point.Z)
                + behind + Rotations.Euler(lane.X, lane.Y, 0f).Rotate(Vector3.UnitZ * m_FocusOffset);
        }
    }

    public override void Reset() => ResetFollow(pitch);
}
