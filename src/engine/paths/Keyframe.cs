namespace Engine;

/// <summary>A value at a distance along a path.</summary>
public class Keyframe<TValue>
{
    public float Position;
    public TValue Value = default!;
}
