namespace Tests;

/// <summary>Stands where the window would, and notes what it is asked to copy and to release.</summary>
public abstract class RenderingTest : WorldTest
{
    private int m_Made;

    protected RenderingTest()
    {
        ImageEffect.Copier = (source, destination, material) => Copies.Add((source, destination, material));
        RenderTexture.Releaser = Released.Add;
    }

    protected List<(Texture Source, RenderTexture? Destination, Material? Material)> Copies { get; } = [];

    protected List<RenderTexture> Released { get; } = [];

    /// <summary>A copy of the template with this text.</summary>
    protected SceneObject Make(string template)
    {
        string path = $"made/{m_Made++}";
        AddFile(path + ".object", template);
        return Content.Load<SceneObject>(path)!.Copy();
    }

    protected T Make<T>(string fields, string beside = "")
        where T : Component => Make($$"""{ "components": { "{{typeof(T).Name}}": { {{fields}} }, {{beside}} } }""").GetComponent<T>()!;
}
