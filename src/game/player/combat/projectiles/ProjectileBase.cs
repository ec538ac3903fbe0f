namespace Zimbler.Player;

/// <summary>A pooled shot. This object stays where it was fired; its <see cref="ProjectileMovingRoot"/> flies, straight or homing.</summary>
public abstract class ProjectileBase : Component, SceneObjectPool<ProjectileBase>.IPoolable
{
    /// <summary>How long a spent shot stays out, for its last effect and sound.</summary>
    private const float LingerSeconds = 1f;

    [Authored] private int m_HitDamage = 1;
    [Authored] private eProjectileAbility m_ProjectileAbility;

    /// <summary>On top of the hero's speed.</summary>
    [Authored] private float m_Velocity = 1f;
    [Authored] private float m_Distance = 20f;

    /// <summary>Whether it passes through solid things. Trigger colliders are struck all the same.</summary>
    [Authored] private bool m_NoCollision;
    [Authored] private float m_LockonDistance;
    [Authored] private float m_LockonRadius = 0.5f;
    [Authored] private float m_CoolDown = 0.5f;
    [Authored] private int m_MaxLockOns = 1;
    [Authored] private ParticleSystem? m_MuzzleEffect;
    [Authored] private ProjectileMovingRoot m_MovingRoot = null!;
    [Authored] private SceneObject? m_ShootEffect;
    [Authored] private SceneObject? m_HitEffect;
    [Authored] private SceneObject? m_DeathEffect;
    [Authored] private Trail? m_TrailEffect;
    [Authored] private AudioPoolClip m_AudioShoot = new();
    [Authored] private AudioPoolClip m_AudioHit = new();
    [Authored] private AudioPoolClip m_AudioFailShot = new();

    /// <summary>Left out: the shared sources, on which the hit does not cut off the shot.</summary>
    [Authored] private AudioSource? m_AudioSource;

    private SceneObjectPool<ProjectileBase> m_Pool = null!;
    private Body m_Rigidbody = null!;
    private OnHitDelegate? m_OnHitTarget;
    private TargetHandler? m_Enemy;
    private int? m_ShotDamage;
    private float m_DistanceMoved;
    private float m_AdditionSpeed;
    private float m_MaxDistance;
    private bool m_Hit;

    /// <summary>Called once for each shot, however it ends: with the target that it struck, or with nothing.</summary>
    public delegate void OnHitDelegate(TargetHandler? target);

    public Vector3 ProjectilePosition => m_MovingRoot.Transform.Position;

    public Quaternion ProjectileRotation => m_MovingRoot.Transform.Rotation;

    public eProjectileAbility ProjectileAbility => m_ProjectileAbility;

    public float CoolDown => m_CoolDown;

    public float LockOnRadius => m_LockonRadius;

    public float LockOnDistance => m_LockonDistance;

    public int MaxLockOns => m_MaxLockOns;

    public bool NoCollision => m_NoCollision;

    public ParticleSystem? MuzzleEffect => m_MuzzleEffect;

    public int HitDamage => m_ShotDamage ?? m_HitDamage;

    /// <summary>What it is homing on.</summary>
    public TargetHandler? Target => m_Enemy;

    protected bool HasStruck => m_Hit;

    private float Speed => m_Velocity + m_AdditionSpeed;

    public virtual void OnInstantiate(SceneObjectPool<ProjectileBase> pool) => (m_Pool, m_Rigidbody) = (pool, m_MovingRoot.GetComponent<Body>()!);

    /// <param name="maxDistance">Below 0: its own range.</param>
    public virtual void FireNormal(Vector3 position, Vector3 direction, OnHitDelegate? onHit, bool failShot, float inheritedSpeed, float maxDistance)
    {
        (m_Enemy, m_ShotDamage, m_MaxDistance) = (null, null, maxDistance < 0f ? m_Distance : maxDistance);
        Fire(position, direction, onHit, inheritedSpeed, failShot ? m_AudioFailShot : m_AudioShoot);
    }

    public virtual void FireTarget(Vector3 position, TargetHandler target, OnHitDelegate? onHit, float inheritedSpeed, int damage)
    {
        (m_Enemy, m_ShotDamage, m_MaxDistance) = (target, damage, m_Distance);
        Fire(position, target.TargetPosition - position, onHit, inheritedSpeed, m_AudioShoot);
    }

    public virtual void Hit(Contact? contact) => Stop(contact?.Other);

    public virtual void Hit(Collider? collider) => Stop(collider);

    [Callable]
    public void ReturnToPool() => m_Pool.ReturnToPool(this);

    /// <summary>What is spent takes no second shot, and nothing but a target keeps a homing shot from its own.</summary>
    internal bool Passes(Collider collider) => TargetHandler.Of(collider) is { } target ? !target.CanBeTargeted : m_Enemy != null;

    internal void OnReturned()
    {
        m_TrailEffect?.Clear();
        m_Enemy = null;
        CancelInvoke(nameof(ReturnToPool));
        Report(null);
    }

    protected virtual void OnFire()
    {
    }

    // In step with the body, so that a long frame cannot carry it past a moving target.
    protected override void OnFixedStep()
    {
        if (m_Hit)
        {
            return;
        }

        if (m_Enemy == null || !m_Enemy.CanBeTargeted)
        {
            m_Enemy = null;
            UpdateNormal();
            return;
        }

        Head(m_Enemy.TargetPosition - ProjectilePosition);
        m_DistanceMoved += Speed * Time.DeltaTime;
        if (m_DistanceMoved >= m_Distance)
        {
            Hit((Contact?)null);
        }
    }

    protected virtual void UpdateNormal()
    {
        if (Vector3.Distance(ProjectilePosition, Transform.Position) >= m_MaxDistance)
        {
            m_Hit = true;
            ShowHere(m_DeathEffect);
            End(linger: m_DeathEffect != null);
        }
    }

    /// <summary>Tells the target and the shooter, and is seen and heard. It does not stop the flight.</summary>
    protected void Strike(Collider? collider)
    {
        m_Hit = true;
        TargetHandler? target = collider != null ? TargetHandler.Of(collider) : null;
        if (target != null)
        {
            // The step that found the target has carried the shot past it.
            ShowAt(m_HitEffect, target.TargetPosition);
            target.OnHit(this);
        }
        else
        {
            ShowHere(m_HitEffect);
        }

        Report(target);
        m_AudioHit.PlayClip(m_AudioSource);
    }

    private static void ShowAt(SceneObject? effect, Vector3 position)
    {
        if (effect != null)
        {
            effect.SetActive(false);
            effect.Transform.Position = position;
            effect.SetActive(true);
        }
    }

    private void ShowHere(SceneObject? effect) => ShowAt(effect, ProjectilePosition);

    private void Fire(Vector3 position, Vector3 direction, OnHitDelegate? onHit, float inheritedSpeed, AudioPoolClip sound)
    {
        (m_OnHitTarget, m_AdditionSpeed) = (onHit, inheritedSpeed);
        (m_Hit, m_DistanceMoved) = (false, 0f);
        CancelInvoke(nameof(ReturnToPool));
        m_HitEffect?.SetActive(false);
        m_DeathEffect?.SetActive(false);
        Transform.Position = position;
        m_MovingRoot.Transform.LocalPosition = Vector3.Zero;
        m_MovingRoot.SceneObject.SetActive(true);
        m_Rigidbody.Frozen = false;
        Head(direction);
        ShowHere(m_ShootEffect);
        sound.PlayClip(m_AudioSource);
        OnFire();
    }

    private void Head(Vector3 direction)
    {
        m_MovingRoot.Transform.LookAlong(direction, Vector3.UnitY);
        m_Rigidbody.Velocity = m_MovingRoot.Transform.Forward * Speed;
    }

    private void Stop(Collider? collider)
    {
        if (!m_Hit)
        {
            Strike(collider);
            End(linger: m_HitEffect != null || m_AudioHit.m_Clip != null);
        }
    }

    private void End(bool linger)
    {
        (m_Rigidbody.Velocity, m_Rigidbody.Frozen) = (Vector3.Zero, true);
        m_MovingRoot.SceneObject.SetActive(false);
        if (linger)
        {
            Invoke(nameof(ReturnToPool), LingerSeconds);
        }
        else
        {
            ReturnToPool();
        }
    }

    private void Report(TargetHandler? target)
    {
        OnHitDelegate? callback = m_OnHitTarget;
        m_OnHitTarget = null;
        callback?.Invoke(target);
    }
}
