namespace Zimbler.Player;

/// <summary>The beam that strikes every target in its way. Once it has struck, only clearing its pool ends it.</summary>
public sealed class ProjectileSunBlaster : ProjectileBase
{
    public override void Hit(Collider? collider) => Strike(collider);
}
