namespace Zimbler.DevTools;

/// <summary>Switches all boosts on for the course that holds it, and pays for them.</summary>
public sealed class EveryBoost : Component
{
    protected override void OnCreate()
    {
        foreach (BoostBase boost in BoostManager.Instance.Boosts.Where(boost => !boost.BoostActive))
        {
            boost.IncreaseBoostQuantity(1);
            BoostManager.Instance.ActivateBoost(boost);
        }
    }
}
