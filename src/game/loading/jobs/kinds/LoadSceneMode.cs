namespace Zimbler.Loading;

/// <summary>What becomes of the scenes that are loaded when another comes.</summary>
public enum LoadSceneMode
{
    /// <summary>They are unloaded once the new one is there. Persistent objects stay.</summary>
    Single,

    Additive,
}
