namespace Desktop;

/// <summary>A texture on the graphics card: painted from its layers, or a target for cameras.</summary>
internal sealed unsafe class GpuTexture(Texture texture) : IDisposable
{
    private RenderTexture2D m_Target;
    private Texture2D m_Pixels;
    private int m_Revision;

    public uint Id => Current().m_Pixels.Id;

    public RenderTexture2D Target => Current().m_Target;

    public void Dispose()
    {
        if (m_Target.Id != 0)
        {
            Raylib.UnloadRenderTexture(m_Target);
        }
        else
        {
            Raylib.UnloadTexture(m_Pixels);
        }

        m_Target = default;
        m_Pixels = default;
    }

    private GpuTexture Current()
    {
        if (m_Pixels.Id == 0 || m_Revision != texture.Revision || m_Pixels.Width != texture.Width || m_Pixels.Height != texture.Height)
        {
            Dispose();
            m_Revision = texture.Revision;
            Upload();
        }

        return this;
    }

    private void Upload()
    {
        fixed (Colour32* pixels = texture.Paint())
        {
            if (texture is RenderTexture)
            {
                m_Target = Raylib.LoadRenderTexture(texture.Width, texture.Height);
                m_Pixels = m_Target.Texture;
                Raylib.UpdateTexture(m_Pixels, pixels);
            }
            else
            {
                const PixelFormat Format = PixelFormat.UncompressedR8G8B8A8;
                m_Pixels = Raylib.LoadTextureFromImage(
                    new Image { Data = pixels, Width = texture.Width, Height = texture.Height, Mipmaps = 1, Format = Format });
                if (texture.Mipmaps)
                {
                    Raylib.GenTextureMipmaps(ref m_Pixels);
                }
            }
        }

        Raylib.SetTextureFilter(m_Pixels, texture.PointFilter ? TextureFilter.Point : TextureFilter.Bilinear);
        Raylib.SetTextureWrap(m_Pixels, texture.Repeat ? TextureWrap.Repeat : TextureWrap.Clamp);
    }
}
