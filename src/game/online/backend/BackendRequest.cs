namespace Zimbler.Online;

/// <summary>Something asked of the backend. Whatever becomes of it, it completes exactly once.</summary>
public abstract record BackendRequest
{
    public const int DefaultTimeLimit = 10000;

    /// <summary>Milliseconds of real time. It wins over the limit given when sending.</summary>
    public int? TimeLimit { get; init; }

    /// <summary>The callback gets the reply whether it has errors or not.</summary>
    public void Send(Action<BackendReply> onReply) => Send(onReply, onReply, DefaultTimeLimit);

    public void Send(Action<BackendReply> onSuccess, Action<BackendReply> onError, int timeLimit)
    {
        bool completed = false;
        double deadline = Time.PreciseRealSeconds + (TimeLimit ?? timeLimit) / 1000.0;

        void Complete(BackendReply reply)
        {
            if (!completed)
            {
                completed = true;
                (reply.HasErrors ? onError : onSuccess)(reply);
            }
        }

        IEnumerator<Wait> WatchTimeLimit()
        {
            do
            {
                yield return Wait.NextFrame;
            }
            while (!completed && Time.PreciseRealSeconds < deadline);

            Complete(BackendReply.Failure("timeout"));
        }

        Backend.Client.Deliver(this, Complete);
        TimeUtils.Run(WatchTimeLimit());
    }
}
