namespace Desktop;

// A driver finishes a shader only when it is drawn with, and anew for each kind of blending, target and texture. So the cameras
// draw each kind of material in turn, on a triangle that covers no pixel, long before anything wears it. They never stop:
// a new light or quality changes the kinds, and is then paid for at once, behind the fade that comes with it.
public sealed partial class SceneDrawer
{
    private readonly List<Material> m_Looks = [];
    private readonly HashSet<object> m_Kinds = [];
    private readonly Mesh m_Speck = MakeSpeck();

    /// <summary>Brings an asset to the graphics card before it is first drawn.</summary>
    public void Install(Asset asset)
    {
        switch (asset)
        {
            case Mesh mesh:
                m_Meshes[mesh].Refresh();
                break;
            case Texture texture and not RenderTexture:
                m_Textures.Bind(0, texture);
                break;
            case Material material when m_Kinds.Add(KindOf(material)):
                ShaderNamed(material.Shader);
                m_Looks.Add(material);
                break;
        }

        RestoreState();
    }

    private static object KindOf(Material material) => (
        material.Shader, material.Blend, material.TwoSided, material.IsBackdrop, material.Outlined, material.Passes.Count,
        material.Values.GetTexture(s_MainTexture) is { } texture ? (texture.Repeat, texture.Mipmaps, texture.PointFilter) : default(object));

    private static Mesh MakeSpeck()
    {
        var speck = new Mesh { Name = "Speck" };
        speck.SetGeometry([Vector3.Zero], [0, 0, 0]);
        return speck;
    }

    // One in each picture, so that a loading screen keeps moving.
    private void Rehearse(Camera camera)
    {
        if (m_Looks.Count > 0 && camera.Mask.Value != 0)
        {
            camera.DrawOnce(m_Speck, m_Looks[m_Frames % m_Looks.Count], Matrix4x4.Identity, BitOperations.TrailingZeroCount(camera.Mask.Value));
        }
    }
}
