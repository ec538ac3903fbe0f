namespace Zimbler.Online;

/// <summary>Signs in with a social account, switching to the player it is already linked to if there is one.</summary>
public sealed record FacebookConnectRequest(string AccessToken, bool SwitchIfPossible = true) : BackendRequest
{
    /// <summary>Leaves the token out, so that it cannot end up in a log.</summary>
    public override string ToString() => nameof(FacebookConnectRequest);
}
