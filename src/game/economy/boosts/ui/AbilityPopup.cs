namespace Zimbler.Economy;

/// <summary>Explains the boost that comes with an outfit. No road opens it.</summary>
public sealed class AbilityPopup : BoostPanel
{
    public void InitialSetup(BoostBase boost) => Describe(boost);
}
