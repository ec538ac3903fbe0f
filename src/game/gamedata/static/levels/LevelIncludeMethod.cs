namespace Zimbler.Data;

/// <summary>How a level's scene is shipped.</summary>
public enum LevelIncludeMethod
{
    /// <summary>Not at all: the level has its place in the galaxy but no scene yet.</summary>
    None,
    Build,
    AssetBundle,
}
