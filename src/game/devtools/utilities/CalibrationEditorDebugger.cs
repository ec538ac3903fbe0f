namespace Zimbler.DevTools;

/// <summary>A marker that scenes may carry. It does nothing.</summary>
public sealed class CalibrationEditorDebugger : Component;
