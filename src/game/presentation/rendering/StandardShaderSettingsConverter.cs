namespace Zimbler.Presentation;

/// <summary>Keeps a look out of JSON.</summary>
public sealed class StandardShaderSettingsConverter : BlankAssetConverter<StandardShaderSettings>;
