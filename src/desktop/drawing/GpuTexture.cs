namespace Desktop;

/// <summary>A texture on the graphics card: painted from its layers, or a target for cameras.</summary>
internal sealed unsafe class GpuTexture(Texture texture) : IDisposable
{
    private Surface? m_Surface;
    private Surface? m_SmoothSurface;
    private Texture2D m_Pixels;
    private (int Revision, int Width, int Height, PixelFormat Format, bool PointFilter) m_MadeFor;

    public Texture2D Pixels => Current().m_Pixels;

    /// <summary>Of a render texture: where its pixels are drawn.</summary>
    public Surface Surface => Current().m_Surface!;

    /// <summary>Of a render texture: where it is drawn with smoothed edges, to be copied to <see cref="Surface"/>.</summary>
    public Surface SmoothSurface => Current().m_SmoothSurface ??= new Surface((RenderTexture)texture, smooth: true);

    public void Dispose()
    {
        if (m_Surface == null)
        {
            Raylib.UnloadTexture(m_Pixels);
        }

        m_Surface?.Dispose();
        m_SmoothSurface?.Dispose();
        (m_Surface, m_SmoothSurface, m_Pixels) = (null, null, default);
    }

    private GpuTexture Current()
    {
        var wanted = (texture.Revision, texture.Width, texture.Height, Surface.FormatOf(texture), texture.PointFilter);
        if (m_Pixels.Id == 0 || m_MadeFor != wanted)
        {
            // A shader may be the first to ask for a target, in the middle of another's picture.
            uint drawingInto = Rlgl.GetActiveFramebuffer();
            Dispose();
            m_MadeFor = wanted;
            Upload();
            Rlgl.EnableFramebuffer(drawingInto);
        }

        return this;
    }

    private void Upload()
    {
        if (texture is RenderTexture target)
        {
            m_Surface = new Surface(target, smooth: false);
            m_Pixels = new Texture2D { Id = m_Surface.Colour, Width = texture.Width, Height = texture.Height, Mipmaps = 1, Format = m_MadeFor.Format };
        }
        else
        {
            fixed (Colour32* pixels = texture.PaintOnce())
            {
                var image = new Image { Data = pixels, Width = texture.Width, Height = texture.Height, Mipmaps = 1, Format = m_MadeFor.Format };
                m_Pixels = texture.Mipmaps ? LoadWithMipmaps(image) : Raylib.LoadTextureFromImage(image);
            }
        }

        Raylib.SetTextureFilter(m_Pixels, texture.PointFilter ? TextureFilter.Point : TextureFilter.Bilinear);
        Raylib.SetTextureWrap(m_Pixels, texture.Repeat ? TextureWrap.Repeat : TextureWrap.Clamp);
    }

    /// <summary>The smaller copies are not left to the driver: the software one draws them, and may then take the texture for unfinished for good.</summary>
    private static Texture2D LoadWithMipmaps(Image image)
    {
        image = Raylib.ImageCopy(image);
        Raylib.ImageMipmaps(ref image);
        var pixels = Raylib.LoadTextureFromImage(image);
        Raylib.UnloadImage(image);
        return pixels;
    }
}
