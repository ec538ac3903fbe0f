namespace Zimbler.Presentation;

/// <summary>A marker that nothing reads: depth is kept by <see cref="Camera.KeepsDepth"/>.</summary>
public sealed class QzDepthMap : Component;
