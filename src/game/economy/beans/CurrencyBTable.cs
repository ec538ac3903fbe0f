/*
 * Turns a bean's guid into its table element, and from there into the loaded asset or its path.
 * The lookups go through the inherited Find, and where that yields no element the answer is null.
 */
namespace Zimbler.Economy;

/// <summary>Every kind of bean, by guid.</summary>
public sealed class CurrencyBTable : GuidTable<CurrencyBTable, CurrencyBTable.Element>
{
    public static CurrencyBTable? TableAsset => MetaTableAsset;

    protected override string Noun => "Currency B Type";

    protected override string NotFoundMessage => "Could not find Currency B Table.";

    public static CurrencyBType? CurrencyBType(string? guid) => Find(guid)?.CurrencyBType;

    public static bool CurrencyBTypeExists(string? guid) => Exists(guid);

    public static string? CurrencyBTypePath(string? guid) => Find(guid)?.Path;

    public sealed class Element() : GuidTableElement(null, null)
    {
        public CurrencyBType? CurrencyBType => Content.Load<CurrencyBType>(Path);
    }
}
