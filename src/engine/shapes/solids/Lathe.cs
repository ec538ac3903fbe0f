namespace Engine;

/// <summary>Any profile turned about the y axis: bells, stems, hills.</summary>
public sealed class Lathe : Turned
{
    /// <summary>
    /// <c>[radius, height]</c> from the bottom round the outside to the top. A third number lets the point swing that far up and
    /// down on its way round, <see cref="Waves"/> times: a frill.
    /// </summary>
    public float[][] Profile = [];

    /// <summary>One for each point of the profile, blended in between.</summary>
    public Colour[] Colours = [];

    /// <summary>How far from each point of the profile its rounding begins; a large value makes one smooth curve.</summary>
    public float Bevel;

    public int Steps = 2;
    public int Waves;

    /// <summary>The share by which the radius swells with each wave, as on a pumpkin.</summary>
    public float Ribs;

    private protected override bool HasPattern => base.HasPattern || Waves > 0;

    private protected override List<Corner[]> MakeSurface()
    {
        Vector4[] points =
            [.. Profile.Select((p, i) => new Vector4(p.ElementAtOrDefault(0), p.ElementAtOrDefault(1), p.ElementAtOrDefault(2), i))];
        var profile = Outlines.Round(points, Bevel, Steps, closed: false);
        var colours = new Gradient(Colours.Select((colour, i) => ((float)i, colour)));
        return Revolve(
            profile.Count,
            (row, angle) => profile[row].AsVector2() + MathF.Cos(angle * Waves) * new Vector2(profile[row].X * Ribs, profile[row].Z),
            row => Colours.Length > 0 ? colours.Evaluate(profile[row].W) : null);
    }
}
