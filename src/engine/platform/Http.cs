namespace Engine;

/// <summary>Fetches web addresses and "file://" addresses.</summary>
public static class Http
{
    private static CancellationTokenSource s_WorldEnded = new();

    static Http() => World.OnReset(() =>
    {
        s_WorldEnded.Cancel();
        s_WorldEnded = new CancellationTokenSource();
    });

    /// <summary>The request ends in a later frame step, never inside this call, and every failure is its error text.</summary>
    public static HttpRequest Get(string url, IReadOnlyDictionary<string, string>? headers = null, HttpLimits? limits = null) =>
        new(url, headers ?? new Dictionary<string, string>(), limits ?? new HttpLimits(), s_WorldEnded.Token);
}
