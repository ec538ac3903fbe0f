namespace Zimbler.Online;

/// <summary>Asks for a set of configured values; it comes back in <see cref="BackendReply.PropertySet"/>.</summary>
public sealed record GetPropertySetRequest(string ShortCode) : BackendRequest;
