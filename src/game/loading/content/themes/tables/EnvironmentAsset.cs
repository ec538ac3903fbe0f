namespace Zimbler.Loading;

/// <summary>A theme's pieces of landscape.</summary>
public sealed class EnvironmentAsset : ObjectsAsset<EnvironmentDetails>;
