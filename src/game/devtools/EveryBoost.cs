namespace Zimbler.DevTools;

/// <summary>Switches all boosts on for the course that holds it, and pays for them.</summary>
public sealed class EveryBoost : Component
{
    protected override void OnCreate()
    {
        foreach (BoostBase boost in BoostManager.Instance.Boosts)
        {
            // One use for this run, and one for a restart: that takes it before the course is there again.
            int uses = boost.BoostActive ? 1 : 2;
            boost.IncreaseBoostQuantity(Math.Max(0, uses - boost.BoostQuantity));
            BoostManager.Instance.ActivateBoost(boost);
        }
    }
}
