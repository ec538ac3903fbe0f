namespace Zimbler.Loading;

/// <summary>Unloads a scene if it is loaded.</summary>
public sealed class UnloadScene(string sceneName, int loadID, params int[] dependencies) : Job(loadID, LocalisationEnum.Loading, dependencies)
{
    private Operation? m_Operation;

    public override float Weight => 1;

    /// <summary>Also true before the job has run.</summary>
    public override bool IsComplete => m_Operation?.IsDone ?? true;

    public override float Completion => m_Operation?.Progress ?? 1;

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        m_Operation = Scenes.IsLoaded(sceneName) ? Scenes.Unload(sceneName) : null;
        yield return m_Operation;
        CompleteJob();
    }
}
