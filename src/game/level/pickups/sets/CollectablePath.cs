namespace Zimbler.Level;

/// <summary>Points of a level in a row, such as a chaser's way.</summary>
public abstract class CollectablePath<T> : Component
    where T : ResolvableTransformReference
{
    public T?[] m_PathPoints = [];

    public int GetPathPointCount() => m_PathPoints.Length;

    public T? GetPathData(int index) => index >= 0 && index < m_PathPoints.Length ? m_PathPoints[index] : null;

    public Transform? GetPathPoint(int index) => GetPathData(index)?.Resolve();
}
