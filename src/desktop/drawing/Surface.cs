namespace Desktop;

/// <summary>Colour and depth on the graphics card that can be drawn into. A smooth one has four samples in each pixel.</summary>
internal sealed unsafe class Surface : IDisposable
{
    private const int Samples = 4;

    public Surface(RenderTexture texture, bool smooth)
    {
        var (width, height) = (texture.Width, texture.Height);
        Id = Rlgl.LoadFramebuffer();
        if (smooth)
        {
            Rlgl.EnableFramebuffer(Id);
            Colour = Gl.AttachSampledTexture(Gl.ColourAttachment, Gl.Rgba8, width, height, Samples);
            Depth = Gl.AttachSampledTexture(Gl.DepthAttachment, Gl.Depth24, width, height, Samples);
        }
        else
        {
            Colour = Rlgl.LoadTexture(null, width, height, FormatOf(texture), 1);
            Depth = Rlgl.LoadTextureDepth(width, height, false);
            Rlgl.FramebufferAttach(Id, Colour, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
            Rlgl.FramebufferAttach(Id, Depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        }

        if (!Rlgl.FramebufferComplete(Id))
        {
            Logger.Error($"[Surface] The graphics card cannot draw into '{texture.Name}' of {width} x {height} pixels.");
        }

        Rlgl.EnableFramebuffer(Id);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    public uint Id { get; }

    public uint Colour { get; }

    public uint Depth { get; }

    public static PixelFormat FormatOf(Texture texture) =>
        texture is RenderTexture { Precise: true } ? PixelFormat.UncompressedR16G16B16A16 : PixelFormat.UncompressedR8G8B8A8;

    public void Dispose()
    {
        // The depth goes with the framebuffer.
        Rlgl.UnloadFramebuffer(Id);
        Rlgl.UnloadTexture(Colour);
    }
}
