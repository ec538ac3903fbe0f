/*
 * Wraps a named array of store items and finds items in it by name, id or position. The lookups
 * log bad arguments and return null instead of throwing; a well-formed name or id that matches
 * nothing gives null without a log. FromContent builds one from JSON, and Validate rejects
 * duplicate names and ids, without which a lookup would return just the first match.
 */
using System.Text.Json;

namespace Zimbler.Economy;

/// <summary>A named list of store items.</summary>
public sealed class Storefront : IValidatable
{
    [NotNull, StringMinLength(3)] private string? m_StorefrontName;
    [NotNull(Elements = true), MinSize(1), Validate] private StoreItem[]? m_StoreItemArray;

    public string? GetName => m_StorefrontName;

    public int StoreItemArrayLength => m_StoreItemArray?.Length ?? 0;

    /// <summary>
    /// Skips null elements, so it can yield fewer items than StoreItemArrayLength.
    /// </summary>
    public IEnumerable<StoreItem> Items => (m_StoreItemArray ?? []).OfType<StoreItem>();

    /// <summary>A scene writes a storefront as the static data does.</summary>
    public static Storefront FromContent(JsonElement json)
    {
        JsonResult result = SerializerConstructor.GetSerializer().TryRead(json.GetRawText(), out Storefront? storefront);
        // Throws on JSON null as well as on a failed read, so a caller never gets null.
        return result.Succeeded && storefront != null ? storefront : throw new FormatException(result.ToString());
    }

    /// <summary>
    /// An empty name leaves the old one in place. The minimum length is not checked here.
    /// </summary>
    public void SetName(string? name)
    {
        if (string.IsNullOrEmpty(name))
        {
            Logger.Error("[Storefront] Input name string is null or empty");
            return;
        }

        m_StorefrontName = name;
    }

    /// <summary>Ignores case.</summary>
    public StoreItem? GetStoreItem(string? name)
    {
        if (m_StoreItemArray == null || string.IsNullOrEmpty(name))
        {
            Logger.Info("[Storefront] StoreItemArray or name argument invalid");
            return null;
        }
        return Items.FirstOrDefault(item => name.Equals(item.Name, StringComparison.OrdinalIgnoreCase));
    }

    public StoreItem? GetStoreItem(StoreItemID? id)
    {
        // A null id must stop here, or it could match an item that has no id itself.
        if (m_StoreItemArray == null || id == null)
        {
            Logger.Error("[Storefront] StoreItemArray or Store Item ID argument null");
            return null;
        }
        return Items.FirstOrDefault(item => item.GetID == id);
    }

    public StoreItem? GetStoreItem(int index)
    {
        if (index < 0 || index >= StoreItemArrayLength)
        {
            Logger.Error("[Storefront] StoreItemArray or index is invalid");
            return null;
        }
        // The array cannot be null here: an unset one has length 0, so the check above refuses
        // every index.
        return m_StoreItemArray![index];
    }

    public void Validate(ValidationResultBuilder result)
    {
        // Left out once an error is logged, so duplicates are reported only for otherwise valid
        // data.
        if (result.Valid)
        {
            result.CheckName(m_StorefrontName, "[Storefront] Name");
            result.LogDuplicates(Items, item => item.Name, item => $"[Storefront] Found two StoreItems with the same name: {item.Name}");
            result.LogDuplicates(Items, item => item.IDField?.Guid, item => $"[Storefront] Found two StoreItems with the same ID: {item}");
        }
    }

    public override string ToString() => m_StorefrontName ?? "(Missing Name)";
}
