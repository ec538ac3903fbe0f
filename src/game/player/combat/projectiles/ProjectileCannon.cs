/*
 * Fires shots taken from the child pools, from a point just ahead of the cannon and with the
 * hero's current velocity. OnCreate fills two lists that run in step, pools and muzzle effects,
 * and m_ProjectileType indexes both, so it must run before anything reads the selected kind. All
 * kinds share one clock, m_LastTime, which CheckCoolDown both tests and restarts.
 */
namespace Zimbler.Player;

/// <summary>Fires the hero's shots from the pools below it, of which one is selected.</summary>
public sealed class ProjectileCannon : Component
{
    private readonly List<ProjectilePool> m_Pools = [];

    /// <summary>One for each pool, played again at each shot.</summary>
    private readonly List<ParticleSystem?> m_MuzzleEffects = [];

    [Authored] private LockOnTargeter m_LockOnTargeter = null!;
    [Authored] private Transform? m_MuzzleRoot;
    [Authored] private int m_ProjectileType;

    private PlayerController m_Player = null!;
    private float m_LastTime;

    public string CurrentProjectileName => Selected.ProjectileName;

    public float CoolDown => Selected.CoolDown;

    public float LockOnRadius => Selected.LockOnRadius;

    public float LockOnDistance => Selected.LockOnDistance;

    public int MaxLockOns => Selected.MaxLockOns;

    public int ActiveBullets => Selected.ActiveObjectCount;

    private ProjectilePool Selected => m_Pools[m_ProjectileType];

    private Vector3 FiringPosition => Transform.Position + Vector3.UnitZ;

    /// <summary>A name that no pool has changes nothing.</summary>
    public void SetProjectile(string name)
    {
        if (IndexOf(name) is var index and >= 0)
        {
            SetProjectile(index);
        }
    }

    public void SetProjectile(int index)
    {
        // Out-of-range indexes are pulled in: with three pools, 7 selects 2 and -1 selects 0. The
        // targeter is updated afterwards because MaxLockOns reads the new selection.
        m_ProjectileType = Maths.Clamp(index, 0, m_Pools.Count - 1);
        m_LockOnTargeter.MaxLockOns = MaxLockOns;
    }

    /// <summary>
    /// The shot has left its pool once this returns, so the caller must hand it on to Shoot, which
    /// fires it or puts it back.
    /// </summary>
    public ProjectileBase? GetProjectile(string name) => IndexOf(name) is var index and >= 0 ? m_Pools[index].Pop() : null;

    public void ClearAll() => m_Pools.ForEach(static pool => pool.Clear());

    /// <summary>Whether the cannon has cooled down; if so, it starts to cool anew.</summary>
    public bool CheckCoolDown()
    {
        // With a cool-down of 0.5 and a last shot at 10, a call at 10.4 is refused and leaves the
        // clock alone, while one at 10.5 passes and restarts it.
        bool cool = Time.Now - m_LastTime >= CoolDown;
        m_LastTime = cool ? Time.Now : m_LastTime;
        return cool;
    }

    public void Shoot(TargetHandler? target, ProjectileBase.OnHitDelegate? onHit, bool ignoreCoolDown) =>
        Shoot(target, onHit, Selected.HitDamage, ignoreCoolDown);

    public void Shoot(TargetHandler? target, ProjectileBase.OnHitDelegate? onHit, int damage, bool ignoreCoolDown)
    {
        // The order matters: a missing target must not use up the cool-down, and a shot that
        // ignores the cool-down does not restart it.
        if (target != null && (ignoreCoolDown || CheckCoolDown()))
        {
            Selected.Pop().FireTarget(FiringPosition, target, onHit, m_Player.CurrentVelocity, damage);
            Flash();
        }
    }

    /// <param name="maxDistance">Below 0: the projectile's own range.</param>
    /// <param name="projectile">One from <see cref="GetProjectile"/>, in place of the selected kind.</param>
    public void Shoot(Vector3 direction, ProjectileBase.OnHitDelegate? onHit, float maxDistance, bool ignoreCoolDown, ProjectileBase? projectile = null)
    {
        if (ignoreCoolDown || CheckCoolDown())
        {
            (projectile ?? Selected.Pop()).FireNormal(FiringPosition, direction, onHit, failShot: false, m_Player.CurrentVelocity, maxDistance);
            Flash();
        }
        else
        {
            // A refused shot that the caller had already taken out would otherwise stay out of its
            // pool.
            projectile?.ReturnToPool();
        }
    }

    public void FailShoot(Vector3 direction, ProjectileBase.OnHitDelegate? onHit, float maxDistance)
    {
        if (CheckCoolDown())
        {
            Selected.Pop().FireNormal(FiringPosition, direction, onHit, failShot: true, m_Player.CurrentVelocity, maxDistance);
            Flash();
        }
    }

    protected override void OnCreate()
    {
        m_Player = GetComponentInParent<PlayerController>()!;
        GetComponentsInChildren(m_Pools);
        foreach (ProjectilePool pool in m_Pools)
        {
            // A pool without an effect still adds a null, which keeps the indexes of both lists
            // equal.
            m_MuzzleEffects.Add(m_MuzzleRoot != null && pool.MuzzleEffect != null ? pool.MuzzleEffect.Copy(m_MuzzleRoot) : null);
        }
    }

    protected override void OnStart() =>
        m_Player.CharacterActionCallback += action => m_LastTime = action == PlayerController.eAction.StartLevel ? 0f : m_LastTime;

    private int IndexOf(string name) => m_Pools.FindIndex(pool => pool.ProjectileName == name);

    private void Flash() => m_MuzzleEffects[m_ProjectileType]?.Play();
}
