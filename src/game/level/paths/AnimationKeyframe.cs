namespace Zimbler.Level;

/// <summary>A change of clip at a distance along a path.</summary>
public sealed class AnimationKeyframe : Keyframe<AnimationKeyStruct>;
