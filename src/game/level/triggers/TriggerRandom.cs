namespace Zimbler.Level;

/// <summary>Passes every trigger on to some of its objects, drawn by chance and none twice.</summary>
public sealed class TriggerRandom : Component
{
    public SceneObject?[] m_TriggerObjects = [];
    public int m_RandomCount;

    [Callable]
    public void DoTrigger(string lName)
    {
        List<SceneObject?> left = [.. m_TriggerObjects];
        for (int i = 0; i < m_RandomCount && left.Count > 0; i++)
        {
            int drawn = Chance.Range(0, left.Count);
            left[drawn]?.BroadcastMessage(nameof(DoTrigger), lName);
            left.RemoveAt(drawn);
        }
    }
}
