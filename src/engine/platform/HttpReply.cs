namespace Engine;

/// <summary>What came back from a request. The status is 0 when no server answered.</summary>
public sealed record HttpReply(int StatusCode, byte[] Body, string? Error = null)
{
    public static HttpReply NotFound => new(404, [], "404 Not Found");
}
