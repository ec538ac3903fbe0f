namespace Zimbler.Player;

/// <summary>
/// Base of all that the hero can shoot. It needs a trigger collider on layer Enemy, on its own object or on one with a
/// <see cref="CollisionTransfer"/>, and inside that a <see cref="LockOnHandler"/>.
/// </summary>
public class TargetHandler : Component
{
    /// <summary>Keeps it a target until the hero is this far past it.</summary>
    public int TargetPositionCorrection;

    [Authored] protected eProjectileAbility m_CanBeHitBy;

    /// <summary>Whether the parent object hears of hits too.</summary>
    [Authored] protected bool m_TriggerParent;
    [Authored] protected bool m_MultiHit;

    protected bool m_Hit;

    private Transform? m_LockOnTransform;

    public ScoreAwarder? ScoreAwarder { get; private set; }

    public eProjectileAbility CanBeHitBy => m_CanBeHitBy;

    public Transform TargetTransform => m_LockOnTransform != null ? m_LockOnTransform : Transform;

    public Vector3 TargetPosition => TargetTransform.Position;

    public virtual bool CanBeTargeted => !m_Hit && SceneObject.ActiveInHierarchy
        && Transform.Position.Z + TargetPositionCorrection > PlayerController.Instance.CurrentPlayerPosition.Z;

    /// <summary>The target that a collider stands for.</summary>
    public static TargetHandler? Of(Collider collider)
    {
        CollisionTransfer? relay = collider.GetComponent<CollisionTransfer>();
        SceneObject? struck = relay != null ? relay.Transfer : collider.SceneObject;
        return struck != null ? struck.GetComponent<TargetHandler>() : null;
    }

    public void LinkToLockOnHandler(LockOnHandler handler) => m_LockOnTransform = handler.Transform;

    public virtual void EnableTarget()
    {
    }

    public virtual void DisableTarget()
    {
    }

    public virtual void OnHit(ProjectileBase projectile)
    {
        if (projectile.SceneObject.Layer is not (HeroLayers.Projectile or HeroLayers.EnemyProjectile))
        {
            return;
        }

        if (m_CanBeHitBy == eProjectileAbility.All || m_CanBeHitBy == projectile.ProjectileAbility)
        {
            Hit(projectile.HitDamage);
        }
        else
        {
            HitNoDmg();
        }
    }

    [Callable]
    public virtual void DoTrigger(string name)
    {
    }

    public virtual void DoUpdate()
    {
    }

    public virtual void Hit(int damage) => Announce("Death");

    public virtual int GetCurrentLife() => 0;

    /// <summary>A shot of the wrong kind has struck.</summary>
    public virtual void HitNoDmg() => Announce("HitNoDmg");

    [Callable]
    public void ResetObject()
    {
        EnableTarget();
        m_Hit = false;
    }

    protected override void OnCreate() => ScoreAwarder = GetComponentInChildren<ScoreAwarder>();

    protected override void OnEnable() => ResetObject();

    protected override void OnDisable() => DisableTarget();

    protected override void OnFrame() => DoUpdate();

    private static void Tell(SceneObject hearer, string outcome)
    {
        hearer.SendMessage(nameof(DoTrigger), "");
        hearer.SendMessage(nameof(DoTrigger), outcome);
    }

    private void Announce(string outcome)
    {
        if (m_Hit)
        {
            return;
        }

        m_Hit = !m_MultiHit;
        Tell(SceneObject, outcome);
        if (m_TriggerParent && Transform.Parent != null)
        {
            Tell(Transform.Parent.SceneObject, outcome);
        }
    }
}
