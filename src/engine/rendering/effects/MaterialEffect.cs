namespace Engine;

/// <summary>The image effect that needs no code: the picture goes through a material.</summary>
public sealed class MaterialEffect : ImageEffect
{
    public Material? Material;

    public override void Apply(RenderTexture source, RenderTexture? destination) => Copy(source, destination, Material);
}
