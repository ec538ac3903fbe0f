namespace Engine;

/// <summary>A ring that lies flat around the origin.</summary>
public sealed class Torus : Turned
{
    public float Radius = 0.5f;

    /// <summary>The radius of the cord that the ring is bent from.</summary>
    public float Thickness = 0.1f;

    public int Steps = 6;

    private protected override List<Corner[]> MakeSurface() =>
        Revolve([.. Arc(new Vector2(Radius, 0f), Thickness, -180f, 180f, Math.Max(3, Steps))]);
}
