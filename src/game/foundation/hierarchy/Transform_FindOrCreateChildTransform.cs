namespace Zimbler.Foundation;

/// <summary>Makes sure that a path of objects exists. Nothing in the game uses it.</summary>
public static class Transform_FindOrCreateChildTransform
{
    public static Transform FindOrCreateChildTransform(this Transform source, string path)
    {
        foreach (string name in path.Split('/', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            Transform? child = source.Find(name);
            if (child == null)
            {
                child = new SceneObject(name).Transform;
                Generic.ObjectAttach(child, source);
            }

            source = child;
        }

        return source;
    }
}
