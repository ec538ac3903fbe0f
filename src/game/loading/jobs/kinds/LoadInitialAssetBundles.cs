namespace Zimbler.Loading;

/// <summary>Fetches the themes that come in bundles of their own. It never fails.</summary>
public sealed class LoadInitialAssetBundles(params int[] dependencies) : Job(JobID, LocalisationEnum.Loading, dependencies)
{
    public const int JobID = 14;

    public override float Weight => 0.1f;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        yield return Wait.For(ThemeManager.Instance.LoadAssetBundles());
        CompleteJob();
    }
}
