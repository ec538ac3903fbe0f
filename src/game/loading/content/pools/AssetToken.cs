namespace Zimbler.Loading;

/// <summary>The handle of one pooled instance: whoever took it gives it back through this.</summary>
public sealed class AssetToken
{
    private readonly List<IAssetTokenMessages> m_MessageTargets = [];

    public AssetToken(AssetPool sourcePool, SceneObject instance)
    {
        SourcePool = sourcePool;
        AssetSceneObject = instance;
        instance.GetComponents(m_MessageTargets);
    }

    public AssetPool SourcePool { get; }

    public SceneObject AssetSceneObject { get; }

    public Transform AssetTransform => AssetSceneObject.Transform;

    public void Return() => SourcePool.Return(this);

    internal void OnTakenFromPool() => m_MessageTargets.ForEach(static target => target.OnTakenFromPool());

    internal void OnReturnToPool() => m_MessageTargets.ForEach(static target => target.OnReturnToPool());
}
