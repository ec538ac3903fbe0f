using System.Diagnostics.CodeAnalysis;

namespace Zimbler.Foundation;

/// <summary>Component look-ups, the static flag, and copying several objects at once.</summary>
public static class SceneObjectExt
{
    public static T GetOrAddComponent<T>(this SceneObject target) where T : Component =>
        target.TryGetComponent(out T? component) ? component : target.AddComponent<T>();

    public static bool HasComponent<T>(this SceneObject target) where T : class => target.GetComponent<T>() != null;

    public static bool TryGetComponent<T>(this SceneObject target, [NotNullWhen(true)] out T? component) where T : class =>
        (component = target.GetComponent<T>()) != null;

    public static void ChangeStaticFlag(this SceneObject target, bool isStatic, bool changeChildren)
    {
        target.IsStatic = isStatic;
        foreach (Transform child in changeChildren ? target.Transform.Children : [])
        {
            child.SceneObject.ChangeStaticFlag(isStatic, changeChildren);
        }
    }

    /// <summary>
    /// Copies a selection as one piece, so that references between its objects lead to the copies. They go under the
    /// originals' parent if all have the same.
    /// </summary>
    public static List<SceneObject> Duplicate(IEnumerable<SceneObject?> sourceObjs)
    {
        Transform[] selected = [.. sourceObjs.Where(source => source != null).Select(source => source!.Transform).Distinct()];
        Transform[] sources = [.. selected.Where(source => !selected.Any(source.IsDescendantOf))];
        Transform?[] parents = [.. sources.Select(source => source.Parent)];
        Transform? commonParent = parents.Distinct().Count() == 1 ? parents[0] : null;

        var holder = new SceneObject("Selection");
        Array.ForEach(sources, source => source.SetParent(holder.Transform));
        SceneObject copiedHolder = holder.Copy();
        Transform[] copies = copiedHolder.Transform.Children.ToArray();
        Array.ForEach(copies, copy => copy.SetParent(commonParent));
        foreach ((Transform source, Transform? parent) in sources.Zip(parents))
        {
            source.SetParent(parent);
        }

        copiedHolder.Destroy();
        holder.Destroy();
        return [.. copies.Select(copy => copy.SceneObject)];
    }

    /// <summary>A running game has no selection.</summary>
    public static void DuplicateSelected()
    {
    }
}
