/*
 * Starts all its scene loads together but activates them one at a time, in array order. With
 * activation held back, Run waits until the OnFinishedLevel event calls AllowSceneActivation,
 * which sets the shared flag and raises the priority. The job completes after the last scene, or
 * fails at the first error.
 */
namespace Zimbler.Loading;

/// <summary>
/// Loads scenes side by side and brings them to life in their order: at once, or only when the level has been left.
/// </summary>
public sealed class LoadMultiScene : Job
{
    private readonly string[] m_SceneNames;
    private LoadPriority m_Priority;
    private bool m_AllowSceneActivation;

    public LoadMultiScene(
        string[] sceneNames, int loadID, bool allowSceneActivation, LoadPriority priority, LocalisationEnum hint, params int[] dependencies)
        : base(loadID, hint, dependencies)
    {
        m_SceneNames = sceneNames;
        m_AllowSceneActivation = allowSceneActivation;
        m_Priority = priority;
        if (!allowSceneActivation)
        {
            // Subscribed here and not in Run, so a level that ends while the dependencies are
            // still pending is not missed: Run then finds the flag already set.
            UI.Instance!.OnFinishedLevel += AllowSceneActivation;
            TellHero(isWaiting: true);
        }
    }

    public override float Weight => 1;

    public void AllowSceneActivation()
    {
        World.SkipPicture();
        m_Priority = LoadPriority.High;
        m_AllowSceneActivation = true;
        UI.Instance!.OnFinishedLevel -= AllowSceneActivation;
    }

    public override IEnumerator<Wait> Run()
    {
        yield return Wait.For(base.Run());
        SceneLoad[] loads = Array.ConvertAll(m_SceneNames, Scenes.Load);
        Array.ForEach(loads, load => load.AllowActivation = m_AllowSceneActivation);
        while (!m_AllowSceneActivation)
        {
            yield return Wait.NextFrame;
        }

        TellHero(isWaiting: false);
        foreach (SceneLoad load in loads)
        {
            // Read only now, so a load that was held back gets High and not the priority it was
            // created with.
            load.Priority = (int)m_Priority;
            load.AllowActivation = true;
            yield return load;
            if (load.Error != null)
            {
                // One failure cancels the whole set, including loads that came earlier in the
                // array.
                Array.ForEach(loads, other => other.Cancel());
                ThrowJobError();
                yield break;
            }
        }

        CompleteJob();
    }

    public override string ToString() => "MultiSceneLoad";

    // The hero ends a level only while a load is there to hear of it.
    private static void TellHero(bool isWaiting)
    {
        if (PlayerController.Instance != null)
        {
            PlayerController.Instance.SetedOnFinishedLevel = isWaiting;
        }
    }
}
