namespace Zimbler.Online;

/// <summary>Asks for one configured value; it comes back in <see cref="BackendReply.Property"/>.</summary>
public sealed record GetPropertyRequest(string ShortCode) : BackendRequest;
