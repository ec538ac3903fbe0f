namespace Zimbler.Presentation;

/// <summary>A camera may carry it, and nothing reads it: edges are smoothed as <see cref="Quality.SmoothEdges"/> says.</summary>
public sealed class QzFXAA : Component;
