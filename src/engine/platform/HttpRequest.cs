using System.Text;

namespace Engine;

/// <summary>One download, started by <see cref="Http.Get"/>.</summary>
public sealed class HttpRequest : Operation
{
    private readonly CancellationToken m_WorldEnded;

    internal HttpRequest(string url, IReadOnlyDictionary<string, string> headers, CancellationToken worldEnded)
    {
        Url = url;
        m_WorldEnded = worldEnded;
        _ = Fetch(World.Doors.Http, headers);
    }

    public string Url { get; }

    /// <summary>0 until a server has answered.</summary>
    public int StatusCode { get; private set; }

    public byte[] Body { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Body);

    private async Task Fetch(IHttp door, IReadOnlyDictionary<string, string> headers)
    {
        HttpReply reply;
        try
        {
            reply = await door.Get(Url, headers, share => Post(() => Progress = share), m_WorldEnded).ConfigureAwait(false);
        }
        catch (Exception exception)
        {
            reply = new HttpReply(0, [], exception.Message);
        }

        Post(() =>
        {
            (StatusCode, Body) = (reply.StatusCode, reply.Body);
            Finish(reply.Error);
        });
    }

    // A late answer must not reach the next world.
    private void Post(Action answer) => World.Post(() =>
    {
        if (!m_WorldEnded.IsCancellationRequested)
        {
            answer();
        }
    });
}
