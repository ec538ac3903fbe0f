namespace Zimbler.Presentation;

/// <summary>Marks a panel that only lies over the game, which goes on below it and can still be paused.</summary>
public sealed class Overlay : Component;
