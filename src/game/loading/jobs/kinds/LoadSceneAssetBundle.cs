namespace Zimbler.Loading;

/// <summary>Adds a scene from a bundle to those that are loaded.</summary>
public sealed class LoadSceneAssetBundle(string assetBundleName, string sceneName, int loadID, LocalisationEnum hint, params int[] dependencies)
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
        m_Operation = AssetBundleManager.Instance!.LoadLevelAsync(assetBundleName, sceneName);
        while (!m_Operation.IsDone)
        {
            yield return Wait.NextFrame;
        }

        EndAs(m_Operation);
    }
}
