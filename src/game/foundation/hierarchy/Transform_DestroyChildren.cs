namespace Zimbler.Foundation;

/// <summary>Empties a holder.</summary>
public static class Transform_DestroyChildren
{
    public static void DestroyChildren(this Transform parent)
    {
        foreach (Transform child in parent.Children.ToArray())
        {
            child.SceneObject.Destroy();
        }
    }

    /// <summary>Puts a copy of the template in place of all children; without a template, nothing.</summary>
    public static SceneObject? HoldOnly(this Transform parent, SceneObject? template)
    {
        parent.DestroyChildren();
        return template != null ? template.Copy(parent) : null;
    }
}
