/*
 * Eases one angle, m_Degrees, towards the hero's heading and derives both the view and the
 * camera's place from it, so the two turn together.
 */
namespace Zimbler.Player;

/// <summary>Keeps the hero in the middle and swings round behind the way he is heading.</summary>
public sealed class CameraBehaviourFollowCenter : CameraBehaviour
{
    public float m_Height = 1f;
    public float m_Distance = 3f;
    public float m_Pitch;
    public float m_MaxCameraAngle = 30f;
    public float m_CameraBlend = 3f;

    private float m_Degrees;

    private static float Heading => MathF.Atan2(Hero.PlayerMovementVector.X, Hero.PlayerMovementVector.Z) * Maths.Rad2Deg;

    public override void InternalUpdate()
    {
        // Closes a share of the gap: 5 percent in a frame of 1/60 second when m_CameraBlend is 3.
        TurnTo(Maths.Lerp(m_Degrees, Heading, Time.DeltaTime * m_CameraBlend));
        m_Rotation = Rotations.Euler(m_Pitch, m_Degrees, 0f);
        m_Position = Hero.CameraPoint + m_Rotation.Rotate(Vector3.UnitY * m_Height) + Behind(m_Pitch, m_Degrees, m_Distance);
    }

    public override void Reset()
    {
        ResetFollow(m_Pitch);
        // Takes the heading at once, within the limit, so no old angle is left to ease from.
        TurnTo(Heading);
    }

    private void TurnTo(float degrees) => m_Degrees = Maths.Clamp(degrees, -m_MaxCameraAngle, m_MaxCameraAngle);
}
