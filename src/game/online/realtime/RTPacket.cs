namespace Zimbler.Online;

/// <summary>A packet of a realtime session.</summary>
public sealed record RTPacket(int OpCode, RTData Data);
