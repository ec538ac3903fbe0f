namespace Zimbler.Hub;

/// <summary>A room with no behaviour of its own.</summary>
public sealed class PlaceholderRoom : ShipRoomBase;
