namespace Zimbler.StandIns;

/// <summary>Stands in for the boost that pulls pickups from farther away at each landing.</summary>
public sealed class LandingMiniMagnet : BoostBase
{
    public float CoinMagnetRadius => 0f;

    public float CollectableMagnetRadius => 0f;
}
