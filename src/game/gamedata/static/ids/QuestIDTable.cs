namespace Zimbler.Data;

/// <summary>The ID of every quest, by guid.</summary>
public sealed class QuestIDTable : IDTable<QuestIDTable, QuestID>
{
    protected override string Noun => "Quest ID";

    public static QuestID? QuestID(string? guid) => Find(guid)?.ID;

    public static bool QuestIDExists(string? guid) => Exists(guid);

    public static string? QuestIDPath(string? guid) => Find(guid)?.Path;
}
