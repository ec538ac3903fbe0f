namespace Zimbler.Presentation;

/// <summary>Slides textures by the height of transforms, so that a clip which moves those moves the textures.</summary>
public sealed class UpdateTextureOffset : Component
{
    private static readonly ShaderProperty s_MainTexture = "_MainTex";

    [Authored] private List<MaterialOffset> m_Materials = [];

    protected override void OnFrame()
    {
        foreach (var pair in m_Materials)
        {
            if (pair.m_Material != null && pair.m_OffsetTransform != null)
            {
                pair.m_Material.Values.SetTextureOffset(s_MainTexture, new Vector2(0, pair.m_OffsetTransform.LocalPosition.Y));
            }
        }
    }

    public sealed class MaterialOffset
    {
        public Transform? m_OffsetTransform;
        public Material? m_Material;
    }
}
