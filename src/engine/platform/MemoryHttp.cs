namespace Engine;

/// <summary>A network of prepared replies; every other address is not found.</summary>
public sealed class MemoryHttp : IHttp
{
    public Dictionary<string, HttpReply> Replies { get; } = [];

    public List<(string Url, IReadOnlyDictionary<string, string> Headers)> Requests { get; } = [];

    public Task<HttpReply> Get(string url, IReadOnlyDictionary<string, string> headers, Action<float> progress, CancellationToken cancel)
    {
        Requests.Add((url, headers));
        return Task.FromResult(Replies.GetValueOrDefault(url, HttpReply.NotFound));
    }
}
