namespace Zimbler.Hub;

/// <summary>Each spit of the Chef refills the stand that has waited longest.</summary>
public sealed class ChefAnimationEvents : Component
{
    private readonly Queue<ShipConsumableActivator> m_Consumable = [];

    public int ConsumablesWaiting => m_Consumable.Count;

    public void SetConsumable(ShipConsumableActivator? stand)
    {
        if (stand != null)
        {
            m_Consumable.Enqueue(stand);
        }
    }

    [Callable]
    public void AnimationEvent_ShowConsumable()
    {
        if (m_Consumable.TryDequeue(out ShipConsumableActivator? stand))
        {
            stand.PlayEnterAnimation();
        }
    }
}
