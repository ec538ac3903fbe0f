namespace Zimbler.Online;

/// <summary>Signs in the account that belongs to this device.</summary>
public sealed record DeviceAuthenticationRequest(ScriptData ScriptData) : BackendRequest;
