namespace Desktop;

// A driver finishes a shader only when it is drawn with, and anew for each kind of blending, target and texture. So after every
// scene load and change of quality the cameras draw each kind of material in turn, on a triangle that covers no pixel.
public sealed partial class SceneDrawer
{
    private const int Rounds = 3;

    private readonly List<Material> m_Looks = [];
    private readonly HashSet<object> m_Kinds = [];
    private readonly Mesh m_Speck = MakeSpeck();

    // The software renderer has one more version of each shader, for a mesh's first few draws.
    private readonly Mesh m_NewSpeck = MakeSpeck();
    private (int Reloads, int Quality, int Looks) m_RehearsedFor;
    private int m_RehearsalEnd;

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
        var stage = (Content.Reloads, (int)Quality.Level, m_Looks.Count);
        if (stage != m_RehearsedFor)
        {
            (m_RehearsedFor, m_RehearsalEnd) = (stage, m_Frames + (Rounds * m_Looks.Count));
        }

        if (m_Frames < m_RehearsalEnd && camera.Mask.Value != 0)
        {
            (Material look, int layer) = (m_Looks[m_Frames % m_Looks.Count], BitOperations.TrailingZeroCount(camera.Mask.Value));
            m_Meshes.Forget(m_NewSpeck);
            camera.DrawOnce(m_NewSpeck, look, Matrix4x4.Identity, layer);
            camera.DrawOnce(m_Speck, look, Matrix4x4.Identity, layer);
        }
    }
}
