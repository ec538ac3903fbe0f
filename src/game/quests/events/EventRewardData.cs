namespace Zimbler.Quests;

/// <summary>One prize tier of an event.</summary>
public sealed class EventRewardData
{
    [GteInt(1)] private int m_PointsNeeded;
    [Validate] private StoreTemplateField? m_PrizeTemplate;
    [NotNull(Elements = true), MinSize(1), Validate] private StoreItemIDField[]? m_Reward;

    /// <summary>For who has no more use for a reward, such as an outfit at its top level.</summary>
    [Validate] private StoreItemIDField? m_Alternative;

    /// <summary>Counted from the end of the tier before.</summary>
    public int PointsNeeded => m_PointsNeeded;

    public SceneObject? PrizeTemplate => UpgradeRewardItem(0) is { } first && first == m_Alternative?.StoreItem ? first.Get2DTemplate : m_PrizeTemplate?.Template;

    public int TotalRewards => m_Reward?.Length ?? 0;

    public IEnumerable<StoreItem?> Items => (m_Reward ?? []).Select(ItemOf);

    public StoreItem? UpgradeRewardItem(int index)
    {
        if (index < 0 || index >= TotalRewards)
        {
            Logger.Info($"Index {index} is out of range of rewards array.");
            return null;
        }
        return ItemOf(m_Reward![index]);
    }

    // The data is also checked without a game, and then nobody has anything.
    private StoreItem? ItemOf(StoreItemIDField? reward) =>
        m_Alternative?.StoreItem is { } alternative && CharacterManager.Instance != null && reward?.StoreItem is { NonConsumablePurchased: true }
            ? alternative
            : reward?.StoreItem;
}
