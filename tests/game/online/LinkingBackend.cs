/*
 * Wraps a local backend and hands everything on to it, except that a Facebook sign-in with the
 * token "good" is replaced by a device sign-in.
 */
namespace Tests;

/// <summary>Takes the token "good" for a sign-in.</summary>
public sealed class LinkingBackend(LocalBackend inner) : IBackend
{
    public event Action<bool>? AvailabilityChanged { add => inner.AvailabilityChanged += value; remove => inner.AvailabilityChanged -= value; }

    public event Action<string>? AuthenticationChanged { add => inner.AuthenticationChanged += value; remove => inner.AuthenticationChanged -= value; }

    public bool Available => inner.Available;

    public bool Authenticated => inner.Authenticated;

    public string UserId => inner.UserId;

    /// <summary>
    /// After the swap the inner backend answers, and changes its own state, as for a device; a
    /// request with any other token reaches it unchanged.
    /// </summary>
    public void Deliver(BackendRequest request, Action<BackendReply> onReply) =>
        inner.Deliver(request is FacebookConnectRequest { AccessToken: "good" } ? new DeviceAuthenticationRequest(new ScriptData()) : request, onReply);
}
