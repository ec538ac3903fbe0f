namespace Engine;

/// <summary>Values along a path, which act on a component of whatever moves along it.</summary>
public abstract class KeyframeList : Component
{
    [Authored] private SplinePath? m_Path;

    /// <summary>Left out: the path on its own object.</summary>
    public SplinePath? Path
    {
        get => m_Path != null ? m_Path : m_Path = GetComponent<SplinePath>();
        set => m_Path = value;
    }

    /// <summary>What the values mean, for whoever lists them.</summary>
    public abstract string targetPropertyName { get; }

    public abstract bool CanActOn(Component target);

    public abstract void UpdateMovingObject(KeyframePair pair, PathMover mover);
}
