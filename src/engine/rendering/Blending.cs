namespace Engine;

/// <summary>How a material meets what is already drawn.</summary>
public enum Blending
{
    /// <summary>Hides what lies behind it.</summary>
    Opaque,

    /// <summary>Lets it shine through by its alpha.</summary>
    Alpha,

    /// <summary>Adds its light to it.</summary>
    Additive,
}
