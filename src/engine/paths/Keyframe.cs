namespace Engine;

/// <summary>A value at a distance along a path.</summary>
public class Keyframe<TValue>
{
    /// <summary>Along the path, from its start or from where it passes nearest to <see cref="Near"/>.</summary>
    public float Position;

    /// <summary>A place in the path's space.</summary>
    public Vector3? Near;
    public TValue Value = default!;
}
