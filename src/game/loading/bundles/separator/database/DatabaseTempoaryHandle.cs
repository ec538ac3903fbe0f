namespace Zimbler.Loading;

/// <summary>Lets a scene hold a separator's database while someone works on it.</summary>
public sealed class DatabaseTempoaryHandle : Component
{
    public AssetSeparatorDatabase? Database;
}
