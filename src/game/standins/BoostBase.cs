namespace Zimbler.StandIns;

/// <summary>Stands in for a boost: it is never switched on.</summary>
public abstract class BoostBase
{
    public bool BoostActive => false;
}
