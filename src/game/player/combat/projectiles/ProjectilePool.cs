/*
 * Reads the figures of its kind from the template, so the cannon can ask for them without taking a
 * shot out, and tells each shot when it comes back.
 */
namespace Zimbler.Player;

/// <summary>The shots of one kind.</summary>
public sealed class ProjectilePool : SceneObjectPool<ProjectileBase>
{
    public string ProjectileName => Template.Name;

    public float CoolDown => Template.CoolDown;

    public float LockOnRadius => Template.LockOnRadius;

    public float LockOnDistance => Template.LockOnDistance;

    public int MaxLockOns => Template.MaxLockOns;

    public int HitDamage => Template.HitDamage;

    public ParticleSystem? MuzzleEffect => Template.MuzzleEffect;

    protected override void OnReturnToPool(ProjectileBase item) => item.OnReturned();
}
