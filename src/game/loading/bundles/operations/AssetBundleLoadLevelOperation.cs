/*
 * Waits for the bundle, starts the scene load, and when that is done unloads the other scenes
 * unless the load is additive. Activation and priority are stored in the base and also passed to a
 * running load, so they count whether set before or after it starts.
 */
namespace Zimbler.Loading;

/// <summary>Loads a scene. It is done only after the scene's components have started, so its rows are registered.</summary>
public sealed class AssetBundleLoadLevelOperation(string bundleName, string sceneName, bool isAdditive) : AssetBundleLoadOperation(bundleName, null)
{
    private SceneLoad? m_Load;

    public override bool AllowSceneActivation
    {
        set
        {
            base.AllowSceneActivation = value;
            m_Load?.AllowActivation = value;
        }
    }

    public override int Priority
    {
        set
        {
            base.Priority = value;
            m_Load?.Priority = value;
        }
    }

    /// <summary>Leaves no scene behind, however far the load has come.</summary>
    public void Discard()
    {
        RemoveScene();
        Finish();
    }

    internal override void Drop()
    {
        base.Drop();
        // An operation that was already done is not marked as dropped, so its scene stays.
        if (WasDropped)
        {
            RemoveScene();
        }
    }

    protected override void OnBundleLoaded(LoadedAssetBundle bundle)
    {
        if (bundle.m_AssetBundle.FindScene(sceneName) is not { } path)
        {
            Finish($"There is no scene '{sceneName}' in the bundle {BundleName}.");
            return;
        }

        Request = m_Load = Scenes.Load(path);
        (m_Load.AllowActivation, m_Load.Priority) = (AllowSceneActivation, Priority);
    }

    protected override void OnRequestDone()
    {
        // If no scene arrived, the old ones are left loaded.
        if (!isAdditive && m_Load!.Scene is { } arrived)
        {
            // ToList takes a copy first, so unloading cannot disturb the walk over the loaded
            // scenes.
            Scenes.Loaded.Except([arrived]).ToList().ForEach(replaced => Scenes.Unload(replaced));
        }

        Finish(m_Load!.Error);
    }

    private void RemoveScene()
    {
        m_Load?.Cancel();
        if (m_Load?.Scene is { } scene)
        {
            Scenes.Unload(scene);
        }

        Request = m_Load = null;
    }
}
