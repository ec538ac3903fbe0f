/*
 * Wraps one framebuffer that draws into a RenderTexture, with a colour attachment made at once and
 * a depth attachment that a smooth surface gets at once and any other only through WithDepth. Both
 * the constructor and WithDepth end in Begin, which checks the framebuffer and clears what was
 * just attached. Begin leaves this framebuffer bound, so a caller that was drawing elsewhere has
 * to bind its own target again.
 */
namespace Desktop;

/// <summary>Pixels on the graphics card that can be drawn into. A smooth one has four samples in each.</summary>
internal sealed unsafe class Surface : IDisposable
{
    private const int Samples = 4;

    private readonly RenderTexture m_Texture;

    public Surface(RenderTexture texture, bool smooth)
    {
        m_Texture = texture;
        var (width, height) = (texture.Width, texture.Height);
        Id = Rlgl.LoadFramebuffer();
        if (smooth)
        {
            // AttachSampledTexture is not given the Id, so the framebuffer has to be bound first.
            // The other branch names it in each call.
            Rlgl.EnableFramebuffer(Id);
            Colour = Gl.AttachSampledTexture(Gl.ColourAttachment, Gl.Rgba8, width, height, Samples);
            Depth = Gl.AttachSampledTexture(Gl.DepthAttachment, Gl.Depth24, width, height, Samples);
        }
        else
        {
            // A precise texture takes the second way even when the processor draws. Null pixels
            // leave the contents undefined until Begin clears them.
            Colour = !texture.Precise && GraphicsFacts.Current.DrawsWithProcessor
                ? Gl.LoadTextureLikeWindow(width, height) : Rlgl.LoadTexture(null, width, height, FormatOf(texture), 1);
            Rlgl.FramebufferAttach(Id, Colour, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        }

        Begin(withColour: true);
    }

    public uint Id { get; }

    public uint Colour { get; }

    /// <summary>0 until meshes are drawn here: most pictures are only ever copied to.</summary>
    public uint Depth { get; private set; }

    public static PixelFormat FormatOf(Texture texture) =>
        texture is RenderTexture { Precise: true } ? PixelFormat.UncompressedR16G16B16A16 : PixelFormat.UncompressedR8G8B8A8;

    public Surface WithDepth()
    {
        // A smooth surface already has its depth from the constructor, so this adds one at most
        // once.
        if (Depth == 0)
        {
            Depth = Rlgl.LoadTextureDepth(m_Texture.Width, m_Texture.Height, false);
            Rlgl.FramebufferAttach(Id, Depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
            Begin(withColour: false);
        }

        return this;
    }

    public void Dispose()
    {
        // The depth goes with the framebuffer.
        Rlgl.UnloadFramebuffer(Id);
        Rlgl.UnloadTexture(Colour);
    }

    private void Begin(bool withColour)
    {
        // An incomplete framebuffer is only logged; the surface still exists and the calls below
        // still run.
        if (!Rlgl.FramebufferComplete(Id))
        {
            Logger.Error($"[Surface] The graphics card cannot draw into '{m_Texture.Name}' of {m_Texture.Width} x {m_Texture.Height} pixels.");
        }

        Rlgl.EnableFramebuffer(Id);
        // The clear call wipes colour and depth together. When depth is added later, the closed
        // mask keeps the picture that is already there. The mask is global state, so it is opened
        // again afterwards.
        Rlgl.ColorMask(withColour, withColour, withColour, withColour);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }
}
