namespace Engine;

/// <summary>Work that takes frames: a load, a request, a routine. Yield it to wait for it.</summary>
public abstract class Operation : IWaitable
{
    private Action<Operation>? m_Completed;

    /// <summary>Raised once, when it is done. A listener that comes too late is called a little later.</summary>
    public event Action<Operation> Completed
    {
        add
        {
            if (IsDone)
            {
                World.Post(() => value(this));
            }
            else
            {
                m_Completed += value;
            }
        }

        remove => m_Completed -= value;
    }

    public float Progress { get; protected set; }

    public bool IsDone { get; private set; }

    /// <summary>Why it failed; none when it did not.</summary>
    public string? Error { get; private set; }

    /// <summary>An operation with nothing to do, which still never ends inside the call that asks for it.</summary>
    public static Operation Later(string? error = null) => new Postponed(error);

    protected void Finish(string? error = null)
    {
        if (IsDone)
        {
            return;
        }

        (IsDone, Progress, Error) = (true, 1f, error);
        (Action<Operation>? listeners, m_Completed) = (m_Completed, null);
        foreach (Action<Operation> listener in Delegate.EnumerateInvocationList(listeners))
        {
            Callbacks.Guard(null, this, listener);
        }
    }

    /// <summary>Ends it without calling anybody inside this call; listeners hear of it with the next answers.</summary>
    private protected void Abandon()
    {
        IsDone = true;
        foreach (Action<Operation> listener in Delegate.EnumerateInvocationList(m_Completed))
        {
            Completed += listener;
        }

        m_Completed = null;
    }

    private sealed class Postponed : Operation
    {
        public Postponed(string? error) => World.Post(() => Finish(error));
    }
}
