namespace Engine;

/// <summary>What share of each frame the main thread has for the <see cref="Workshop"/>.</summary>
public enum WorkshopPace
{
    /// <summary>A little, so that no frame grows long.</summary>
    Usual,

    /// <summary>None yet: a boot takes its own steps first, and as many as fit between two pictures of its loading screen.</summary>
    Waits,

    /// <summary>Most of it, while nothing but a loading screen shows.</summary>
    Hurries,
}
