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
}
