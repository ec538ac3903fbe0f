namespace Engine;

/// <summary>Copies of templates, live objects and assets. Of a component, its whole object is copied and its counterpart answered.</summary>
public static class Copying
{
    /// <summary>The copy has the original's local pose, below the parent if there is one.</summary>
    public static T Copy<T>(this T original, Transform? parent = null)
        where T : EngineObject => Copy(original, parent, null);

    /// <summary>Position and rotation are those in the world.</summary>
    public static T Copy<T>(this T original, Vector3 position, Quaternion rotation, Transform? parent = null)
        where T : EngineObject => Copy(original, parent, (position, rotation));

    private static T Copy<T>(T original, Transform? parent, (Vector3 Position, Quaternion Rotation)? pose)
        where T : EngineObject
    {
        if (original == null || parent is { IsDestroyed: true })
        {
            Logger.Error($"[Copying] The {typeof(T).Name} to copy, or the parent for it, does not exist.");
            return null!;
        }

        var copier = new Copier();
        if (original is Asset asset)
        {
            return (T)(EngineObject)copier.CopyAsset(asset);
        }

        SceneObject copy = copier.CopyTree(original as SceneObject ?? ((Component)(EngineObject)original).SceneObject);
        if (parent != null)
        {
            copy.Transform.JoinParent(parent);
        }
        else
        {
            copy.Transform.JoinScene(Scenes.HomeOfNewObjects);
        }

        if (pose is var (position, rotation))
        {
            copy.Transform.SetPositionAndRotation(position, rotation);
        }

        SceneObject.Wake(copy);
        return (T)copier.Counterpart(original);
    }
}
