/*
 * Aims a bone at the hero each late frame, starting from the local rotation it had on creation and
 * cutting the turn down to lAngleLimit.
 */
namespace Zimbler.Player;

/// <summary>Turns to the hero, within a cone about its rest pose.</summary>
public sealed class BoneLookAtPlayer : HeroWatcher
{
    public float lAngleLimit = 30f;

    private Quaternion m_InitialRotation;

    protected override void OnCreate() => m_InitialRotation = Transform.LocalRotation;

    protected override void Watch(PlayerController hero)
    {
        // Starting from rest keeps earlier turns from adding up, and makes Transform.Up below the
        // resting one.
        Transform.LocalRotation = m_InitialRotation;
        Transform.LookAt(hero.CurrentPlayerPosition, Transform.Up);
        float angle = Rotations.Angle(m_InitialRotation, Transform.LocalRotation);
        if (angle > lAngleLimit)
        {
            // Goes only part of the way: at 60 degrees with a limit of 30, the share is 0.5.
            Transform.LocalRotation = Rotations.SlerpUnclamped(m_InitialRotation, Transform.LocalRotation, lAngleLimit / angle);
        }
    }
}
