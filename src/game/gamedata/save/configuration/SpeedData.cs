namespace Zimbler.Data;

/// <summary>A speed table under the name that it has in the backend's configuration.</summary>
[Version(0, 0, 1)]
public sealed class SpeedData : ModelSpeedData;
