using System.Text.Json;

namespace Zimbler.Quests;

/// <summary>Identifies one quest. Graphs write its guid.</summary>
public sealed class QuestID : IDAsset
{
    public static QuestID FromContent(JsonElement guid) => QuestIDTable.Named(guid, "quest");
}
