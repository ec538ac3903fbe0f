namespace Zimbler.Level;

/// <summary>
/// The track of the level that is being played: it loads and unloads the level's scene, knows its rows and which one
/// the hero is on, and holds the templates of his jumps.
/// </summary>
public sealed partial class GeneratedTrackManager : SceneSingleton<GeneratedTrackManager>
{
    /// <summary>The parent of pooled objects that are not in use.</summary>
    public Transform? m_StoreTransform;

    /// <summary>The parent of track objects that belong to no level scene.</summary>
    public Transform? m_ActiveTransform;

    /// <summary>The depth of a row, for culling distances and for movers that keep step with the hero.</summary>
    public float m_ArcDistance = RowData.Depth;

    /// <summary>One for each <see cref="eArcType"/>, in its order.</summary>
    public PrecalculateArc[] m_PrecalculateArcs = [];

    public SceneObject? m_CollectablesGOStore;

    private readonly HashSet<ObjectReference> m_ObjectsToUpdate = [];

    public Transform StoreTransform => m_StoreTransform != null ? m_StoreTransform : Transform;

    /// <summary>The parent of collectables that are dropped in play.</summary>
    public SceneObject? CollectablesGO => m_CollectablesGOStore;

    /// <summary>The bean sounds in this level's order, kept here for the bean currency.</summary>
    public AudioClip[] ShuffledCurrencyBAudioClips { get; set; } = [];

    public int CurrentCurrencyBAudioClipIndex { get; set; }

    public IEnumerable<PlatformDetails> PlatformDetails => ThemeManager.Instance.PlatformDetails;

    public IEnumerable<ObjectDetails> ObjectDetails => ThemeManager.Instance.ObjectDetails;

    public IEnumerable<CollectableDetails> CollectableDetails => ThemeManager.Instance.CollectableDetails;

    public IEnumerable<EnemyDetails> EnemyDetails => ThemeManager.Instance.EnemyDetails;

    public PlatformDetails? GetPlatform(string name) => ThemeManager.Instance.GetDetailDescriptorByName<PlatformDetails>(name);

    public ObjectDetails? GetObject(string name) => ThemeManager.Instance.GetDetailDescriptorByName<ObjectDetails>(name);

    /// <summary>The record of the platform that an object is part of, or nothing.</summary>
    public PlatformDetails? FindPooledObject(SceneObject landed)
    {
        Transform? at = landed.Transform;
        while (at != null && at.SceneObject.Tag != PlatformReference.Tag)
        {
            at = at.Parent;
        }

        PlatformReference? reference = at == null ? null : at.GetComponent<PlatformReference>();
        return reference == null ? null : reference.Details as PlatformDetails;
    }

    /// <summary>Turns every flip platform that is switched on.</summary>
    public void FlipPlatforms()
    {
        (m_ActiveTransform != null ? m_ActiveTransform : Transform).SceneObject.BroadcastMessage(nameof(PlatformFlip.Flip));
        LevelDataBase? level = LevelHelpers.GetLevelDataBase();
        if (level != null)
        {
            level.SceneObject.BroadcastMessage(nameof(PlatformFlip.Flip));
        }
    }

    public void RegisterObject(ObjectReference reference) => m_ObjectsToUpdate.Add(reference);

    public void DeregisterObject(ObjectReference reference) => m_ObjectsToUpdate.Remove(reference);

    protected override void OnStart() => Generic.DestroyChildren(StoreTransform.SceneObject);

    protected override void OnFrame()
    {
        Camera? camera = MainCamera.Instance == null ? null : MainCamera.Instance.DefaultCamera;
        float cameraZ = camera == null ? 0 : camera.Transform.Position.Z;
        foreach (ObjectReference reference in m_ObjectsToUpdate)
        {
            if (reference != null)
            {
                reference.OnUpdate(cameraZ);
            }
        }
    }
}
