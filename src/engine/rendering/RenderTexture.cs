namespace Engine;

/// <summary>A texture that a camera or an effect draws into. It starts out clear, and its pixels live in the window alone.</summary>
public sealed class RenderTexture : Texture
{
    /// <summary>Whether its channels hold any numbers, such as heights, in place of 256 steps from 0 to 1.</summary>
    public bool Precise;

    private Darkroom? m_Darkroom;

    static RenderTexture() => World.OnReset(() => (Reader, Releaser) = (null, null));

    /// <summary>Fetches the pixels from the graphics card. The window sets it.</summary>
    public static Func<RenderTexture, Colour32[]>? Reader { get; set; }

    /// <summary>Frees the pixels on the graphics card. The window sets it.</summary>
    public static Action<RenderTexture>? Releaser { get; set; }

    internal Darkroom Darkroom => m_Darkroom ??= new Darkroom();

    /// <summary>What has been drawn, row by row from the bottom. Slow.</summary>
    public Colour32[] ReadPixels() => Reader?.Invoke(this) ?? Paint();

    /// <summary>Answers whether the size is new, which leaves it clear. Whatever is sized by the screen calls this before each use.</summary>
    public bool Resize(int width, int height)
    {
        var before = (Width, Height);
        (Width, Height) = (Math.Max(1, width), Math.Max(1, height));
        return (Width, Height) != before;
    }

    /// <summary>Gives its memory back now. Used again, it starts out clear.</summary>
    public void Release()
    {
        m_Darkroom?.Release();
        Releaser?.Invoke(this);
    }
}
