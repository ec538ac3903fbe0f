namespace Engine;

/// <summary>One gradient of a <see cref="Texture"/> and the pattern that it follows.</summary>
public sealed class TextureLayer
{
    public TexturePattern Pattern;
    public Gradient Gradient = new();

    /// <summary>Radial: the middle and the two radii, as parts of the texture's size.</summary>
    public Vector2 Centre = new(0.5f);
    public Vector2 Radius = new(0.5f);

    /// <summary>Radial: the number of tips or lobes, and how far the outline is drawn in between them (0..1).</summary>
    public int Points;
    public float Pinch = 0.5f;

    /// <summary>Billows: large heaps along one side, and how many ever finer sets of heaps lie on them.</summary>
    public int Cells = 4;
    public int Octaves = 3;

    public Colour ColourAt(Vector2 point) => Gradient.Evaluate(Pattern switch
    {
        TexturePattern.Horizontal => point.X,
        TexturePattern.Vertical => point.Y,
        TexturePattern.Radial => Outwards((point - Centre) / Radius),
        _ => Billows(point),
    });

    private float Outwards(Vector2 offset)
    {
        if (Points == 0)
        {
            return offset.Length();
        }

        float between = MathF.Abs(MathF.Sin(MathF.Atan2(offset.X, offset.Y) * Points / 2));
        return offset.Length() * (1 + between * Pinch / (1 - Pinch));
    }

    private float Billows(Vector2 point)
    {
        float sum = 0, total = 0, weight = 1;
        for (int octave = 0, cells = Cells; octave < Octaves; octave++, cells = cells * 2 + 1, weight *= 0.42f)
        {
            sum += weight * Heap(point * cells, cells);
            total += weight;
        }

        return sum / total;
    }

    /// <summary>The height of the nearest dome, with one dome scattered into each cell of a grid that wraps around.</summary>
    private static float Heap(Vector2 point, int cells)
    {
        float nearest = 1;
        for (int i = 0; i < 9; i++)
        {
            int x = (int)point.X + i % 3 - 1, y = (int)point.Y + i / 3 - 1;
            var dice = new Scatter((x + cells) % cells + (y + cells) % cells * cells + cells * 7919);
            nearest = MathF.Min(nearest, Vector2.DistanceSquared(point, new Vector2(x + dice.Next(), y + dice.Next())));
        }

        return 1 - nearest;
    }
}
