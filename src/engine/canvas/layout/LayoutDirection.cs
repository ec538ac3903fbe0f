namespace Engine;

/// <summary>The way in which a list runs. The number is the axis of a vector.</summary>
public enum LayoutDirection
{
    /// <summary>From left to right.</summary>
    Row,

    /// <summary>From top to bottom.</summary>
    Column,
}
