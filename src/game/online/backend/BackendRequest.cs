namespace Zimbler.Online;

/// <summary>Something asked of the backend. Whatever becomes of it, it completes exactly once.</summary>
public abstract record BackendRequest
{
    public const int DefaultTimeLimit = 10000;

    /// <summary>Milliseconds of real time. It wins over the limit given when sending.</summary>
    public int? TimeLimit { get; init; }

    /// <summary>The callback gets the reply whether it has errors or not.</summary>
    public void Send(Action<BackendReply> onReply) => Send(onReply, onReply, DefaultTimeLimit);

    public void Send(Action<BackendReply> onSuccess, Action<BackendReply> onError, int timeLimit) =>
        Backend.Client.Deliver(this, PendingReply.Await(onSuccess, onError, (TimeLimit ?? timeLimit) / 1000.0));
}
