namespace Zimbler.Presentation;

/// <summary>Marks a timeline whose speed is controlled. It does nothing itself.</summary>
public sealed class TimeControlPlayable : Component;
