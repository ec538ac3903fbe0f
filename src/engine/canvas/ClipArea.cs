namespace Engine;

/// <summary>What lies below this element, 3D models too, is neither drawn nor pressed outside its rectangle.</summary>
public sealed class ClipArea : Component;
