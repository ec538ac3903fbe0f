namespace Zimbler.Foundation;

/// <summary>Finds descendants by name at any depth, active or not.</summary>
public static class Transform_FindInChildren
{
    /// <summary>The name may be a path. A direct child wins over one further down.</summary>
    public static Transform? FindInChildren(this Transform source, string name)
    {
        Transform? found = source.Find(name);
        for (int i = 0; found == null && i < source.ChildCount; i++)
        {
            found = source.GetChild(i).FindInChildren(name);
        }

        return found;
    }

    public static Transform[] FindManyInChildren(this Transform source, string name)
    {
        var found = new List<Transform>();
        source.FindManyInChildren(name, found);
        return [.. found];
    }

    public static void FindManyInChildren(this Transform source, string name, List<Transform> results)
    {
        foreach (Transform child in source.Children)
        {
            if (child.Name == name)
            {
                results.Add(child);
            }

            child.FindManyInChildren(name, results);
        }
    }

    /// <summary>The first such component on or below each descendant of that name that has one.</summary>
    public static T[] FindManyComponentsInChildren<T>(this Transform source, string name) where T : class =>
        [.. source.FindManyInChildren(name).Select(named => named.GetComponentInChildren<T>(includeInactive: true)).OfType<T>()];
}
