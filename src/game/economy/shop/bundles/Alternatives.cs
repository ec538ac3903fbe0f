namespace Zimbler.Economy;

/// <summary>Objects of which one shows at a time.</summary>
internal static class Alternatives
{
    /// <summary>Answers the one that is now on; null when there is none at that index.</summary>
    public static SceneObject? ShowOnly(this SceneObject[] objects, int index)
    {
        for (int i = 0; i < objects.Length; i++)
        {
            objects[i].SetActive(i == index);
        }

        return objects.ElementAtOrDefault(index);
    }
}
