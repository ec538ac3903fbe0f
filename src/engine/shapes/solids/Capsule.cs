namespace Engine;

/// <summary>An upright pill, centred on the origin.</summary>
public sealed class Capsule : Turned
{
    public float Radius = 0.5f;

    /// <summary>From tip to tip.</summary>
    public float Height = 2f;

    private protected override List<Corner[]> MakeSurface()
    {
        var centre = new Vector2(0f, MathF.Max(0f, Height / 2f - Radius));
        int steps = Math.Max(2, Drawn(Sides) / 4);
        return Revolve([.. Arc(-centre, Radius, -90f, 0f, steps), .. Arc(centre, Radius, 0f, 90f, steps)]);
    }
}
