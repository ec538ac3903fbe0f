namespace Zimbler.DevTools;

/// <summary>A switch on the User tab.</summary>
public sealed record CustomToggles(string Name, Action<bool>? Callback)
{
    public bool State { get; set; }
}
