namespace Zimbler.Loading;

/// <summary>A job that is one request to the bundle manager, and ends as that does.</summary>
public abstract class BundleJob(int jobID, LocalisationEnum hint, params int[] dependencies) : Job(jobID, hint, dependencies)
{
    /// <summary>In so many the bundles of this machine are there. Others take seconds, and the game plays on meanwhile.</summary>
    private const int StepsWithoutPicture = 4;

    private float m_Completion;

    public override float Weight => 1;

    public override float Completion => m_Completion;

    protected AssetBundleLoadOperation? Request { get; private set; }

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        Request = null;
        int steps = 0;
        while (AssetBundleManager.Instance is var bundles && bundles != null && Request is not { IsDone: true })
        {
            // The queue may have been cancelled for the sake of another graph.
            if (Request is null or { WasDropped: true } && bundles.AssetBundleManifestObject != null)
            {
                Request = Ask(bundles);
                ReportProgress(m_Completion = 0f);
            }

            if (Request != null && Measure(bundles) is var progress && progress != m_Completion)
            {
                ReportProgress(m_Completion = progress);
            }

            if (steps++ < StepsWithoutPicture)
            {
                World.SkipPicture();
            }

            yield return Wait.NextFrame;
        }

        if (Request is { IsDone: true, Error: null })
        {
            m_Completion = 1f;
            CompleteJob();
        }
        else
        {
            m_Completion = 0f;
            ReportError(Request?.Error ?? "There is no bundle manager.");
            ThrowJobError();
        }
    }

    protected abstract AssetBundleLoadOperation? Ask(AssetBundleManager bundles);

    protected virtual float Measure(AssetBundleManager bundles) => Request!.Progress;

    protected abstract void ReportProgress(float progress);

    protected virtual void ReportError(string error)
    {
    }
}
