/*
 * Runs the boot's sign-in against a fake social network and a fake server, then reads the requests
 * sent to see which way it went. The constructor puts both fakes in place before StartServices.
 * Each test sets what the network will answer, calls SignInAtBoot, and compares the outcome.
 */
namespace Tests;

/// <summary>The sign-in at the boot, with a social network that a desktop does not have.</summary>
public sealed class SocialBootTests : OnlineTest
{
    private readonly SocialNetwork m_Network = new();

    public SocialBootTests()
    {
        SocialSignIn.Network = m_Network;
        Backend.Client = new LinkingBackend(Server);
        Server.Available = true;
        StartServices();
    }

    /// <summary>
    /// Names a logged event by its key and any other request by its type. GetServerMessages is left
    /// out so that it cannot shift the positions the tests look at.
    /// </summary>
    private IEnumerable<string> Requests =>
        Sent.Select(request => (request as LogEventRequest)?.EventKey ?? request.GetType().Name).Where(name => name != "GetServerMessages");

    [Fact]
    public void AnAccountThatConnectsBringsItsSavedGameAndNeedsNoDeviceSignIn()
    {
        m_Network.TokenAfterLogIn = "good";

        SignInAtBoot();

        Assert.Equal((1, 1, true), (m_Network.Activations, m_Network.LogIns, KestraneSaveFile.Instance.IsValid));
        Assert.Equal(("GetSaveData", "GetCurrentTime"), (Requests.ElementAt(1), Requests.Last()));
        Assert.False(GameSparksController.Instance.FacebookAuthenticationFailed);
        Assert.True(ServerTimeCheck.LocalTimeIsCorrect);
    }

    /// <summary>
    /// A bad token and a missing one both end in the device's sign-in followed by the time request,
    /// and leave one attempt. When the player cancels, the same happens but no attempt is left.
    /// </summary>
    [Theory]
    [InlineData("bad", false, "Authentication Error: {", 1)]
    [InlineData(null, false, "No access token available!", 1)]
    [InlineData(null, true, "No access token available!", 0)]
    public void WhenItFailsTheDeviceSignsInAndOnlyCancellingCostsAnAttempt(string? token, bool cancels, string error, int attemptsLeft)
    {
        (m_Network.TokenAfterLogIn, m_Network.Cancels) = (token, cancels);

        SignInAtBoot();

        ExpectError(error);
        Assert.Equal([nameof(DeviceAuthenticationRequest), "GetCurrentTime"], Requests.TakeLast(2));
        Assert.Equal((attemptsLeft, true), (MiscData.Instance.FacebookLoginRemainingAttempts, ServerTimeCheck.LocalTimeIsCorrect));
    }

    [Fact]
    public void WithNoAttemptLeftNobodyIsAskedAndTheDeviceSignsIn()
    {
        MiscData.Instance.FacebookLoginRemainingAttempts = 0;

        SignInAtBoot();

        // The network is never asked to log in, yet the server ends up authenticated.
        Assert.Equal((0, true), (m_Network.LogIns, Server.Authenticated));
    }

    /// <summary>
    /// Load gets no Start call here; the graph is just waited for. Two more frames pass before the
    /// requests are compared.
    /// </summary>
    private void SignInAtBoot()
    {
        LoadingService graph = InitServicesLoadingService.Load(3f);
        RunUntil(() => graph.IsComplete, 1f);
        Step(2);
    }
}
