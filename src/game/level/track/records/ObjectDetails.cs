namespace Zimbler.Level;

/// <summary>A record that stands for one template.</summary>
public class ObjectDetails : DetailDescriptorBase
{
    public IntRange m_Rotation;
    public int m_RotationStep;
    public FloatRange m_Scale = new(1, 1);
    public Vector3 m_ThumbnailRotation;
    public SceneObject? m_ObjectTemplate;

    private AssetPool? m_AssetPool;

    /// <summary>Instances of the template, made when they are first asked for.</summary>
    public AssetPool? GetPool() => PoolOnDemand(ref m_AssetPool, m_ObjectTemplate);

    public override void CreatePools(Transform? store) => m_AssetPool = CreatePool(m_ObjectTemplate, store);
}
