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
                CheckGraphs(Content.BuildScene(Content.WithoutSceneExtension(file)));
            }
            else if (extension == Content.TemplateExtension)
            {
                Content.Cache.Template(file);
            }
            else if (ContentTypes.Extensions.TryGetValue(extension, out Type? stored))
            {
                GraphBuilder.Build(Content.Cache.Asset(file, stored) as FlowGraph);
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

    /// <summary>What a graph says of the scene can only be checked in the scene that runs it.</summary>
    private static void CheckGraphs(SceneObject[] roots)
    {
        List<FlowRunner> runners = [];
        Array.ForEach(roots, root => root.GetComponentsInChildren(runners, includeInactive: true, append: true));
        runners.ForEach(runner => runner.CheckAmong(roots.Select(root => root.Transform)));
    }
}
