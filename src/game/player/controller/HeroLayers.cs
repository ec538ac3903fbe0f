/*
 * Numbers the collision layers and combines them into one mask for each kind of physics query, so
 * that a cast or overlap reports just the layers its caller can deal with.
 */
namespace Zimbler.Player;

/// <summary>The collision layers that the hero cares about, and what each of his probes can meet.</summary>
public static class HeroLayers
{
    public const int LockOn = 8;
    public const int Projectile = 9;
    public const int Track = 10;
    public const int Enemy = 11;
    public const int Triggers = 14;
    public const int Platforms = 15;
    public const int EnemyProjectile = 17;
    public const int Player = 20;
    public const int PlayerCollect = 21;

    public static readonly LayerMask Floors = LayerMask.Of(Enemy, Platforms);
    public static readonly LayerMask Walls = LayerMask.Of(Track, Platforms);
    /// <summary>
    /// Platforms is left out, unlike in Floors and Walls, so the cast from his chest never reports
    /// a platform as something he ran into.
    /// </summary>
    public static readonly LayerMask Ahead = LayerMask.Of(Track, Enemy, Triggers, EnemyProjectile);
    public static readonly LayerMask Ceilings = LayerMask.Of(Track);
    public static readonly LayerMask LockOnPoints = LayerMask.Of(LockOn);
    public static readonly LayerMask Aimed = LayerMask.Of(LockOn, Track, Platforms);
    public static readonly LayerMask Coins = LayerMask.Of(PlayerCollect);
}
