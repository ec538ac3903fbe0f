namespace Zimbler.Loading;

/// <summary>Asks the backend for newer static data. A collection that it does not deliver stays as it is.</summary>
public sealed class DownloadStaticData(params int[] dependencies)
    : Job(InitialJobIDs.DownloadStaticData, LocalisationEnum.DownloadingAdditional, dependencies)
{
    private float m_Completion;

    public override float Weight => 1;

    public override bool IsComplete => m_Completion >= 1;

    public override float Completion => m_Completion;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        int refreshed = 0;
        StaticData.RefreshAll(count => refreshed = count, null);
        while ((m_Completion = (float)refreshed / StaticData.Count) < 1)
        {
            yield return Wait.NextFrame;
        }

        CompleteJob();
    }
}
