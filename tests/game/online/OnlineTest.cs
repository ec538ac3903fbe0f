namespace Tests;

/// <summary>A world with a local backend that is not available yet, and a list of what it was sent.</summary>
public abstract class OnlineTest : WorldTest
{
    protected OnlineTest()
    {
        Backend.Client = Server = new LocalBackend();
        Server.Received += Sent.Add;
    }

    protected LocalBackend Server { get; }

    protected List<BackendRequest> Sent { get; } = [];

    protected MemoryDevice Machine => (MemoryDevice)World.Doors.Device;

    public static IEnumerable<string> Events => LocalAnalytics.Events
        .Where(entry => entry.Service == "Flurry")
        .Select(entry => $"{entry.Name} {string.Concat(entry.Parameters)}".Trim());

    /// <summary>Makes the objects that the landing scene brings.</summary>
    protected SceneObject StartServices()
    {
        SceneObject services = Content.Load<SceneObject>("scenes/parts/online")!.Copy();
        Step();
        return services;
    }

    protected void SignIn()
    {
        Server.Available = true;
        new DeviceAuthenticationRequest(new ScriptData()).Send(_ => { });
        Step(2);
    }

    protected BackendReply Ask(BackendRequest request)
    {
        List<BackendReply> replies = [];
        request.Send(replies.Add);
        Assert.Empty(replies);
        Run(12f, 0.1f);
        return Assert.Single(replies);
    }

    protected void Answer(string eventKey, string json) => Server.Scripts[eventKey] = _ => BackendReply.Success(ScriptData.Parse(json));
}
