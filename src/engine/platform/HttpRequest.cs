using System.Text;

namespace Engine;

/// <summary>One download, started by <see cref="Http.Get"/>.</summary>
public sealed class HttpRequest : Operation
{
    private readonly CancellationToken m_WorldEnded;
    private readonly CancellationTokenSource m_GivenUp;
    private readonly HttpLimits m_Limits;
    private readonly Action m_Watch;
    private readonly double m_Began = Time.PreciseRealSeconds;
    private double m_LastHeard = Time.PreciseRealSeconds;

    // Set by the network's thread, so that bytes count even if they came while no frame ran.
    private volatile bool m_Heard;
    private volatile bool m_Answered;

    internal HttpRequest(string url, IReadOnlyDictionary<string, string> headers, HttpLimits limits, CancellationToken worldEnded)
    {
        (Url, m_Limits, m_WorldEnded) = (url, limits, worldEnded);
        m_GivenUp = CancellationTokenSource.CreateLinkedTokenSource(worldEnded);
        World.Post(m_Watch = Watch);
        _ = Fetch(World.Doors.Http, headers, m_GivenUp.Token);
    }

    public string Url { get; }

    /// <summary>0 until a server has answered.</summary>
    public int StatusCode { get; private set; }

    public byte[] Body { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Body).TrimStart('\uFEFF');

    /// <summary>Hangs up. A request that is not done yet ends here, with an error.</summary>
    public void Abort() => GiveUp("The request was given up.");

    private void GiveUp(string error)
    {
        if (!IsDone)
        {
            m_GivenUp.Cancel();
            End(new HttpReply(0, [], error));
        }
    }

    private void End(HttpReply reply)
    {
        m_GivenUp.Dispose();
        (StatusCode, Body) = (reply.StatusCode, reply.Body);
        Finish(reply.Error);
    }

    private void Watch()
    {
        if (IsDone || m_Answered)
        {
            return;
        }

        double now = Time.PreciseRealSeconds;
        if (m_Heard)
        {
            (m_Heard, m_LastHeard) = (false, now);
        }

        if (now - m_LastHeard >= m_Limits.Silence || now - m_Began >= m_Limits.Total)
        {
            GiveUp("The request timed out.");
        }
        else
        {
            World.Post(m_Watch);
        }
    }

    private async Task Fetch(IHttp door, IReadOnlyDictionary<string, string> headers, CancellationToken givenUp)
    {
        HttpReply reply;
        try
        {
            reply = await door.Get(Url, headers, OnBytes, givenUp).ConfigureAwait(false);
        }
        catch (Exception exception)
        {
            reply = new HttpReply(0, [], exception.Message);
        }

        m_Answered = true;
        Post(() => End(reply));
    }

    private void OnBytes(float share)
    {
        m_Heard = true;
        Post(() => Progress = share);
    }

    // A late answer must not reach the next world, nor a request that was given up.
    private void Post(Action answer) => World.Post(() =>
    {
        if (!IsDone && !m_WorldEnded.IsCancellationRequested)
        {
            answer();
        }
    });
}
