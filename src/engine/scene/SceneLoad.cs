namespace Engine;

/// <summary>A scene on its way in. It is done when its objects are created and enabled.</summary>
public sealed class SceneLoad : Operation
{
    internal const float ReadyProgress = 0.9f;

    internal SceneLoad(string name) => Name = name;

    /// <summary>The name or path that was asked for.</summary>
    public string Name { get; }

    /// <summary>While false, the load stands at 0.9 and has no objects yet. It holds up nothing else.</summary>
    public bool AllowActivation { get; set; } = true;

    /// <summary>Only stored.</summary>
    public int Priority { get; set; }

    public Scene? Scene { get; private set; }

    /// <summary>Ends a load that is not done yet, with an error and without a scene.</summary>
    public void Cancel() => Finish($"The load of '{Name}' was cancelled.");

    internal void Advance()
    {
        if (IsDone)
        {
            return;
        }

        string? path = Progress < ReadyProgress || AllowActivation ? Content.FindScene(Name) : Name;
        if (path == null)
        {
            Logger.Error($"[Scenes] There is no scene '{Name}'.");
            Finish($"There is no scene '{Name}'.");
            return;
        }

        Progress = ReadyProgress;
        if (AllowActivation)
        {
            Content.ReloadChangedFiles();

            // A scene in another format is no JSON, and reports its own mistakes.
            bool readable = Content.FindSceneFile(path) is { } file && (Path.GetExtension(file) != Content.SceneExtension || Content.Cache.Document(file) != null);
            Scene = readable ? Scenes.Add(path, Content.BuildScene(path)) : null;
            Finish(readable ? null : $"The scene '{Name}' cannot be read.");
        }
    }
}
