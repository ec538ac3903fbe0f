namespace Zimbler.StandIns;

/// <summary>Stands in for the boost that pulls pickups all the time.</summary>
public sealed class ConstantMagnet : BoostBase
{
    public float CoinMagnetRadius => 0f;

    public float CollectableMagnetRadius => 0f;

    public float AttractionStrength => 0f;
}
