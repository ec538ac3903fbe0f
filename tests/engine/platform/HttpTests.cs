using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tests;

public sealed class HttpTests : WorldTest
{
    [Fact]
    public void AnAnswerThatIsAlreadyThereStillComesInTheNextFrame()
    {
        ((MemoryHttp)World.Doors.Http).Replies["https://host/a"] = new HttpReply(200, "hello"u8.ToArray());

        HttpRequest found = Http.Get("https://host/a");
        HttpRequest missing = Http.Get("https://host/b");
        Assert.False(found.IsDone || missing.IsDone);
        Step();

        Assert.Equal((true, 200, "hello", null), (found.IsDone, found.StatusCode, found.Text, found.Error));
        Assert.Equal((true, 404, "404 Not Found"), (missing.IsDone, missing.StatusCode, missing.Error));
    }

    [Fact]
    public void FileAddressesMayHaveBlanksAndDoubledSlashes()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("my bundles ");
        File.WriteAllText(Path.Join(folder.FullName, "list.txt"), "content");

        HttpRequest request = Fetch($"file:///{folder.FullName}//list.txt");
        folder.Delete(recursive: true);

        Assert.Equal("content", request.Text);
        Assert.Equal(404, Fetch(request.Url).StatusCode);
        Assert.NotNull(Fetch("not an address").Error);
    }

    [Fact]
    public async Task ARealServerGetsTheHeadersAndItsRefusalIsAnError()
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        Task<string> heard = Task.Run(() =>
        {
            using Socket client = server.AcceptSocket();
            var bytes = new byte[4096];
            int count = client.Receive(bytes);
            client.Send("HTTP/1.1 403 Forbidden\r\nContent-Length: 2\r\n\r\nno"u8);
            return Encoding.ASCII.GetString(bytes, 0, count);
        });

        HttpRequest request = Fetch($"http://{server.LocalEndpoint}/a", new() { ["Authorization"] = "Basic YQ==" });

        Assert.Equal((403, "403 Forbidden", "no"), (request.StatusCode, request.Error, request.Text));
        Assert.Contains("Authorization: Basic YQ==", await heard);
    }

    private HttpRequest Fetch(string url, Dictionary<string, string>? headers = null)
    {
        World.Doors.Http = new SystemHttp();
        HttpRequest request = Http.Get(url, headers);
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                Step();
                return request.IsDone;
            },
            TimeSpan.FromSeconds(30)));
        return request;
    }
}
