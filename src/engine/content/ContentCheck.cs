namespace Engine;

/// <summary>Loads every content file, so that whatever does not resolve is logged with its file and field.</summary>
public static class ContentCheck
{
    public static void LoadEverything()
    {
        Content.Cache.TellsEveryMiss = true;
        foreach (string file in Content.Files)
        {
            string extension = Path.GetExtension(file);
            if (Content.IsScene(file))
            {
                Content.BuildScene(Content.WithoutSceneExtension(file));
            }
            else if (extension == Content.TemplateExtension)
            {
                Content.Cache.Template(file);
            }
            else if (ContentTypes.Extensions.TryGetValue(extension, out Type? stored))
            {
                Content.Cache.Asset(file, stored);
            }
            else if (extension == ".json")
            {
                Content.Cache.Document(file);
            }
            else if (extension is not (".txt" or ".glsl" or ".md"))
            {
                Content.Report(file, "nothing reads files of this kind");
            }
        }
    }
}
