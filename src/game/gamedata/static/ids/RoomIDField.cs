namespace Zimbler.Data;

/// <summary>A reference to a room of the ship.</summary>
[JsonVersion("RoomIDField.v1")]
public sealed class RoomIDField(string? guid) : GuidField(guid)
{
    public RoomIDField()
        : this(null)
    {
    }

    public RoomID? RoomID => RoomIDTable.RoomID(Guid);

    protected override bool Exists => RoomIDTable.Exists(Guid);

    protected override string TableName => "room ID table";
}
