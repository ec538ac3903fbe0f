namespace Zimbler.Flow.Units;

/// <summary>The switch outlives the graph.</summary>
public sealed class TaskInputControl() : ShipInputSwitch(_ => TaskShortcutIcon.AllowInput = true, _ => TaskShortcutIcon.AllowInput = false);
