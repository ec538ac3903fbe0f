namespace Engine;

/// <summary>A picture painted from layers of gradients, the first at the bottom.</summary>
[ContentFile(".texture")]
public class Texture : Asset
{
    public int Width = 64;
    public int Height = 64;

    /// <summary>Whether it tiles; otherwise its edges stretch outwards.</summary>
    public bool Repeat;

    /// <summary>Whether smaller copies are kept, against shimmer from afar. Sampling them costs more.</summary>
    public bool Mipmaps;

    /// <summary>Whether it is enlarged as sharp squares in place of smoothly.</summary>
    public bool PointFilter;
    public List<TextureLayer> Layers = [];

    private volatile Tuple<int, Colour32[]>? m_PaintedAhead;

    /// <summary>The pixels, row by row from the bottom.</summary>
    public virtual Colour32[] Paint()
    {
        var pixels = new Colour32[Width * Height];
        Parallel.For(0, pixels.Length, i =>
        {
            var point = new Vector2((i % Width + 0.5f) / Width, (i / Width + 0.5f) / Height);
            var colour = default(Colour);
            foreach (var layer in Layers)
            {
                colour = Over(layer.ColourAt(point), colour);
            }

            pixels[i] = colour;
        });

        return pixels;
    }

    /// <summary>What <see cref="Paint"/> answers, from the workshop if that has painted it already.</summary>
    public Colour32[] PaintOnce() => m_PaintedAhead is (int revision, { } pixels) && revision == Revision ? pixels : Paint();

    internal void PaintAhead() => m_PaintedAhead = new(Revision, Paint());

    internal void ForgetPainted() => m_PaintedAhead = null;

    protected override void OnLoaded()
    {
        if (Width is < 1 or > 4096 || Height is < 1 or > 4096)
        {
            throw new ContentException($"A texture has 1 to 4096 pixels a side, not {Width} x {Height}.");
        }
    }

    private static Colour Over(Colour top, Colour below)
    {
        float alpha = top.A + below.A * (1 - top.A);

        // Clear pixels keep the top colour, or filtering would draw dark seams around a shape.
        var mixed = alpha > 0 ? Colour.Lerp(below, top, top.A / alpha) : top;
        return new Colour(mixed.R, mixed.G, mixed.B, alpha);
    }
}
