namespace Zimbler.Loading;

/// <summary>A theme's obstacles.</summary>
public sealed class ObstacleAsset : ObjectsAsset<ObstacleDetails>;
