using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tests;

/// <summary>
/// A real file server on a free port of this machine, and the door that leads to it through <see cref="SystemHttp"/>.
/// The door returns only when the network has done all that it is going to do, so that no clock races against it.
/// </summary>
public sealed class LoopbackServer : IHttp, IDisposable
{
    private static readonly TimeSpan s_Hung = TimeSpan.FromMinutes(1);

    private readonly TcpListener m_Listener = new(IPAddress.Loopback, 0);
    private readonly SystemHttp m_Client = new();
    private readonly IDataFolder m_Files;
    private readonly string m_Authorization;
    private readonly List<Task> m_Stalled = [];
    private TaskCompletionSource m_Released = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public LoopbackServer(IDataFolder files, string username, string password)
    {
        (m_Files, m_Authorization) = (files, $"Authorization: Basic {Convert.ToBase64String(Encoding.Latin1.GetBytes($"{username}:{password}"))}");
        m_Listener.Start();
        _ = Task.Run(Listen);
    }

    /// <summary>What becomes of a reply after half of its body.</summary>
    public enum Midway
    {
        GoOn,
        Stall,
        HangUp,
    }

    public string Url => $"http://{m_Listener.LocalEndpoint}";

    /// <summary>The name of every file that was asked for.</summary>
    public ConcurrentQueue<string> Asked { get; } = [];

    /// <summary>By file name: what is answered in place of the honest reply.</summary>
    public ConcurrentDictionary<string, Reply> Faults { get; } = [];

    /// <summary>Ends all faults, and lets the stalled replies arrive.</summary>
    public void Behave()
    {
        Faults.Clear();

        // These run after the game's own continuations, which were there first.
        Task[] heard = [.. m_Stalled.Select(reply => reply.ContinueWith(_ => { }, CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default))];
        m_Stalled.Clear();
        Interlocked.Exchange(ref m_Released, new(TaskCreationOptions.RunContinuationsAsynchronously)).SetResult();
        Assert.True(Task.WaitAll(heard, s_Hung), "A stalled reply never ended.");
    }

    public Task<HttpReply> Get(string url, IReadOnlyDictionary<string, string> headers, Action<float> progress, CancellationToken cancel)
    {
        Assert.StartsWith(Url, url);
        bool stalls = Faults.GetValueOrDefault(Path.GetFileName(url))?.Midway == Midway.Stall;
        var halfway = new TaskCompletionSource();
        Task<HttpReply> reply = Task.Run(() => m_Client.Get(url, headers, OnBytes, cancel));
        Assert.True(Task.WaitAny([reply, halfway.Task], s_Hung) >= 0, $"Nothing came from {url}.");
        m_Stalled.Add(reply);
        return reply;

        void OnBytes(float share)
        {
            progress(share);
            if (stalls && share >= 0.5f)
            {
                halfway.TrySetResult();
            }
        }
    }

    public void Dispose()
    {
        m_Listener.Dispose();
        m_Released.TrySetResult();
    }

    // Ends with the exception that a disposed listener throws.
    private async Task Listen()
    {
        while (true)
        {
            _ = Answer(await m_Listener.AcceptTcpClientAsync());
        }
    }

    private async Task Answer(TcpClient caller)
    {
        using TcpClient connection = caller;
        NetworkStream stream = connection.GetStream();
        using var reader = new StreamReader(stream);
        List<string> head = [];
        while (await reader.ReadLineAsync() is { Length: > 0 } line)
        {
            head.Add(line);
        }

        string path = head[0].Split(' ')[1][1..];
        Asked.Enqueue(Path.GetFileName(path));
        byte[]? file = m_Files.Read(path);
        Reply reply = !head.Contains(m_Authorization) ? new(401, []) : Faults.GetValueOrDefault(Path.GetFileName(path)) ?? new(file == null ? 404 : 200);
        byte[] body = reply.Body ?? file ?? [];
        int half = (body.Length + 1) / 2;
        Task released = m_Released.Task;

        await stream.WriteAsync(Encoding.ASCII.GetBytes(
            $"HTTP/1.1 {reply.Status} {(HttpStatusCode)reply.Status}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n"));
        await stream.WriteAsync(body.AsMemory(0, half));
        await (reply.Midway == Midway.Stall ? released : Task.CompletedTask);
        await stream.WriteAsync(reply.Midway == Midway.HangUp ? default : body.AsMemory(half));
    }

    /// <param name="Body">Left out, it is the file.</param>
    public sealed record Reply(int Status = 200, byte[]? Body = null, Midway Midway = Midway.GoOn);
}
