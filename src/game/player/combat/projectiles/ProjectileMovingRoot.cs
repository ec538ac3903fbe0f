namespace Zimbler.Player;

/// <summary>The flying part of a shot, which carries its body and collider and reports what they meet.</summary>
public sealed class ProjectileMovingRoot : Component
{
    private ProjectileBase m_Projectile = null!;

    protected override void OnCreate() => m_Projectile = GetComponentInParent<ProjectileBase>()!;

    [Callable]
    private void OnContactBegun(Contact contact)
    {
        if (!m_Projectile.NoCollision && contact.Other.SceneObject.Layer != HeroLayers.Player)
        {
            m_Projectile.Hit(contact);
        }
    }

    [Callable]
    private void OnTriggerEntered(Collider other)
    {
        if (other.SceneObject.Layer != HeroLayers.Player && !m_Projectile.Passes(other))
        {
            m_Projectile.Hit(other);
        }
    }
}
