namespace Zimbler.Loading;

/// <summary>Runs a graph of jobs: each starts as soon as those it depends on are complete.</summary>
public abstract class JobService<T, TID> : Service<T, TID>
    where T : Service
    where TID : IServiceIDProvider, new()
{
    // One host for all services of a kind, so that their routines outlive the scenes they unload.
    private static JobHost? s_Helper;

    protected readonly List<Job> m_Jobs = [];

    private bool m_IsRunning;

    /// <summary>Raised once, when the last job completes.</summary>
    public event Action? OnComplete;

    /// <summary>Raised once, when the first job fails.</summary>
    public event Action? OnError;

    public static string HostName { get; } = $"[{typeof(T).Name}]";

    public virtual bool IsComplete => Current == null;

    /// <summary>From 0 to 1 by weight; not a number without jobs.</summary>
    public virtual float Completion => CompletionOf(null);

    /// <summary>The first job that is not complete.</summary>
    public Job? Current => m_Jobs.Find(static job => !job.IsComplete);

    /// <summary>A job that the graph does not have counts as complete.</summary>
    public virtual bool IsJobComplete(int id) => FindJob(id)?.IsComplete ?? true;

    public float CompletionJobByIds(params int[] ids) => CompletionOf(ids);

    public virtual void Start()
    {
        if (m_IsRunning)
        {
            return;
        }

        m_Jobs.FindAll(StartsWithService).ForEach(StartJob);
        m_IsRunning = true;
    }

    /// <summary>Stops the jobs of every service of this kind. <see cref="Start"/> begins the graph anew.</summary>
    public virtual void Cancel()
    {
        if (AssetBundleManager.Instance != null)
        {
            AssetBundleManager.Instance.CancelAllInQueue(0);
        }

        if (s_Helper != null)
        {
            s_Helper.SceneObject.Destroy();
        }

        m_IsRunning = false;
    }

    protected abstract bool StartsWithService(Job job);

    protected virtual void OnJobComplete(Job completed)
    {
        m_Jobs.FindAll(job => job.Dependencies.Contains(completed.ID) && IsReady(job)).ForEach(StartJob);
        if (IsComplete)
        {
            Action? listeners = OnComplete;
            OnComplete = null;
            listeners?.Invoke();
        }
    }

    protected virtual void OnHostCreated()
    {
    }

    protected void Add(Job job)
    {
        m_Jobs.Add(job);
        job.OnComplete += OnJobComplete;
        job.OnError += OnJobError;
        if (m_IsRunning && IsReady(job))
        {
            StartJob(job);
        }
    }

    private bool IsReady(Job job) => !job.IsRunning && job.Dependencies.All(id => FindJob(id) is { IsComplete: true });

    private Job? FindJob(int id) => m_Jobs.Find(job => job.ID == id);

    private void OnJobError(Job failed)
    {
        Action? listeners = OnError;
        OnError = null;
        listeners?.Invoke();
    }

    private void StartJob(Job job)
    {
        if (s_Helper == null)
        {
            var host = new SceneObject(HostName);
            host.MakePersistent();
            s_Helper = host.AddComponent<JobHost>();
            OnHostCreated();
        }

        job.HasStarted = true;
        s_Helper.StartRoutine(job.Run());
    }

    private float CompletionOf(int[]? ids)
    {
        float done = 0;
        float total = 0;
        foreach (Job job in m_Jobs)
        {
            if (ids == null || Array.IndexOf(ids, job.ID) >= 0)
            {
                done += job.Weight * Maths.Clamp01(job.Completion);
                total += job.Weight;
            }
        }

        return done / total;
    }
}
