namespace Engine;

// Look-ups take a class, a base class or an interface. Disabled components count. Lists are the caller's and are emptied first.
public sealed partial class SceneObject
{
    /// <summary>The names from its root down to it: "/a/b".</summary>
    public string Path => $"{Transform.Parent?.SceneObject.Path}/{Name}";

    /// <summary>The object at a path that starts with a root's name; an active one is preferred.</summary>
    public static SceneObject? Find(string path)
    {
        using var scratch = Scenes.BorrowRoots(out List<Transform> roots);
        ReadOnlySpan<char> names = path.AsSpan().TrimStart('/');
        return (Transform.FindAmong(roots, names, activeOnly: true) ?? Transform.FindAmong(roots, names, activeOnly: false))?.SceneObject;
    }

    public static SceneObject? FindWithTag(string tag)
    {
        using var scratch = Scratch<SceneObject>.Borrow(out List<SceneObject> found);
        FindAllWithTag(tag, found);
        return found.Count > 0 ? found[0] : null;
    }

    public static void FindAllWithTag(string tag, List<SceneObject> results)
    {
        using var scratch = Scratch<Transform>.Borrow(out List<Transform> all);
        FindAll(all);
        results.Clear();
        foreach (Transform transform in all)
        {
            if (transform.SceneObject.Tag == tag)
            {
                results.Add(transform.SceneObject);
            }
        }
    }

    /// <summary>The first such component on any active object.</summary>
    public static T? FindFirst<T>()
        where T : class
    {
        using var scratch = Scratch<T>.Borrow(out List<T> found);
        FindAll(found);
        return found.Count > 0 ? found[0] : null;
    }

    /// <summary>All such components on active objects: scenes as loaded, persistent objects last.</summary>
    public static void FindAll<T>(List<T> results)
        where T : class
    {
        using var scratch = Scenes.BorrowRoots(out List<Transform> roots);
        results.Clear();
        foreach (Transform root in roots)
        {
            if (root.SceneObject.ActiveInHierarchy)
            {
                root.SceneObject.GetComponentsInChildren(results, includeInactive: false, append: true);
            }
        }
    }

    public T? GetComponent<T>()
        where T : class
    {
        foreach (Component component in m_Components)
        {
            if (component is T match)
            {
                return match;
            }
        }

        return null;
    }

    public Component? GetComponent(Type type) => m_Components.Find(type.IsInstanceOfType);

    public void GetComponents<T>(List<T> results)
        where T : class
    {
        results.Clear();
        AddComponentsTo(results);
    }

    /// <summary>On this object or the nearest ancestor, active or not.</summary>
    public T? GetComponentInParent<T>()
        where T : class => IsDestroyed ? null : GetComponent<T>() ?? Transform.Parent?.SceneObject.GetComponentInParent<T>();

    /// <summary>On this object, which may be inactive, or below it, depth first.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false)
        where T : class
    {
        if (GetComponent<T>() is { } own)
        {
            return own;
        }

        foreach (Transform child in Transform.ChildList)
        {
            if ((includeInactive || child.SceneObject.ActiveSelf) && child.SceneObject.GetComponentInChildren<T>(includeInactive) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public void GetComponentsInChildren<T>(List<T> results, bool includeInactive = false, bool append = false)
        where T : class
    {
        if (!append)
        {
            results.Clear();
        }

        AddComponentsTo(results);
        foreach (Transform child in Transform.ChildList)
        {
            if (includeInactive || child.SceneObject.ActiveSelf)
            {
                child.SceneObject.GetComponentsInChildren(results, includeInactive, append: true);
            }
        }
    }

    private void AddComponentsTo<T>(List<T> results)
        where T : class
    {
        foreach (Component component in m_Components)
        {
            if (component is T match)
            {
                results.Add(match);
            }
        }
    }
}
