namespace Zimbler.Economy;

/// <summary>A reward that goes to one outfit. It is worth winning until that outfit has reached its top level.</summary>
public abstract class OutfitRewardItem : RewardItem
{
    /// <summary>Null, with an error, when there is no such outfit.</summary>
    public CharacterManager.CharacterData? CharacterData
    {
        get
        {
            CharacterManager.CharacterData? outfit = CharacterManager.Instance != null ? Find(CharacterManager.Instance) : null;
            if (outfit == null)
            {
                Logger.Error($"[{GetType().Name}] {NotFoundMessage}");
            }

            return outfit;
        }
    }

    public override string ItemScreenName => CharacterData?.DisplayName ?? "";

    public override bool BeenPurchased => CharacterData is { ReachedMaxLevel: true };

    protected virtual string NotFoundMessage => "Unable to get current character data.";

    public sealed override void GiveReward(StoreItem item)
    {
        if (CharacterData is { } outfit)
        {
            GiveTo(outfit);
        }
    }

    protected abstract CharacterManager.CharacterData? Find(CharacterManager outfits);

    protected abstract void GiveTo(CharacterManager.CharacterData outfit);
}
