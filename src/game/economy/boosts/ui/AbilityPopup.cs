namespace Zimbler.Economy;

/// <summary>Explains the boost that comes with an outfit.</summary>
public sealed class AbilityPopup : BoostPanel
{
    public void InitialSetup(BoostBase boost) => Describe(boost);
}
