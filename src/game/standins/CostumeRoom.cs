namespace Zimbler.Hub;

/// <summary>Stands in for the room with the plinth: the wardrobe is left at once.</summary>
public sealed class CostumeRoom : Component
{
    public void SetCostumeTier(OutfitRarityData.eCostumeRarity rarity)
    {
    }

    public void DeactivateRoom(Action? callback) => callback?.Invoke();
}
