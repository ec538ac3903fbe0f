namespace Zimbler.Data;

/// <summary>A reference to a quest.</summary>
[JsonVersion("QuestIDField.v1")]
public sealed class QuestIDField(string? guid) : GuidField(guid)
{
    public QuestIDField()
        : this(null)
    {
    }

    public QuestID? QuestID => QuestIDTable.QuestID(Guid);

    protected override bool Exists => QuestIDTable.Exists(Guid);

    protected override string TableName => "Quest ID table";
}
