namespace Engine;

/// <summary>A texture that a camera draws into. It starts out clear, and its pixels live in the window alone.</summary>
public sealed class RenderTexture : Texture
{
    static RenderTexture() => World.OnReset(() => Reader = null);

    /// <summary>Fetches the pixels from the graphics card. The window sets it.</summary>
    public static Func<RenderTexture, Colour32[]>? Reader { get; set; }

    /// <summary>What has been drawn, row by row from the bottom. Slow.</summary>
    public Colour32[] ReadPixels() => Reader?.Invoke(this) ?? Paint();
}
