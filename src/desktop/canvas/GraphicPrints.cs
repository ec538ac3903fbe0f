namespace Desktop;

/// <summary>
/// Keeps what graphics look like. Without a graphics card, shaping them anew for each picture takes many times as long as copying them,
/// also where they move, turn or swell.
/// </summary>
internal sealed class GraphicPrints(SceneDrawer scene, CanvasDrawer canvases) : IDisposable
{
    /// <summary>What changes more often than that is not worth a print.</summary>
    private const int FramesBeforePrint = 3;

    private const int FramesKept = 20;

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
    private readonly List<PrintSheet> m_Sheets = [];
    private int m_Rehearsed;
    private int m_Frame;

    /// <summary>How many textures the prints take.</summary>
    public int Sheets => m_Sheets.Count;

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

        // The first picture of all is waited for.
        if (m_Frame++ > 0 && m_Prints.Count > 0 && m_Rehearsed < s_Kinds.Length)
        {
            Rehearse(s_Kinds[m_Rehearsed++]);
        }

        foreach (var (graphic, print) in m_Prints)
        {
            if (m_Frame - print.LastSeen > FramesKept)
            {
                m_Prints.Remove(graphic);
                print.Place?.Free();
            }
        }

        for (int i = m_Sheets.Count - 1; i >= 0; i--)
        {
            if (m_Sheets[i].IsEmpty)
            {
                Rlgl.UnloadTexture(m_Sheets[i].Texture);
                m_Sheets.RemoveAt(i);
            }
        }
    }

    /// <summary>On a sheet with enough room, or else on a new one.</summary>
    public PrintSheet.Place FindPlace((int Width, int Height) print)
    {
        foreach (PrintSheet sheet in m_Sheets)
        {
            if (sheet.Take(print) is { } place)
            {
                return place;
            }
        }

        var added = new PrintSheet(print);
        added.Texture = Gl.LoadTextureLikeWindow(added.Size.Width, added.Size.Height);
        m_Sheets.Add(added);
        return added.Take(print)!.Value;
    }

    public void Dispose()
    {
        m_Sheets.ForEach(sheet => Rlgl.UnloadTexture(sheet.Texture));
        m_Sheets.Clear();
        m_Prints.Clear();
        m_Rehearsed = 0;
    }

    /// <summary>While the first loading screen shows.</summary>
    private void Rehearse(SpriteLayer kind)
    {
        PrintSheet.Place place = FindPlace((8, 8));
        scene.BeginPrint(place);
        canvases.Sprites.Draw(new Sprite { Layers = [kind] }, new Rect(0f, 0f, 8f, 8f), Colour.White, Matrix3x2.Identity);
        scene.EndPrint(place);
        place.Free();
    }

    private void Make(GraphicPrint print)
    {
        Matrix3x2 toPicture = print.Keep(still: m_Frame - print.PoseSince >= FramesBeforePrint, this);
        PrintSheet.Place place = print.Place!.Value;
        scene.BeginPrint(place);
        canvases.Paint(print.Graphic, print.Look.Area, print.Look.Ink.WithAlpha(print.Alpha), toPicture);
        scene.EndPrint(place);
    }

    private void Copy(GraphicPrint print, bool exact, Colour tint)
    {
        PrintSheet.Place place = print.Place!.Value;
        PrintSheet sheet = place.Sheet;
        var picture = new Texture2D { Id = sheet.Texture, Width = sheet.Size.Width, Height = sheet.Size.Height, Mipmaps = 1 };
        bool sharp = exact && print.IsFullSize;
        if (sheet.IsSharp != sharp)
        {
            // The driver copies whole pixels much faster than what lies between them.
            Rlgl.DrawRenderBatchActive();
            Raylib.SetTextureFilter(picture, sharp ? TextureFilter.Point : TextureFilter.Bilinear);
            sheet.IsSharp = sharp;
        }

        var light = new Colour(tint.R * print.Fade, tint.G * print.Fade, tint.B * print.Fade, print.Fade);
        Raylib.EndShaderMode();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        Quads.Begin(picture.Id);
        Rect pixels = place.Pixels;
        var whole = new Vector2(picture.Width, picture.Height);
        Quads.Add(new Rect(0f, 0f, pixels.Width, pixels.Height), Rect.FromMinMax(pixels.Min / whole, pixels.Max / whole), print.ToPixels(exact), light, light);

        // The next copies may join this one.
        Rlgl.End();
    }
}
