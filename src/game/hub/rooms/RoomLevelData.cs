namespace Zimbler.Hub;

/// <summary>One upgrade of a room.</summary>
public sealed class RoomLevelData
{
    [NotNull] private ShipRoomCost m_UpgradeCost = new();
    [Validate] private StoreTemplateField? m_UpgradeIconTemplate;
    private InspectorLocalisation m_RoomUpgradeText;
    private InspectorLocalisation m_RoomUpgradeCompleteText;
    [PrizeBucket] private string? m_RandomRewardBucket;
    [NotNull(Field = false, Elements = true), MaxSize(3), Validate] private StoreItemIDField[]? m_Reward;

    public ShipRoomCost UpgradeCost => m_UpgradeCost ??= new();

    public SceneObject? UpgradeIconTemplate => m_UpgradeIconTemplate?.Template;

    public string UpgradeText => m_RoomUpgradeText.LocalisedText;

    /// <summary>Takes the room's name as {0} and its new level as {1}.</summary>
    public string UpgradeCompleteText => m_RoomUpgradeCompleteText.LocalisedText;

    public bool HasReward => RewardsLength > 0 || !string.IsNullOrEmpty(m_RandomRewardBucket);

    public int RewardsLength => m_Reward?.Length ?? 0;

    public StoreItem?[] RewardsList => Array.ConvertAll(m_Reward ?? [], reward => reward?.StoreItem);

    /// <summary>A prize from the bucket, drawn anew at every call, or else the fixed reward at that index.</summary>
    public StoreItem? UpgradeRewardItem(int index) =>
        ReplicatorItemsManager.DrawReward(m_RandomRewardBucket) ?? m_Reward?.ElementAtOrDefault(index)?.StoreItem;
}
