/*
 * Empties the bundle cache if the build info asks for it, then releases unused resources. Memory
 * is given back only after that release has ended, so that it can include what was freed.
 */
namespace Zimbler.Loading;

/// <summary>Frees what unloaded scenes have left behind.</summary>
public sealed class CleanupMemory(int jobID, params int[] dependencies) : Job(jobID, LocalisationEnum.Loading, dependencies)
{
    public override float Weight => 1;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        if (BuildTool.BuildInfo.GetBoolValue(GameInfoKeys.ServerAssetBundleClearCache))
        {
            BundleCache.Clear();
        }

        yield return Resources.ReleaseUnused();
        Resources.GiveBackMemory();
        yield return Wait.NextFrame;
        CompleteJob();
    }
}
