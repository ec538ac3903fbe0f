namespace Engine;

/// <summary>A sphere; with a scale, an egg or a lentil.</summary>
public sealed class Ball : Turned
{
    public float Radius = 0.5f;

    /// <summary>Only the upper half, open below: for things that lie on a surface.</summary>
    public bool Dome;

    private protected override List<Corner[]> MakeSurface() =>
        Revolve([.. Arc(Vector2.Zero, Radius, Dome ? 0f : -90f, 90f, Math.Max(2, (Drawn(Sides) + 2) / (Dome ? 4 : 2)))]);
}
