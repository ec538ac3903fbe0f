namespace Zimbler.Data;

/// <summary>
/// A shipped table of things by guid, read on first use from the resource that is named like the class. A guid is any
/// text that never changes, because save files hold it; ours are readable.
/// </summary>
public abstract class GuidTable<TTable, TElement>
    where TTable : GuidTable<TTable, TElement>, new()
    where TElement : GuidTableElement
{
    private static TTable? s_Table;

    private readonly Dictionary<string, TElement> m_Elements = [];

    static GuidTable() => World.OnReset(() => s_Table = null);

    public static string ResourceName => typeof(TTable).Name;

    /// <summary>The table; null, with an error, when it cannot be read. The next access tries again.</summary>
    public static TTable? MetaTableAsset => s_Table ??= Load();

    public IReadOnlyDictionary<string, TElement> Elements => m_Elements;

    /// <summary>What the table's messages call its content.</summary>
    protected abstract string Noun { get; }

    protected virtual string NotFoundMessage => $"Could not find {Noun} table.";

    protected virtual string NoTableMessage => $"Cannot find {ResourceName} asset.";

    public TElement? this[string? guid]
    {
        get => guid == null ? null : m_Elements.GetValueOrDefault(guid);
        set
        {
            if (guid == null)
            {
                LogError($"Cannot store {Noun} for null guid.");
            }
            else if (value != null)
            {
                m_Elements[guid] = value;
            }
        }
    }

    public static bool Exists(string? guid) => Required()?[guid] != null;

    public void Clear() => m_Elements.Clear();

    /// <summary>The serialiser that reads the table's file, an array of elements.</summary>
    public virtual GraphSerializer CreateSerializer() => new();

    protected static TElement? Find(string? guid, bool nameGuid = false)
    {
        var table = Required();
        if (table != null && table[guid] == null)
        {
            LogError($"Cannot find {table.Noun} data for guid." + (nameGuid ? $" Guid = {guid}" : ""));
        }
        return table?[guid];
    }

    private static TTable? Required()
    {
        var table = MetaTableAsset;
        if (table == null)
        {
            LogError(new TTable().NoTableMessage);
        }
        return table;
    }

    private static TTable? Load()
    {
        var table = new TTable();
        var file = new ShippedFile(ResourceName);
        var result = file.TryRead(table.CreateSerializer(), out TElement?[]? elements);
        if (elements == null)
        {
            LogError(file.Exists ? result.Message : table.NotFoundMessage);
            return null;
        }
        foreach (var element in elements)
        {
            table[element?.Guid] = element;
        }
        return table;
    }

    private static void LogError(string message) => Logger.Error($"{ResourceName}: {message}");
}
