namespace Engine;

/// <summary>The objects that came from one scene file, or joined them, and leave together.</summary>
public sealed class Scene
{
    internal Scene(string path) => Path = path;

    /// <summary>Below the content folder, without the extension.</summary>
    public string Path { get; }

    public string Name => System.IO.Path.GetFileName(Path);

    /// <summary>A copy of the list of its roots.</summary>
    public SceneObject[] Roots => [.. RootList.Select(root => root.SceneObject)];

    internal List<Transform> RootList { get; } = [];

    internal void DestroyRoots()
    {
        foreach (SceneObject root in Roots)
        {
            root.Destroy();
        }
    }
}
