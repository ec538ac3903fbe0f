namespace Zimbler.Level;

/// <summary>Objects that are switched on and off together.</summary>
public sealed class SceneObjectGroup : Component
{
    public SceneObject?[] m_SceneObjects = [];

    [Callable]
    public void SetActive(bool active)
    {
        foreach (SceneObject? member in m_SceneObjects)
        {
            member?.SetActive(active);
        }
    }
}
