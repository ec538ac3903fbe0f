namespace Zimbler.Player;

/// <summary>The ways in which a run can go wrong. A theme gives each its own effect.</summary>
public enum ePlayerDeaths
{
    Liquid,
    Generic,
    Explode,
    Eaten,
    Lava,
    Fall,
    Abduct,
    Laser,
}
