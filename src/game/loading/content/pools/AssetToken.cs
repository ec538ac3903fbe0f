namespace Zimbler.Loading;

/// <summary>The handle of one pooled object, component or asset: whoever took it gives it back through this.</summary>
public sealed class AssetToken
{
    /// <summary>The number of an instance that has no place in a pool.</summary>
    public const int FreeStanding = -1;

    private const string NoName = "(Null Asset)";

    private static int s_GlobalInstances;

    private readonly List<IAssetTokenMessages> m_MessageTargets = [];

    static AssetToken() => World.OnReset(() => s_GlobalInstances = 0);

    public AssetToken(IAssetTokenHandler? sourcePool, EngineObject asset, int instance)
        : this(sourcePool, instance, asset, SceneObjectOf(asset))
    {
    }

    public AssetToken(IAssetTokenHandler? sourcePool, int instance, EngineObject? asset, SceneObject? sceneObject)
    {
        SourcePool = sourcePool;
        Instance = instance;
        Asset = asset;
        AssetSceneObject = sceneObject;
        sceneObject?.GetComponents(m_MessageTargets);
    }

    public IAssetTokenHandler? SourcePool { get; }

    /// <summary>Its position in the pool when it was made, or <see cref="FreeStanding"/>.</summary>
    public int Instance { get; }

    public string Name { get; private set; } = NoName;

    /// <summary>The name before the asset last changed.</summary>
    public string PreviousName { get; private set; } = NoName;

    /// <summary>Whether <see cref="Return"/> was ever called. A new take does not clear it.</summary>
    public bool ReturnedToPool { get; private set; }

    public EngineObject? Asset
    {
        get;
        set
        {
            if (!ReferenceEquals(field, value))
            {
                field = value;
                (PreviousName, Name) = (Name, value?.Name ?? NoName);
            }
        }
    }

    /// <summary>The object itself, or the component's; nothing for other assets.</summary>
    public SceneObject? AssetSceneObject { get; private set; }

    public Transform? AssetTransform => AssetSceneObject?.Transform;

    public string DebugTakenStackTrace { get; internal set; } = "Enable AssetPool.debugLostAssets for details";

    /// <summary>A numbered copy. Of a component, its whole object is copied.</summary>
    public static AssetToken InstantiateFromReference(IAssetTokenHandler? sourcePool, EngineObject referenceObject, int instance)
    {
        EngineObject copy = referenceObject.Copy();
        copy?.Name = $"{referenceObject.Name} {(instance == FreeStanding ? s_GlobalInstances++ : instance):D4}";
        return new AssetToken(sourcePool, copy!, instance);
    }

    public static SceneObject InstantiateTemplate(SceneObject template) => template.Copy();

    /// <summary>Throws when the asset is of another type.</summary>
    public T? GetAsset<T>()
        where T : EngineObject => Asset == null ? null : (T)Asset;

    public T? GetCachedComponent<T>()
        where T : class => AssetSceneObject?.GetComponent<T>();

    public void Return()
    {
        SourcePool?.Return(this);
        ReturnedToPool = true;
    }

    public void Destroy()
    {
        if (AssetSceneObject is not null)
        {
            AssetSceneObject.Destroy();
        }
        else if (Asset is Asset copy)
        {
            copy.Destroy();
        }

        (AssetSceneObject, Asset) = (null, null);
    }

    public void OnTakenFromPool()
    {
        foreach (IAssetTokenMessages target in m_MessageTargets)
        {
            target.OnTakenFromPool();
        }
    }

    public void OnReturnToPool()
    {
        foreach (IAssetTokenMessages target in m_MessageTargets)
        {
            target.OnReturnToPool();
        }
    }

    private static SceneObject? SceneObjectOf(EngineObject asset) =>
        asset == null ? throw new ArgumentException("Expected non null asset") : asset as SceneObject ?? (asset as Component)?.SceneObject;
}
