namespace Zimbler.Loading;

/// <summary>Loads a scene from a bundle, beside the others or in their place.</summary>
public sealed class LoadSceneAssetBundle(
    string assetBundleName, string sceneName, int loadID, bool isAdditive, LoadPriority priority, LocalisationEnum hint, params int[] dependencies)
    : Job(loadID, hint, dependencies)
{
    private AssetBundleLoadLevelOperation? m_Operation;

    public override float Weight => 1;

    public override float Completion => m_Operation is { Error: null } ? m_Operation.Progress : 0;

    /// <summary>Leaves no scene behind, however far the load has come.</summary>
    public void Discard() => m_Operation?.Discard();

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        m_Operation = AssetBundleManager.Instance!.LoadLevelAsync(assetBundleName, sceneName, isAdditive);
        m_Operation.Priority = (int)priority;
        while (!m_Operation.IsDone)
        {
            Logger.Info($"Asset Bundle Scene downloading - Asset Bundle: [{assetBundleName}] Name: [{sceneName}] Progress: {Completion}");
            yield return Wait.NextFrame;
        }

        EndAs(m_Operation);
    }
}
