namespace Zimbler.Level;

/// <summary>An event at a distance along a path.</summary>
public sealed class TriggerKeyframe : Keyframe<TriggerKeyStruct>;
