namespace Zimbler.Loading;

/// <summary>A load that the player waits for: start-up, a level, the hub. Each load builds a new one.</summary>
public class LoadingService : JobService<LoadingService, LoadingServiceProvider>
{
    public void AddJob(Job job) => Add(job);

    public void AddJobs(params Job[] jobs) => Array.ForEach(jobs, Add);

    /// <summary>Makes a graph the current one and starts it.</summary>
    protected static T Launch<T>(T service, params Job[] jobs)
        where T : LoadingService
    {
        service.AddJobs(jobs);
        Provide(service);
        service.Start();
        return service;
    }

    protected override bool StartsWithService(Job job) => job.Dependencies.Length == 0;
}
