namespace Zimbler.Hub;

/// <summary>Identifies one room of the ship.</summary>
public sealed class RoomID : IDAsset;
