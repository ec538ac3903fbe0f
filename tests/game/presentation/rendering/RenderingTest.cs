namespace Tests;

/// <summary>Stands where the window would, and notes what it is asked to copy and to release.</summary>
public abstract class RenderingTest : WorldTest
{
    protected RenderingTest()
    {
        ImageEffect.Copier = (source, destination, material) => Copies.Add((source, destination, material));
        RenderTexture.Releaser = Released.Add;
    }

    protected List<(Texture Source, RenderTexture? Destination, Material? Material)> Copies { get; } = [];

    protected List<RenderTexture> Released { get; } = [];

    /// <summary>A component with these fields, and with these other components on its object.</summary>
    protected T MakeObject<T>(string fields, string beside)
        where T : Component => MakeObject($$"""{ "components": { "{{typeof(T).Name}}": { {{fields}} }, {{beside}} } }""").GetComponent<T>()!;
}
