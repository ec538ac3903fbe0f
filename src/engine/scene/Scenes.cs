namespace Engine;

/// <summary>The loaded scenes. Loading always adds one to those that are there.</summary>
public static class Scenes
{
    private static readonly List<Scene> s_Loaded = [];
    private static readonly List<SceneLoad> s_Loads = [];
    private static readonly Queue<Scene> s_Leaving = new();

    static Scenes() => World.OnReset(() =>
    {
        s_Loads.Clear();
        s_Leaving.Clear();
        DestroyEverything();
    });

    /// <summary>In the order in which they were loaded.</summary>
    public static IReadOnlyList<Scene> Loaded => s_Loaded;

    /// <summary>A copy of the list of roots that belong to no scene.</summary>
    public static SceneObject[] PersistentRoots => Persistent.Roots;

    /// <summary>Active or not: scenes as loaded, persistent objects last.</summary>
    public static IEnumerable<SceneObject> AllRoots => s_Loaded.Append(Persistent).SelectMany(scene => scene.Roots);

    internal static Scene Persistent { get; } = new("");

    internal static Scene HomeOfNewObjects =>
        Callbacks.Running?.SceneObject.Scene is { } scene && s_Loaded.Contains(scene) ? scene : s_Loaded.FirstOrDefault() ?? Persistent;

    /// <summary>By name or by path, with or without the extension.</summary>
    public static Scene? Find(string name)
    {
        name = Content.WithoutSceneExtension(name);
        return s_Loaded.Find(scene => scene.Path == name || scene.Name == name);
    }

    public static bool IsLoaded(string name) => Find(name) != null;

    public static bool Exists(string name) => Content.FindScene(name) != null;

    public static SceneLoad Load(string name)
    {
        var load = new SceneLoad(name);
        s_Loads.Add(load);
        World.SkipPicture();
        return load;
    }

    /// <summary>The objects live to the end of this frame; the operation is done in the next.</summary>
    public static Operation Unload(string name) => Find(name) is { } scene ? Unload(scene) : Operation.Later($"The scene '{name}' is not loaded.");

    public static Operation Unload(Scene scene)
    {
        s_Leaving.Enqueue(scene);
        return new Unloading(scene);
    }

    internal static Scratch<Transform> BorrowRoots(out List<Transform> roots)
    {
        var scratch = Scratch<Transform>.Borrow(out roots);
        foreach (Scene scene in s_Loaded)
        {
            roots.AddRange(scene.RootList);
        }

        roots.AddRange(Persistent.RootList);
        return scratch;
    }

    internal static Scene Add(string path, SceneObject[] roots)
    {
        var scene = new Scene(path);
        s_Loaded.Add(scene);
        foreach (SceneObject root in roots)
        {
            root.Transform.JoinScene(scene);
        }

        SceneObject.Wake(roots);
        return scene;
    }

    internal static void ActivateReadyScenes()
    {
        // Loads that are asked for in here wait for the next frame.
        for (int i = 0, count = s_Loads.Count; i < count; i++)
        {
            s_Loads[i].Advance();
        }

        s_Loads.RemoveAll(static load => load.IsDone);
    }

    internal static void DestroyUnloadedScenes()
    {
        while (s_Leaving.TryDequeue(out Scene? scene))
        {
            s_Loaded.Remove(scene);
            scene.DestroyRoots();
        }
    }

    internal static void DestroyEverything()
    {
        s_Loaded.ForEach(s_Leaving.Enqueue);
        DestroyUnloadedScenes();

        // A last callback may make yet another object.
        do
        {
            Persistent.DestroyRoots();
            Graveyard.Empty();
        }
        while (Persistent.RootList.Count > 0);
    }

    private sealed class Unloading : Operation
    {
        public Unloading(Scene scene) => World.Post(() => Check(scene));

        private void Check(Scene scene)
        {
            if (s_Loaded.Contains(scene))
            {
                World.Post(() => Check(scene));
            }
            else
            {
                Finish();
            }
        }
    }
}
