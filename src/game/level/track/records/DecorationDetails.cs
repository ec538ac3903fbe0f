namespace Zimbler.Level;

/// <summary>Something to look at beside the track.</summary>
public sealed class DecorationDetails : ObjectDetails;
