/*
 * Reads a transform's path from its object and reorders direct children by a comparison, leaving
 * deeper levels alone.
 */
namespace Zimbler.Foundation;

/// <summary>Paths and the order of children.</summary>
public static class TransformExtensions
{
    /// <summary>"/root/arm/hand".</summary>
    public static string GetPath(this Transform current) => current.SceneObject.Path;

    public static void SortChildren(this Transform parent, Comparison<Transform> comparison)
    {
        Transform[] children = parent.Children.ToArray();
        // Array.Sort is unstable, so children that compare as equal may change places.
        Array.Sort(children, comparison);
        for (int i = 0; i < children.Length; i++)
        {
            // Ascending order matters: slots below i are already final.
            children[i].SiblingIndex = i;
        }
    }

    public static void SortChildrenByName(this Transform parent) =>
        parent.SortChildren((a, b) => string.Compare(a.Name, b.Name, StringComparison.CurrentCultureIgnoreCase));
}
