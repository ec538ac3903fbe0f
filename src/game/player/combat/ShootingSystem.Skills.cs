/*
 * Fires the two skill shots. Both drop the held locks first and put locking back to the auto
 * setting afterwards. The volley borrows a lock for each target and gives it back when that shot
 * ends, while the beam flies unguided and needs none.
 */
namespace Zimbler.Player;

// The volley of the Sonic Bugle and the beam of the Sun Blaster.
public sealed partial class ShootingSystem
{
    private static readonly Vector3 s_VolleyCentre = new(0f, 2f, 18f);
    private static readonly Vector3 s_VolleyHalfSize = new(50f, 10f, 10f);

    private readonly Collider[] m_VolleyPoints = new Collider[32];

    /// <summary>A ripe shot at every target about one row ahead, however far to the side.</summary>
    public void SonicBugleShoot()
    {
        m_Targeter.ClearLockOns();
        // Read before the loop sets another projectile, so that each ending shot can put this one
        // back.
        string weapon = m_Cannon.CurrentProjectileName;
        // Reaches from 8 to 28 units ahead in Z (18 ± 10) and 50 to either side.
        int found = Physics.OverlapBox(m_Cannon.Transform.Position + s_VolleyCentre, s_VolleyHalfSize, HeroLayers.LockOnPoints, m_VolleyPoints);
        Logger.Info($"<b>{found}</b>");
        foreach (Collider point in m_VolleyPoints.AsSpan(0, found))
        {
            if (point.GetComponent<LockOnHandler>() is { CanBeTargeted: true, Target: { } target }
                && m_Targeter.GetLockOn(target, AccuracyDelay, LockOnTargeter.LockOn.MaxAccuracy) is { } lockOn)
            {
                var shot = new Shot(lockOn);
                m_Cannon.SetProjectile(nameof(ProjectileSonicBugle));
                m_Cannon.Shoot(target, struck => OnBugleShotEnded(struck, shot, weapon), ignoreCoolDown: true);
                lockOn.OnShoot();
            }
        }

        m_Targeter.LockOnToTargets = m_AutoTargeting;
    }

    public void SunBlasterShoot()
    {
        m_Targeter.ClearLockOns();
        m_Cannon.Shoot(ViewAhead, null, OwnRange, ignoreCoolDown: false, m_Cannon.GetProjectile(nameof(ProjectileSunBlaster)));
        m_Targeter.LockOnToTargets = m_AutoTargeting;
        // CanShoot stays false until this is cleared.
        ChannelingSkill = false;
    }

    /// <summary>
    /// Runs for a miss too, with no target. These locks are not among the held ones, so
    /// ClearLockOns would not return them.
    /// </summary>
    private void OnBugleShotEnded(TargetHandler? struck, Shot shot, string weapon)
    {
        OnHitTarget(struck, shot);
        m_Targeter.ReturnLockOn(shot.LockOn);
        m_Cannon.SetProjectile(weapon);
    }
}
