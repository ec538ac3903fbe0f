using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>The few calls of OpenGL that raylib does not pass on. They need an open window.</summary>
internal static unsafe class Gl
{
    public const uint ColourAttachment = 0x8CE0;
    public const uint DepthAttachment = 0x8D00;
    public const uint Rgba8 = 0x8058;
    public const uint Depth24 = 0x81A6;
    public const uint Vendor = 0x1F00;
    public const uint Renderer = 0x1F01;
    public const uint Version = 0x1F02;
    public const uint ShaderVersion = 0x8B8C;
    public const uint MaxTextureSize = 0x0D33;
    public const uint ScissorTest = 0x0C11;

    private const uint Framebuffer = 0x8D40;
    private const uint ReadFramebuffer = 0x8CA8;
    private const uint DrawFramebuffer = 0x8CA9;
    private const uint SampledTexture = 0x9100;
    private const uint PlainTexture = 0x0DE1;
    private const uint Bgra = 0x80E1;
    private const uint UnsignedByte = 0x1401;
    private const uint Linear = 0x2601;
    private const int ColourBuffer = 0x4000;

    private static readonly delegate* unmanaged<int, uint*, void> s_GenTextures = (delegate* unmanaged<int, uint*, void>)Find("glGenTextures");
    private static readonly delegate* unmanaged<uint, uint, void> s_BindTexture = (delegate* unmanaged<uint, uint, void>)Find("glBindTexture");

    private static readonly delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> s_Image =
        (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)Find("glTexImage2D");

    private static readonly delegate* unmanaged<uint, int, int, int, int, int, int, int, void> s_CopyToTexture =
        (delegate* unmanaged<uint, int, int, int, int, int, int, int, void>)Find("glCopyTexSubImage2D");

    private static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, int, uint, void> s_Blit =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, int, uint, void>)Find("glBlitFramebuffer");

    private static readonly delegate* unmanaged<uint, int, uint, int, int, byte, void> s_SampledImage =
        (delegate* unmanaged<uint, int, uint, int, int, byte, void>)Find("glTexImage2DMultisample");

    private static readonly delegate* unmanaged<uint, uint, uint, int, void> s_Attach =
        (delegate* unmanaged<uint, uint, uint, int, void>)Find("glFramebufferTexture");

    private static readonly delegate* unmanaged<double, double, void> s_DepthRange = (delegate* unmanaged<double, double, void>)Find("glDepthRange");

    private static readonly delegate* unmanaged<double, void> s_ClearDepth = (delegate* unmanaged<double, void>)Find("glClearDepth");

    private static readonly delegate* unmanaged<void> s_Flush = (delegate* unmanaged<void>)Find("glFlush");

    /// <summary>Has the driver begin with what it was given, and does not wait for it.</summary>
    public static void Flush() => s_Flush();

    /// <summary>Where in the depth, from 0 to 1, the nearest and the farthest things of what follows lie.</summary>
    public static void SetDepthRange(float nearest, float farthest) => s_DepthRange(nearest, farthest);

    /// <summary>How far away everything is where the depth is cleared, from 0 to 1.</summary>
    public static void SetClearedDepth(float depth) => s_ClearDepth(depth);

    /// <summary>Has the driver drop what it only needs to compile shaders: seven megabytes in the software one. The next shader takes a little longer.</summary>
    public static void ReleaseCompiler() => ((delegate* unmanaged<void>)Find("glReleaseShaderCompiler"))();

    public static string? Text(uint fact) => Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)Find("glGetString"))(fact));

    public static int Number(uint fact)
    {
        int number;
        ((delegate* unmanaged<uint, int*, void>)Find("glGetIntegerv"))(fact, &number);
        return number;
    }

    /// <summary>Makes a texture with its colours in the order of a window's, which makes copying there cheaper for the processor.</summary>
    public static uint LoadTextureLikeWindow(int width, int height)
    {
        uint texture;
        s_GenTextures(1, &texture);
        s_BindTexture(PlainTexture, texture);
        s_Image(PlainTexture, 0, (int)Rgba8, width, height, 0, Bgra, UnsignedByte, null);
        s_BindTexture(PlainTexture, 0);
        return texture;
    }

    /// <summary>Copies the lower left corner of the bound framebuffer into a part of a texture.</summary>
    public static void CopyToTexture(uint texture, Rect part)
    {
        s_BindTexture(PlainTexture, texture);
        s_CopyToTexture(PlainTexture, 0, (int)part.X, (int)part.Y, 0, 0, (int)part.Width, (int)part.Height);
        s_BindTexture(PlainTexture, 0);
    }

    /// <summary>Makes a texture with several samples in each pixel, as a part of the bound framebuffer.</summary>
    public static uint AttachSampledTexture(uint attachment, uint format, int width, int height, int samples)
    {
        uint texture;
        s_GenTextures(1, &texture);
        BindSampledTexture(texture);
        s_SampledImage(SampledTexture, samples, format, width, height, 1);
        BindSampledTexture(0);
        s_Attach(Framebuffer, attachment, texture, 0);
        return texture;
    }

    public static void BindSampledTexture(uint texture) => s_BindTexture(SampledTexture, texture);

    /// <summary>Copies between framebuffers of one size; the samples of a pixel are averaged. 0 is the window.</summary>
    public static void CopyColour(uint from, uint to, int width, int height) =>
        StretchColour(from, width, height, to, new Rect(0, 0, width, height));

    /// <summary>Copies a whole picture into a part of another framebuffer. With samples it must keep its size.</summary>
    public static void StretchColour(uint from, int width, int height, uint to, Rect part)
    {
        Rlgl.BindFramebuffer(ReadFramebuffer, from);
        Rlgl.BindFramebuffer(DrawFramebuffer, to);
        s_Blit(0, 0, width, height, (int)part.X, (int)part.Y, (int)part.X + (int)part.Width, (int)part.Y + (int)part.Height, ColourBuffer, Linear);
    }

    private static nint Find(string name)
    {
        nint library = OperatingSystem.IsWindows() ? NativeLibrary.Load("opengl32.dll")
            : OperatingSystem.IsMacOS() ? NativeLibrary.Load("/System/Library/Frameworks/OpenGL.framework/OpenGL")
            : NativeLibrary.TryLoad("libGLX.so.0", out nint glx) ? glx : NativeLibrary.Load("libGL.so.1");
        if (NativeLibrary.TryGetExport(library, name, out nint address))
        {
            return address;
        }

        nint lookUp = NativeLibrary.GetExport(library, OperatingSystem.IsWindows() ? "wglGetProcAddress" : "glXGetProcAddressARB");
        using var text = name.ToAnsiBuffer();
        return ((delegate* unmanaged<sbyte*, nint>)lookUp)(text.AsPointer());
    }
}
