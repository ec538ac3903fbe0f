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
        m_Pixels = new Texture2D { Width = texture.Width, Height = texture.Height, Mipmaps = 1, Format = m_MadeFor.Format };
        if (texture is RenderTexture target)
        {
            m_Surface = new Surface(target, smooth: false);
            m_Pixels.Id = m_Surface.Colour;
        }
        else
        {
            fixed (Colour32* pixels = texture.PaintOnce())
            {
                m_Pixels.Id = Rlgl.LoadTexture(pixels, texture.Width, texture.Height, m_Pixels.Format, 1);
            }

            if (texture.Mipmaps)
            {
                Raylib.GenTextureMipmaps(ref m_Pixels);
            }
        }

        Raylib.SetTextureFilter(m_Pixels, texture.PointFilter ? TextureFilter.Point : TextureFilter.Bilinear);
        Raylib.SetTextureWrap(m_Pixels, texture.Repeat ? TextureWrap.Repeat : TextureWrap.Clamp);
    }
}
