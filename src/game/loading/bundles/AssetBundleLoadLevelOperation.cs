namespace Zimbler.Loading;

/// <summary>Loads a scene. It is done only after the scene's components have started, so its rows are registered.</summary>
public sealed class AssetBundleLoadLevelOperation(string bundleName, string sceneName, bool isAdditive) : AssetBundleLoadOperation(bundleName, null)
{
    private SceneLoad? m_Request;

    public int Priority { get; set; }

    /// <summary>Leaves no scene behind, however far the load has come.</summary>
    public void Discard()
    {
        m_Request?.Cancel();
        if (m_Request?.Scene is { } scene)
        {
            Scenes.Unload(scene);
        }

        m_Request = null;
        Finish($"The load of {sceneName} was given up.");
    }

    protected override void Update()
    {
        m_Request ??= Scenes.Load(sceneName);
        m_Request.Priority = Priority;
        Progress = m_Request.Progress;
        if (!m_Request.IsDone)
        {
            return;
        }

        if (!isAdditive && m_Request.Scene is { } arrived)
        {
            Scenes.Loaded.Except([arrived]).ToList().ForEach(replaced => Scenes.Unload(replaced));
        }

        Finish(m_Request.Error);
    }
}
