namespace Zimbler.Economy;

/// <summary>One thing that a store item gives.</summary>
public abstract class RewardItem : IValidatable
{
    private bool m_AllowAdDoubler;
    [Validate] private StoreTemplateField? m_2DSpriteTemplatePath;
    [Validate] private StoreTemplateField? m_3DMeshTemplatePath;

    public bool AllowAdDoubler => m_AllowAdDoubler;

    public StoreTemplateField? SpriteTemplatePath => m_2DSpriteTemplatePath;

    public StoreTemplateField? MeshTemplatePath => m_3DMeshTemplatePath;

    public virtual int GetRewardAmount => 0;

    public virtual string GetRewardAmountString => GetRewardAmount.ToString();

    /// <summary>Whether the player already has all that a one-time reward could give.</summary>
    public virtual bool BeenPurchased => false;

    /// <summary>What is wrong with the authored values; null when nothing is.</summary>
    protected virtual string? Problem => GetRewardAmount > 0 ? null : $"[{Tag}] Reward amount cannot be zero or less";

    protected virtual string Tag => GetType().Name;

    public void Validate(ValidationResultBuilder result)
    {
        if (result.Valid && Problem is { } problem)
        {
            result.LogError(problem);
        }
    }
}
