namespace Zimbler.Loading;

/// <summary>One step of a long load. It waits for the jobs whose IDs it names and ends by completing or failing.</summary>
public abstract class Job(int jobID, LocalisationEnum hint, params int[]? dependencies)
{
    public event Action<Job>? OnComplete;

    public event Action<Job>? OnError;

    public virtual int ID => jobID;

    public virtual int[] Dependencies { get; } = dependencies ?? [];

    /// <summary>What the loading screen says while this job is the current one.</summary>
    public LocalisationEnum Hint => hint;

    /// <summary>The job's share of its graph's completion.</summary>
    public abstract float Weight { get; }

    public virtual bool IsComplete { get; set; }

    public virtual float Completion => IsComplete ? 1 : 0;

    public bool IsRunning { get; private set; }

    public bool HasStarted { get; internal set; }

    /// <summary>Every job kind runs this first, so that no job works inside the call that starts it.</summary>
    public virtual IEnumerator<Wait> Run()
    {
        IsRunning = true;
        World.SkipPicture();
        yield return Wait.NextFrame;
    }

    public void CompleteJob() => End(true, OnComplete);

    public void ThrowJobError() => End(false, OnError);

    public override string ToString() => GetType().Name;

    /// <summary>Completes or fails, as the operation did.</summary>
    protected void EndAs(Operation operation) => End(operation.Error == null, operation.Error == null ? OnComplete : OnError);

    private void End(bool isComplete, Action<Job>? listeners)
    {
        IsRunning = false;
        IsComplete = isComplete;
        OnComplete = null;
        OnError = null;
        listeners?.Invoke(this);
    }
}
