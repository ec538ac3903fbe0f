namespace Engine;

/// <summary>The way a gradient runs over a texture.</summary>
public enum TexturePattern
{
    /// <summary>From the left edge to the right.</summary>
    Horizontal,

    /// <summary>From the bottom edge to the top.</summary>
    Vertical,

    /// <summary>From a centre outwards.</summary>
    Radial,

    /// <summary>From the valleys to the tops of round heaps that tile.</summary>
    Billows,
}
