/*
 * Moves the texture offset of one material at a steady speed. OnCreate settles which material that
 * is, and OnStart registers with the UVController, whose frame loop then calls OnUpdate until
 * OnDestroy deregisters. The offset is read back from the material each time, so two scrollers on
 * the same material and texture add their speeds.
 */
namespace Zimbler.Presentation;

/// <summary>Scrolls a texture of a material, and so of every renderer that shares it.</summary>
public sealed class AnimateUVs : Component
{
    private static readonly ShaderProperty s_BumpMap = "_BumpMap";

    public string texture = "_MainTex";

    /// <summary>Widths of the texture a second.</summary>
    public Vector2 speed;
    public bool hasBumpMap = true;

    /// <summary>None: what the finder finds, or else a copy for its own renderer alone.</summary>
    public Material? targetMaterial;

    [Authored] private AssetFinder? m_TargetMaterialFinder;

    public void OnUpdate()
    {
        if (targetMaterial == null)
        {
            return;
        }

        ShaderProperty property = texture;
        var offset = targetMaterial.Values.GetTextureOffset(property) + speed * Time.DeltaTime;
        offset = new Vector2(Wrap(offset.X), Wrap(offset.Y));
        targetMaterial.Values.SetTextureOffset(property, offset);
        // The bump map gets the same offset instead of adding to its own, which keeps the two
        // aligned.
        if (hasBumpMap)
        {
            targetMaterial.Values.SetTextureOffset(s_BumpMap, offset);
        }
    }

    protected override void OnCreate()
    {
        if (targetMaterial == null)
        {
            // The renderer is asked only when no finder is set, not when the finder comes back
            // empty.
            targetMaterial = m_TargetMaterialFinder != null ? m_TargetMaterialFinder.GetAsset<Material>() : GetComponent<Renderer>()?.Material;
        }
    }

    protected override void OnStart()
    {
        if (UVController.Instance == null)
        {
            Logger.Error($"[AnimateUVs] {SceneObject.Path} needs a UVController in the scene.");
            return;
        }

        UVController.Instance.RegisterObject(this);
    }

    protected override void OnDestroy()
    {
        // The controller may already be gone when a scene is torn down.
        if (UVController.Instance != null)
        {
            UVController.Instance.DeregisterObject(this);
        }
    }

    /// <summary>
    /// Takes off one whole width, so the offset stays small and keeps its precision: 1.02 becomes
    /// 0.02, and -1.02 becomes -0.02. One turn a call is enough while a step stays below 1.
    /// </summary>
    private static float Wrap(float value) => value > 1 ? value - 1 : value < -1 ? value + 1 : value;
}
