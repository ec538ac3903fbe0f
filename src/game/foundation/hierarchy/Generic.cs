namespace Zimbler.Foundation;

/// <summary>Everyday work on the hierarchy: attaching, resetting and clearing.</summary>
public static class Generic
{
    /// <summary>Puts the object at the origin of a new parent, unturned and unscaled.</summary>
    public static void ObjectAttach(Transform target, Transform? parent)
    {
        target.SetParent(parent, keepWorldPose: false);
        ObjectLocalReset(target);
    }

    public static void ObjectAttach(SceneObject target, Transform? parent) => ObjectAttach(target.Transform, parent);

    public static void ObjectLocalReset(Transform target) =>
        (target.LocalPosition, target.LocalScale, target.LocalRotation) = (Vector3.Zero, Vector3.One, Quaternion.Identity);

    public static void ObjectReset(Transform target) =>
        (target.Position, target.LocalScale, target.Rotation) = (Vector3.Zero, Vector3.One, Quaternion.Identity);

    /// <summary>Sets the layer of the object and of everything below it.</summary>
    public static void ForceLayer(SceneObject target, int layer)
    {
        target.Layer = layer;
        foreach (Transform child in target.Transform.Children)
        {
            ForceLayer(child.SceneObject, layer);
        }
    }

    /// <summary>Switches the children off, so that they hear of it now, and destroys them.</summary>
    public static void DestroyChildren(Transform? parent) => ForEachChildFromLast(parent, child =>
    {
        child.SetActive(false);
        child.Destroy();
    });

    public static void DestroyChildren(SceneObject? parent) => DestroyChildren(parent == null ? null : parent.Transform);

    /// <summary>The same as <see cref="DestroyChildren(Transform)"/>: the engine has one kind of destruction.</summary>
    public static void DestroyImmediateChildren(Transform? parent) => DestroyChildren(parent);

    public static void DestroyImmediateChildren(SceneObject? parent) => DestroyChildren(parent);

    public static void HideChildren(Transform? parent, bool show) => ForEachChildFromLast(parent, child => child.SetActive(show));

    /// <summary>The replacement takes the name, the local pose and, in reverse order, the children of the original.</summary>
    public static void ReplaceSceneObject(SceneObject original, SceneObject replacement)
    {
        Transform from = original.Transform;
        Transform to = replacement.Transform;
        replacement.Name = original.Name;
        (to.LocalPosition, to.LocalScale, to.LocalRotation) = (from.LocalPosition, from.LocalScale, from.LocalRotation);
        ForEachChildFromLast(from, child => child.Transform.SetParent(to));
        original.Destroy();
    }

    /// <summary>"root/arm/hand".</summary>
    public static string SceneObjectPath(SceneObject target) => target.Path[1..];

    private static void ForEachChildFromLast(Transform? parent, Action<SceneObject> action)
    {
        if (parent == null)
        {
            return;
        }

        using var loan = Scratch<Transform>.Borrow(out List<Transform> children);
        children.AddRange(parent.Children);
        for (int i = children.Count - 1; i >= 0; i--)
        {
            if (children[i] != null)
            {
                action(children[i].SceneObject);
            }
        }
    }
}
