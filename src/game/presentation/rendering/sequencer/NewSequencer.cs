namespace Zimbler.Presentation;

/// <summary>A marker that scenes may carry. What plays sequences is the <see cref="QzSequencer"/>.</summary>
public sealed class NewSequencer : Component;
