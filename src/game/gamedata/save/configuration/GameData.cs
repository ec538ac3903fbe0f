namespace Zimbler.Data;

/// <summary>The backend's property set "GameConfiguration". Here and in its parts, the field names are the JSON keys.</summary>
[Version(0, 0, 1)]
public sealed class GameData
{
    public ModelSpeedData? SpeedData;
    public ModelLifesData? LifesData;
}
