namespace Zimbler.Loading;

/// <summary>Downloads in the background, at most two at a time. It holds only the jobs that are not finished.</summary>
public class DownloadingService : JobService<DownloadingService, DownloadingServiceProvider>
{
    public const int LIMIT_JOB_QUEUE = 2;

    /// <summary>Answers false when there is no place for the job.</summary>
    public bool AddJob(Job job)
    {
        if (m_Jobs.Count >= LIMIT_JOB_QUEUE)
        {
            return false;
        }

        Add(job);
        return true;
    }

    public bool RemoveJob(Job job) => m_Jobs.Remove(job);

    protected override bool StartsWithService(Job job) => true;

    protected override void OnJobComplete(Job completed)
    {
        base.OnJobComplete(completed);
        m_Jobs.Remove(completed);
    }

    protected override void OnHostCreated() => Logger.Info("[DownloadingService] Creating service to run downloading");
}
