namespace Zimbler.Foundation;

/// <summary>Component look-ups by interface that bring their own list.</summary>
public static class SceneObject_GetInterfacesInChildren
{
    public static T? GetInterface<T>(this SceneObject source) where T : class => source.GetComponent<T>();

    public static List<T> GetInterfaces<T>(this SceneObject source) where T : class
    {
        var found = new List<T>();
        source.GetComponents(found);
        return found;
    }

    public static List<T> GetInterfacesInChildren<T>(this SceneObject source, bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        source.GetComponentsInChildren(found, includeInactive);
        return found;
    }

    public static T? GetInterfaceInParent<T>(this SceneObject source) where T : class => source.GetComponentInParent<T>();

    public static T? GetInterfaceInParent<T>(this Transform source) where T : class => source.GetComponentInParent<T>();
}
