namespace Zimbler.Level;

/// <summary>The root of a running level. The hero starts where it stands.</summary>
public sealed class LevelRoot : LevelDataBase
{
    private const float FinishSearchSeconds = 10;

    private List<ScoreAwarder>? m_ScoreAwarders;

    public Vector3 StartPlatform => Transform.Position;

    /// <summary>Where the finish platform is; zero until it has been found.</summary>
    public Vector3 FinalPlatform { get; private set; }

    public override LevelType GetLevelType() => LevelType.General;

    /// <summary>Changes nothing: the start is always the root's own place.</summary>
    public void SetStartPlatform(Transform platform)
    {
    }

    /// <summary>Every checkpoint of the level, also those in rows that are switched off.</summary>
    public List<ScoreAwarder> GetCheckPoints() =>
        m_ScoreAwarders ??= FindInLevel<ScoreAwarder>().FindAll(awarder => awarder.Category == ScoreAwarder.eCategory.Checkpoint);

    protected override void OnStart()
    {
        m_ScoreAwarders = null;
        GetCheckPoints();
        StartRoutine(FindFinalPlatform());
    }

    private IEnumerator<Wait> FindFinalPlatform()
    {
        for (float waited = 0; waited < FinishSearchSeconds; waited += Time.DeltaTime)
        {
            PlatformScoreTarget? finish = SceneObject.FindFirst<PlatformScoreTarget>();
            if (finish != null)
            {
                FinalPlatform = finish.Transform.Position;
                yield break;
            }

            yield return Wait.NextFrame;
        }
    }

    private List<T> FindInLevel<T>()
        where T : Component
    {
        List<T> below = [], active = [];
        GetComponentsInChildren(below, includeInactive: true);
        SceneObject.FindAll(active);
        return [.. below.Union(active)];
    }
}
