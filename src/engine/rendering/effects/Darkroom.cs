namespace Engine;

/// <summary>The textures that a picture passes through between its camera and the screen or target.</summary>
public sealed class Darkroom
{
    /// <summary>Where effects find <see cref="Depth"/>. It is unset for a camera that keeps none.</summary>
    public static readonly ShaderProperty DepthProperty = "_CameraDepthTexture";

    private readonly RenderTexture m_Spare = new() { Name = "Spare picture" };

    /// <summary>What the camera draws into. With its depth kept, alpha tells how much of a pixel shows a surface that takes an outline.</summary>
    public RenderTexture Picture { get; } = new() { Name = "Picture" };

    /// <summary>One divided by the depth, at four places within each pixel. Without smoothed edges the four are the same.</summary>
    public RenderTexture Depth { get; } = new() { Name = "Depth", Precise = true, PointFilter = true };

    /// <summary>Sizes the textures for the pixels that the camera fills. The screen gets no more than the quality allows.</summary>
    public void Prepare(Camera camera, Vector2 pixels)
    {
        var size = camera.Target != null ? pixels : Quality.PictureSize(pixels);
        foreach (var texture in (ReadOnlySpan<RenderTexture>)[Picture, m_Spare, Depth])
        {
            texture.Resize(Maths.RoundToInt(size.X), Maths.RoundToInt(size.Y));
        }

        Picture.Precise = m_Spare.Precise = camera.Target is { Precise: true };
    }

    /// <summary>Sends the picture through the camera's effects to its target or the screen.</summary>
    public void Develop(Camera camera)
    {
        ShaderGlobals.SetTexture(DepthProperty, camera.KeepsDepth ? Depth : null);
        var (source, spare) = (Picture, m_Spare);
        ImageEffect? last = null;
        foreach (var effect in ImageEffect.Running.Settle())
        {
            if (effect.SceneObject != camera.SceneObject)
            {
                continue;
            }

            if (last != null)
            {
                last.Apply(source, spare);
                (source, spare) = (spare, source);
            }

            last = effect;
        }

        if (last != null)
        {
            last.Apply(source, camera.Target);
        }
        else
        {
            ImageEffect.Copy(source, camera.Target);
        }
    }

    internal void Release()
    {
        Picture.Release();
        m_Spare.Release();
        Depth.Release();
    }
}
