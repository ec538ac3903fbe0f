namespace Engine;

/// <summary>The real network, and local files by their "file://" address.</summary>
public sealed class SystemHttp : IHttp
{
    /// <summary>The most bytes that a server may send for one request.</summary>
    public const int LargestReply = 32 * 1024 * 1024;

    private const string FileScheme = "file://";

    /// <summary>
    /// The client's own timeout is off because it would cut off long downloads; HttpRequest watches
    /// the time and cancels through the token.
    /// </summary>
    private static readonly Lazy<HttpClient> s_Client = new(() => new HttpClient { Timeout = Timeout.InfiniteTimeSpan });

    public async Task<HttpReply> Get(
        string url, IReadOnlyDictionary<string, string> headers, Action<float> progress, CancellationToken cancel)
    {
        if (url.StartsWith(FileScheme, StringComparison.OrdinalIgnoreCase))
        {
            return await ReadFile(url[FileScheme.Length..], cancel).ConfigureAwait(false);
        }

        using var request = new HttpRequestMessage(HttpMethod.Get, url);
        foreach ((string name, string value) in headers)
        {
            request.Headers.Add(name, value);
        }

        using HttpResponseMessage response =
            await s_Client.Value.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancel).ConfigureAwait(false);
        // Arriving headers count as a sign of life, so the silence limit starts again before the
        // body.
        progress(0f);
        byte[] body = await ReadBody(response.Content, progress, cancel).ConfigureAwait(false);
        int status = (int)response.StatusCode;
        return new HttpReply(status, body, response.IsSuccessStatusCode ? null : $"{status} {response.ReasonPhrase}");
    }

    // Such addresses are glued together from folder names, so blanks and doubled slashes are common.
    private static async Task<HttpReply> ReadFile(string path, CancellationToken cancel)
    {
        path = OperatingSystem.IsWindows() ? path.TrimStart('/') : path;
        // The path is tried as written first, so a name that really contains "%20" is found before
        // unescaping.
        path = File.Exists(path) ? path : Uri.UnescapeDataString(path);
        return File.Exists(path)
            ? new HttpReply(200, await File.ReadAllBytesAsync(path, cancel).ConfigureAwait(false))
            : HttpReply.NotFound;
    }

    private static async Task<byte[]> ReadBody(HttpContent content, Action<float> progress, CancellationToken cancel)
    {
        using Stream source = await content.ReadAsStreamAsync(cancel).ConfigureAwait(false);
        using var body = new MemoryStream();
        var block = new byte[64 * 1024];
        while (await source.ReadAsync(block, cancel).ConfigureAwait(false) is var count and > 0)
        {
            // Counts received bytes, as the announced length may be missing. Exactly LargestReply
            // bytes still pass.
            if (body.Length + count > LargestReply)
            {
                throw new IOException("The reply is too large.");
            }

            body.Write(block, 0, count);
            // With 65536 of 262144 bytes this reports 0.25. Without a length it reports 0, which
            // still tells HttpRequest that bytes came.
            progress(content.Headers.ContentLength is > 0 and long total ? (float)body.Length / total : 0f);
        }

        return body.ToArray();
    }
}
