namespace Zimbler.Economy;

/// <summary>Storefronts that belong to one scene. The game's own are those of <see cref="StoreDataManager"/>. Nothing in the game uses it.</summary>
public sealed class StoreManager : Component
{
    [Authored] private Storefront[]? m_StorefrontArray;

    public Storefront? GetStoreFront(int index)
    {
        Storefront? storefront = m_StorefrontArray?.ElementAtOrDefault(index);
        if (storefront == null)
        {
            Logger.Error("[StoreManager] StorefrontArray or index invalid");
        }

        return storefront;
    }

    public Storefront? GetStorefront(string? name)
    {
        if (m_StorefrontArray == null || string.IsNullOrEmpty(name))
        {
            Logger.Error("[StoreManager] StorefrontArray or name argument invalid");
            return null;
        }

        return Array.Find(m_StorefrontArray, storefront => storefront.GetName == name);
    }
}
