namespace Zimbler.Economy;

/// <summary>One thing that a store item gives.</summary>
public abstract class RewardItem : IValidatable, INamedInData
{
    private bool m_AllowAdDoubler;
    [Validate] private StoreTemplateField? m_2DSpriteTemplatePath;
    [Validate] private StoreTemplateField? m_3DMeshTemplatePath;

    public bool AllowAdDoubler => m_AllowAdDoubler;

    public StoreTemplateField? SpriteTemplatePath => m_2DSpriteTemplatePath;

    public StoreTemplateField? MeshTemplatePath => m_3DMeshTemplatePath;

    /// <summary>For logs; the player reads <see cref="ItemScreenName"/>.</summary>
    public abstract string? Name { get; }

    public abstract string ItemScreenName { get; }

    /// <summary>What it does. Empty for what needs no words.</summary>
    public virtual string Description => "";

    public string ItemScreenNameWithAmount => WithAmount(ItemScreenName);

    /// <summary>The name with a {0} where the amount goes, for a number that counts up.</summary>
    public string ItemScreenNameWithAmountFormatting =>
        GetRewardAmount <= 0 || ItemScreenName.Contains("{0}") ? ItemScreenName : ItemScreenName + " x {0}";

    public virtual int GetRewardAmount => 0;

    public virtual string GetRewardAmountString => GetRewardAmount.ToString();

    /// <summary>What stands beside its picture.</summary>
    public virtual string CountText => $"x{GetRewardAmount}";

    /// <summary>Whether the player already has all that a one-time reward could give.</summary>
    public virtual bool BeenPurchased => false;

    /// <summary>How grandly it is shown. Only outfits are more than common.</summary>
    public virtual OutfitRarityData.eCostumeRarity Rarity => OutfitRarityData.eCostumeRarity.Common;

    /// <summary>What is wrong with the authored values; null when nothing is.</summary>
    protected virtual string? Problem => GetRewardAmount > 0 ? null : $"[{Tag}] Reward amount cannot be zero or less";

    protected virtual string Tag => GetType().Name;

    /// <summary>Only lives can change their amount.</summary>
    public virtual void SetRewardAmount(int amount)
    {
    }

    /// <param name="item">The store item that has been paid for.</param>
    public abstract void GiveReward(StoreItem item);

    /// <summary>Whether the other gives the same thing, in whatever amount.</summary>
    public virtual bool IsSameItem(RewardItem? other) => other?.GetType() == GetType();

    public void Validate(ValidationResultBuilder result)
    {
        if (result.Valid && Problem is { } problem)
        {
            result.LogError(problem);
        }
    }

    public override string ToString() => Name ?? "(Missing Name)";

    internal virtual string WithAmount(string name) => GetRewardAmount <= 0 ? name
        : name.Contains("{0}") ? name.Replace("{0}", GetRewardAmountString) : $"{name} x{GetRewardAmountString}";
}
