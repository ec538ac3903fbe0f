namespace Zimbler.StandIns;

/// <summary>Stands in for the boost that takes hits.</summary>
public sealed class Shield : BoostBase
{
    public int ShieldCount => 0;

    public float ImmunityTime => 0f;
}
