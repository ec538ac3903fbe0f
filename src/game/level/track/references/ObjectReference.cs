namespace Zimbler.Level;

/// <summary>
/// A placeholder in a level: it names a record of the theme and puts that record's template below itself.
/// Most do so while the scene is prepared; those that depend on the player's progress wait until they start.
/// </summary>
public class ObjectReference : Component
{
    public string m_ReferencedTypeName = "";

    /// <summary>Optional. It wins over the name, so a record can be renamed without touching the levels.</summary>
    public string m_ReferenceIdentifier = "";

    // Authored so that a copy of a filled placeholder knows that it is filled.
    [Authored]
    protected SceneObject? m_ObjectInstance;

    private DetailDescriptorBase? m_Details;
    private bool m_NeedsDynamicBounds;

    public delegate void LoadedCallback(SceneObject created);

    public virtual string ReferencedTypeName => m_ReferencedTypeName;

    public virtual string ReferenceIdentifier => m_ReferenceIdentifier;

    /// <summary>Setting it points the placeholder at another record, and takes over that record's name.</summary>
    public virtual string ReferenceIdentifierAllPlatforms
    {
        get => m_ReferenceIdentifier;
        set
        {
            m_ReferenceIdentifier = value;
            m_ReferencedTypeName = GetObjectDetails(forceName: false)?.m_ObjectName ?? m_ReferencedTypeName;
        }
    }

    public virtual bool InstantiateOnRuntime => false;

    public SceneObject? ObjectInstance => m_ObjectInstance;

    public LoadedCallback? RefLoadedCallback { get; set; }

    /// <summary>The world box of everything below the placeholder.</summary>
    public Bounds Bounds { get; private set; }

    /// <summary>The record in the current themes, or nothing.</summary>
    public DetailDescriptorBase? Details =>
        m_Details != null && m_Details.Identifier == ReferenceIdentifier && m_Details.m_ObjectName == m_ReferencedTypeName
            ? m_Details
            : m_Details = GetObjectDetails(forceName: false);

    protected bool NamesRecord => m_ReferencedTypeName.Length > 0;

    /// <summary>The level's file and the placeholder's row in it, for messages.</summary>
    protected string Whereabouts => $"({(SceneObject.Scene is { } scene ? Content.FindSceneFile(scene.Path) : null)}: {SceneObject.Path})";

    public virtual DetailDescriptorBase? GetObjectDetails(bool forceName) => Resolve<ObjectDetails>(forceName);

    /// <summary>Fills the placeholder, unless it is filled already.</summary>
    public virtual void CreateReferencedObject()
    {
        if (NamesRecord && m_ObjectInstance == null && Details is ObjectDetails details)
        {
            InstantiateObject(details.m_ObjectTemplate);
        }

        if (m_ObjectInstance != null)
        {
            RefLoadedCallback?.Invoke(m_ObjectInstance);
        }

        if (InstantiateOnRuntime && GeneratedTrackManager.Instance != null)
        {
            GeneratedTrackManager.Instance.RegisterObject(this);
        }
    }

    /// <summary>Called every frame by the track, for placeholders whose objects were made in play and may wander.</summary>
    public virtual void OnUpdate(float cameraZ)
    {
        if (m_NeedsDynamicBounds && !Bounds.Contains(Transform.Position))
        {
            Measure();
        }
    }

    public void AttachChild(Transform child) => Generic.ObjectAttach(child, Transform);

    protected override void OnPrepare()
    {
        if (!InstantiateOnRuntime)
        {
            CreateReferencedObject();
        }
    }

    protected override void OnStart()
    {
        if (InstantiateOnRuntime)
        {
            CreateReferencedObject();
        }

        m_NeedsDynamicBounds = PerformanceTweaks.AutoCulling.Enabled && GeneratedTrackManager.Instance != null
            && Details is { m_CanAutoCull: true };
        Measure();
    }

    protected override void OnDestroy()
    {
        if (GeneratedTrackManager.Instance != null)
        {
            GeneratedTrackManager.Instance.DeregisterObject(this);
        }
    }

    protected virtual void InstantiateObject(SceneObject? template) => m_ObjectInstance = CreateTemplateInstance(template);

    /// <summary>A copy of the template that sits exactly on the placeholder.</summary>
    protected virtual SceneObject? CreateTemplateInstance(SceneObject? template) => LevelHelpers.CopyBelow(template, Transform);

    protected T? Resolve<T>(bool forceName)
        where T : DetailDescriptorBase
    {
        if (!forceName && ThemeManager.Instance.GetDetailDescriptorByID<T>(m_ReferenceIdentifier) is { } identified)
        {
            return identified;
        }

        T? named = ThemeManager.Instance.GetDetailDescriptorByName<T>(m_ReferencedTypeName);
        m_ReferenceIdentifier = named?.Identifier ?? m_ReferenceIdentifier;
        return named;
    }

    // The placeholder's own place is counted in, or one that lies beside its object would measure again every frame.
    private void Measure()
    {
        Bounds bounds = SceneObject.Bounds(EncapsulateFlags.MeshFilters | EncapsulateFlags.Colliders);
        bounds.Encapsulate(new Bounds(Transform.Position, new Vector3(0.01f)));
        Bounds = bounds;
    }
}
