namespace Zimbler.StandIns;

/// <summary>The decorations that a row can be filled with. It has no entries yet.</summary>
public sealed class AutoDecorationPalette : Asset;
