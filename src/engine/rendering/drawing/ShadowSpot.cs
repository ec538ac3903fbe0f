namespace Engine;

/// <summary>A blob shadow as shaders read it: two vectors of four numbers.</summary>
public readonly record struct ShadowSpot(Vector3 Origin, float Radius, float Strength, float Reach, Vector2 Padding = default)
{
    /// <summary>The column of space in which it can darken something.</summary>
    public Bounds Column => new() { Centre = Origin - new Vector3(0, Reach / 2, 0), Extents = new Vector3(Radius, Reach / 2, Radius) };
}
