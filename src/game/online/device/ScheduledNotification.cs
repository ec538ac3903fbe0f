namespace Zimbler.Online;

/// <summary>A reminder and how long from now it is due.</summary>
public sealed record ScheduledNotification(string Title, string Text, TimeSpan Delay);
