namespace Zimbler.Loading;

/// <summary>Loads one scene, beside the others or in their place.</summary>
public sealed class LoadScene(
    string sceneName, int loadID, LoadPriority priority, LocalisationEnum hint, LoadSceneMode mode, params int[] dependencies)
    : Job(loadID, hint, dependencies)
{
    private SceneLoad? m_LoadOperation;

    public override float Weight => 1;

    /// <summary>True as soon as the new scene is there; those that wait are told only when the old ones are gone too.</summary>
    public override bool IsComplete => m_LoadOperation is { IsDone: true, Error: null };

    public override float Completion => m_LoadOperation?.Progress ?? 0;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        Scene[] replaced = mode == LoadSceneMode.Single ? [.. Scenes.Loaded] : [];
        m_LoadOperation = Scenes.Load(sceneName);
        m_LoadOperation.Priority = (int)priority;
        yield return m_LoadOperation;

        foreach (Scene scene in IsComplete ? replaced : [])
        {
            yield return Scenes.Unload(scene);
        }

        EndAs(m_LoadOperation);
    }

    public override string ToString() => $"{base.ToString()} ({sceneName})";
}
