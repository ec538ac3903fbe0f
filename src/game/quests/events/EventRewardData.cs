namespace Zimbler.Quests;

/// <summary>One prize tier of an event.</summary>
public sealed class EventRewardData
{
    [GteInt(1)] private int m_PointsNeeded;
    [Validate] private StoreTemplateField? m_PrizeTemplate;
    [NotNull(Elements = true), MinSize(1), Validate] private StoreItemIDField[]? m_Reward;

    /// <summary>Counted from the end of the tier before.</summary>
    public int PointsNeeded => m_PointsNeeded;

    public SceneObject? PrizeTemplate => m_PrizeTemplate?.Template;

    public int TotalRewards => m_Reward?.Length ?? 0;

    public IEnumerable<StoreItem?> Items => (m_Reward ?? []).Select(reward => reward?.StoreItem);

    public StoreItem? UpgradeRewardItem(int index)
    {
        if (index < 0 || index >= TotalRewards)
        {
            Logger.Info($"Index {index} is out of range of rewards array.");
            return null;
        }
        return m_Reward![index]?.StoreItem;
    }
}
