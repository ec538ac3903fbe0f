namespace Zimbler.Loading;

/// <summary>A theme's decorations.</summary>
public sealed class DecorationAsset : ObjectsAsset<DecorationDetails>;
