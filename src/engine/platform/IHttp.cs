namespace Engine;

/// <summary>The door to the network.</summary>
public interface IHttp
{
    /// <summary>Fetches an address. Progress (0 to 1) is reported whenever bytes come; that, and the end, may happen on any thread.</summary>
    Task<HttpReply> Get(string url, IReadOnlyDictionary<string, string> headers, Action<float> progress, CancellationToken cancel);
}
