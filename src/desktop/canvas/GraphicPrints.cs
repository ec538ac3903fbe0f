namespace Desktop;

/// <summary>
/// Keeps what graphics look like. Without a graphics card, shaping them anew for each picture takes many times as long as copying them,
/// also where they move, turn or swell.
/// </summary>
internal sealed class GraphicPrints(SceneDrawer scene, CanvasDrawer canvases) : IDisposable
{
    /// <summary>What changes more often than that is not worth a print.</summary>
    private const int FramesBeforePrint = 3;

    private const int FramesKept = 60;

    // All at once would hold up the frame in which a screen opens.
    private const int MostInFrame = 2;
    private const float MostPixelsInFrame = 300_000f;

    // One for each shader of the sprites. The driver finishes a shader when it first prints with it, which takes longer than a frame.
    private static readonly SpriteLayer[] s_Kinds =
    [
        new() { Radius = 2f },
        new() { Shape = SpriteShape.Ellipse, Size = new Vector2(8f, 4f) },
        new() { Shape = SpriteShape.Line, Points = [Vector2.Zero, Vector2.One], Radius = 1f },
        new(),
    ];

    private readonly Dictionary<Graphic, GraphicPrint> m_Prints = new(256, ReferenceEqualityComparer.Instance);
    private readonly List<(GraphicPrint Print, float Pixels)> m_Wanted = new(256);
    private readonly RenderTexture m_Rehearsal = new() { Name = "Rehearsal", Width = 8, Height = 8 };
    private int m_Rehearsed;
    private int m_Frame;

    /// <summary>Copies a graphic, or answers that it has to be drawn itself.</summary>
    public bool Draw(Graphic graphic, Rect area, Colour colour, in Matrix3x2 toPixels)
    {
        if (!m_Prints.TryGetValue(graphic, out GraphicPrint? print))
        {
            m_Prints[graphic] = print = new GraphicPrint(graphic);
        }

        print.Follow(GraphicLook.Of(graphic, area, colour), toPixels, colour.A, m_Frame);
        bool still = m_Frame - print.PoseSince >= FramesBeforePrint, fits = print.Fits(still), exact = fits && print.FitsExactly;
        if (m_Frame - print.LookSince >= FramesBeforePrint && (!fits || (still && !exact)) && print.ScaleFor(still) > 0f)
        {
            Vector2 size = print.Reach.Size;
            m_Wanted.Add((print, size.X * size.Y));
        }

        if (fits)
        {
            Copy(print, exact, graphic is Label ? Colour.White : colour);
        }

        return fits;
    }

    /// <summary>Makes some of the prints that were missed, the largest first, and gives back those that are out of use.</summary>
    public void EndFrame()
    {
        m_Wanted.Sort(static (a, b) => b.Pixels.CompareTo(a.Pixels));
        float pixels = 0f;
        for (int i = 0; i < Math.Min(m_Wanted.Count, MostInFrame) && pixels < MostPixelsInFrame; i++)
        {
            pixels += m_Wanted[i].Pixels;
            Make(m_Wanted[i].Print);
        }

        m_Wanted.Clear();
        m_Frame++;
        if (m_Prints.Count > 0 && m_Rehearsed < s_Kinds.Length)
        {
            Rehearse(s_Kinds[m_Rehearsed++]);
        }

        foreach (var (graphic, print) in m_Prints)
        {
            if (m_Frame - print.LastSeen > FramesKept)
            {
                m_Prints.Remove(graphic);
                scene.Release(print.Picture);
            }
        }
    }

    public void Dispose()
    {
        foreach (GraphicPrint print in m_Prints.Values)
        {
            scene.Release(print.Picture);
        }

        m_Prints.Clear();
        m_Rehearsed = 0;
    }

    /// <summary>While the first loading screen shows.</summary>
    private void Rehearse(SpriteLayer kind)
    {
        scene.BeginPrint(m_Rehearsal);
        canvases.Sprites.Draw(new Sprite { Layers = [kind] }, new Rect(0f, 0f, 8f, 8f), Colour.White, Matrix3x2.Identity);
        scene.EndPrint();
    }

    private void Make(GraphicPrint print)
    {
        Matrix3x2 toPicture = print.Keep(still: m_Frame - print.PoseSince >= FramesBeforePrint);
        scene.BeginPrint(print.Picture);
        canvases.Paint(print.Graphic, print.Look.Area, print.Look.Ink.WithAlpha(print.Alpha), toPicture);
        scene.EndPrint();
    }

    private void Copy(GraphicPrint print, bool exact, Colour tint)
    {
        Texture2D picture = scene.OnCard(print.Picture);
        bool sharp = exact && print.IsFullSize;
        if (print.IsSharp != sharp)
        {
            // The driver copies whole pixels much faster than what lies between them.
            Raylib.SetTextureFilter(picture, sharp ? TextureFilter.Point : TextureFilter.Bilinear);
            print.IsSharp = sharp;
        }

        var light = new Colour(tint.R * print.Fade, tint.G * print.Fade, tint.B * print.Fade, print.Fade);
        Raylib.EndShaderMode();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        Quads.Begin(picture.Id);
        Quads.Add(new Rect(0f, 0f, picture.Width, picture.Height), new Rect(0f, 0f, 1f, 1f), print.ToPixels(exact), light, light);

        // The next copies may join this one.
        Rlgl.End();
    }
}
