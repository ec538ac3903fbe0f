using System.Text.Json;

namespace Zimbler.Data;

/// <summary>
/// A table of ID assets. A row is the guid alone, which is then the ID's name too, or <c>["guid", "Name"]</c> for
/// something that was renamed after players saved it.
/// </summary>
public abstract class IDTable<TTable, TID> : GuidTable<TTable, IDTable<TTable, TID>.Element>
    where TTable : IDTable<TTable, TID>, new()
    where TID : IDAsset, new()
{
    /// <summary>The ID that content names by its guid.</summary>
    public static TID Named(JsonElement guid, string noun) =>
        Exists(guid.GetString()) ? Find(guid.GetString())!.ID : throw new ContentException($"there is no {noun} \"{guid}\"");

    public override GraphSerializer CreateSerializer()
    {
        var serializer = new GraphSerializer();
        serializer.AddConverter(new RowConverter());
        return serializer;
    }

    public sealed class Element(string guid, string name) : GuidTableElement(guid, $"Resources/{ResourceName}/{name}")
    {
        public TID ID { get; } = new() { Name = name };
    }

    private sealed class RowConverter() : SecureConverter<Element>("a guid or [guid, name]", null!)
    {
        protected override object? Read(object json) => json switch
        {
            string guid => new Element(guid, guid),
            List<object?> and [string guid, string name] => new Element(guid, name),
            _ => null,
        };
    }
}
