/*
 * Picks a direction or a target by casting a sphere, then hands the shot to the cannon. A tapped
 * point is cast from the camera, a shot straight on from the cannon. Where the tap finds no
 * target, the shot goes unguided through ShootStraight, which m_ShootOnlyWhenTargeting can forbid.
 */
namespace Zimbler.Player;

// The ways to shoot that aim by a cast: at a tapped point, or straight on.
public sealed partial class ShootingSystem
{
    [Authored] private float m_EnemyTapRadius = 0.3f;
    [Authored] private float m_DistanceIntoScreenFromTapPoint = 100f;

    /// <summary>
    /// Flattened, so the tilt of the camera does not send shots up or down.
    /// </summary>
    private static Vector3 ViewAhead => MainCamera.Instance.Transform.Forward.WithY(0f).Normalised();

    public void ShootTowardsScreenPoint(Vector2 point)
    {
        Ray ray = CameraController.Instance.MainCamera.ScreenPointToRay(point);
        bool met = Physics.SphereCast(ray.Origin, m_EnemyTapRadius, ray.Direction, float.PositiveInfinity, HeroLayers.Aimed, out CastHit hit);
        if (met && hit.Collider.GetComponent<LockOnHandler>() is { } tapped)
        {
            m_Targeter.LockOnToTargets = true;
            foreach (LockOnTargeter.LockOn lockOn in m_Targeter.Targets)
            {
                OnHitTarget(tapped.Target, ShootAt(lockOn));
            }
        }
        else
        {
            // A tap that meets nothing aims at a point 100 units along the ray by default. The
            // direction is then taken from the cannon, as the ray starts elsewhere.
            Vector3 aim = met ? hit.Point : ray.Origin + ray.Direction * m_DistanceIntoScreenFromTapPoint;
            ShootStraight((aim - m_Cannon.Transform.Position).Normalised());
        }
    }

    public void ShootForwards()
    {
        if (m_ShootType == eShootType.StraightLine)
        {
            ShootStraight(ViewAhead);
        }
        else if (Physics.SphereCast(m_Cannon.Transform.Position, m_Cannon.LockOnRadius, ViewAhead, m_Cannon.LockOnDistance, HeroLayers.Aimed, out CastHit hit)
            && hit.Collider.GetComponent<LockOnHandler>() is { Target: { } target }
            && m_Targeter.GetLockOn(target, AccuracyDelay, 1) is { } lockOn)
        {
            // The borrowed lock only supplies the tier: 1 on an enemy, 3 with an active
            // TargetDrone, 0 on anything else. No callback refers to it, so it goes back at once.
            m_Cannon.Shoot(target, null, lockOn.Tier, ignoreCoolDown: false);
            m_Targeter.ReturnLockOn(lockOn);
            m_Targeter.ClearLockOns();
        }
    }

    private void ShootStraight(Vector3 direction)
    {
        if (!m_ShootOnlyWhenTargeting)
        {
            m_Cannon.Shoot(direction, null, OwnRange, ignoreCoolDown: false);
        }
    }
}
