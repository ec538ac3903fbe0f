namespace Zimbler.Player;

/// <summary>The kind of a shot. A target takes one kind, or all.</summary>
public enum eProjectileAbility
{
    All,
    Normal,
    Fire,
    BiclopseKill,
    SonicBugle,
    SunBlaster,
}
