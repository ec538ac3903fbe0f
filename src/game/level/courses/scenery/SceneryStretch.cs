namespace Zimbler.Level;

/// <summary>A band from one row on. It lasts until the same word is used again.</summary>
internal sealed record SceneryStretch(Token Token, int FirstRow, SceneryBand Band);
