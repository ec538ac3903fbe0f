namespace Zimbler.Economy;

/// <summary>An item's rewards in rows of three.</summary>
public sealed class ShopBundleItemsGroup : Component
{
    private const int RewardsInARow = 3;

    [Authored] private ShopBundleReward m_RewardTemplate = null!;
    [Authored] private Transform[] m_RewardParents = [];

    public void Clear()
    {
        foreach (Transform row in m_RewardParents)
        {
            // They would count as children until the end of the frame.
            Generic.DestroyChildren(row);
            row.DetachChildren();
        }
    }

    public void AddRewards(StoreItem item)
    {
        foreach (RewardItem reward in item.Rewards)
        {
            ShopBundleReward icon = m_RewardTemplate.Copy(Transform);
            icon.Initialise(reward);
            AddToParent(icon);
        }
    }

    /// <summary>What no row has room for joins the first.</summary>
    public void AddToParent(ShopBundleReward icon)
    {
        Transform? row = Array.Find(m_RewardParents, row => row.ChildCount < RewardsInARow) ?? m_RewardParents.FirstOrDefault();
        if (row == null)
        {
            Logger.Error("No parents for rewards in shop bundle item group");
        }

        icon.Transform.SetParent(row ?? Transform, keepWorldPose: false);
        icon.Transform.LocalScale = Vector3.One;
    }
}
