namespace Engine;

/// <summary>Keeps its object at a distance along a path.</summary>
public class PathMover : Component
{
    public SplinePath? Path;

    private float m_Distance;

    /// <summary>Setting it moves the object. On a closed path it goes on counting, lap after lap.</summary>
    public float Distance
    {
        get => m_Distance;
        set
        {
            m_Distance = value;
            Sync();
        }
    }

    /// <summary>Puts the object where its distance says.</summary>
    public virtual void Sync()
    {
        if (Path != null)
        {
            m_Distance = Path.Closed ? m_Distance : Path.Wrap(m_Distance);
            Transform.Position = Path.PointAt(m_Distance);
        }
    }
}
