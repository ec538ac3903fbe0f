/*
 * Pairs the costs and rewards of one purchasable with its name, id and template paths, and answers
 * read-only questions about them. Each field may be unset after the empty constructor, so the
 * accessors put in a fallback: "UNKNOWN" for the name, empty arrays for costs and rewards, null
 * for id and templates. The other constructor sets no id, so such an item is known by name alone.
 * Validate adds the checks that span several elements.
 */
namespace Zimbler.Economy;

/// <summary>Anything the game prices or hands out: some costs and some rewards. A gift is an item whose cost is free.</summary>
public partial class StoreItem : IValidatable
{
    [NotNull, StringMinLength(3)] private string? m_ItemName;
    private InspectorLocalisation m_LocalisationName;
    [NotNull, Validate] private StoreItemIDField? m_ID;
    [Validate] private StoreTemplateField? m_2DSpriteTemplatePath;
    [Validate] private StoreTemplateField? m_3DMeshTemplatePath;
    private bool m_IsConsumable;
    [NotNull(Elements = true), MinSize(1)] private CostItem[]? m_CostsArray;
    [NotNull(Elements = true), MinSize(1), Validate] private RewardItem[]? m_RewardsArray;

    public StoreItem()
    {
    }

    /// <summary>An item for one occasion, which no storefront holds.</summary>
    public StoreItem(
        string name, LocalisationEnum screenName, StoreTemplateField? picture, StoreTemplateField? model,
        bool consumable, CostItem[] costs, RewardItem[] rewards)
    {
        (m_ItemName, m_LocalisationName) = (name, new InspectorLocalisation(screenName));
        (m_2DSpriteTemplatePath, m_3DMeshTemplatePath) = (picture, model);
        (m_IsConsumable, m_CostsArray, m_RewardsArray) = (consumable, costs, rewards);
    }

    public string Name => m_ItemName ?? "UNKNOWN";

    public StoreItemID? GetID => m_ID?.StoreItemID;

    public StoreItemIDField? IDField => m_ID;

    public string ItemScreenName => m_LocalisationName.LocalisedText;

    /// <summary>The name with the amount in place of its {0} or after it, where there is just one amount to tell.</summary>
    public string ItemScreenNameWithAmount => Rewards is [{ } reward] ? reward.WithAmount(ItemScreenName) : ItemScreenName;

    public bool IsConsumable => m_IsConsumable;

    public CostItem[] Costs => m_CostsArray ?? [];

    public RewardItem[] Rewards => m_RewardsArray ?? [];

    /// <summary>
    /// One purchased reward is enough, the others need not be. A consumable, or an item without
    /// rewards, gives false.
    /// </summary>
    public bool NonConsumablePurchased => !m_IsConsumable && Rewards.Any(reward => reward is { BeenPurchased: true });

    public virtual string? Get2DTemplatePath => m_2DSpriteTemplatePath?.ResourcePath;

    public SceneObject? Get2DTemplate => m_2DSpriteTemplatePath?.Template;

    public string? Get3DTemplatePath() => m_3DMeshTemplatePath?.ResourcePath;

    /// <summary>
    /// A subclass of T matches too, and the first in authored order wins.
    /// </summary>
    public T? GetCostItem<T>()
        where T : CostItem => Costs.OfType<T>().FirstOrDefault();

    public void Validate(ValidationResultBuilder result)
    {
        // Runs only while no error has been logged: the keys below call GetType on each element,
        // which would throw on a null one.
        if (result.Valid)
        {
            result.CheckName(m_ItemName, "[StoreItem] Name");
            // One cost per exact class: two costs of the same class are an error, whatever their
            // amounts.
            result.LogDuplicates(Costs, cost => cost.GetType(), cost => $"[StoreItem] Found two CostItems of type {cost.GetType().Name}");
            result.LogDuplicates(
                Rewards, reward => reward.GetType(), reward => $"[StoreItem] Found two RewardItems of type {reward.GetType().Name}");
        }
    }

    public override string ToString() => GetID is { } id ? id.ID : m_ItemName ?? "(Missing Name)";
}
