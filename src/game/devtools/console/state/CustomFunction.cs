namespace Zimbler.DevTools;

/// <summary>A button on the User tab.</summary>
public sealed record CustomFunction(string Name, Action? Callback);
