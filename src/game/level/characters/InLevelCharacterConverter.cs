namespace Zimbler.Level;

/// <summary>Keeps a member of the crew out of JSON.</summary>
public sealed class InLevelCharacterConverter : BlankAssetConverter<InLevelCharacter>;
