namespace Desktop;

// A driver finishes a shader only when it is drawn with, and anew for each kind of blending, target and texture. So after every
// scene load and change of quality the cameras draw each kind of material in turn, on a triangle that covers no pixel.
public sealed partial class SceneDrawer
{
    private const int Rounds = 3;
    private const int LooksBehindCover = 6;

    private readonly List<Material> m_Looks = [];
    private readonly HashSet<object> m_Kinds = [];
    private readonly Mesh m_Speck = MakeSpeck();

    // The software renderer has one more version of each shader, for a mesh's first few draws.
    private readonly Mesh[] m_NewSpecks = [.. Enumerable.Range(0, LooksBehindCover).Select(_ => MakeSpeck())];
    private (int Reloads, int Quality, int Looks) m_RehearsedFor;
    private int m_Rehearsed;
    private int m_LooksInPicture;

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

    // A few in each picture, so that a loading screen keeps moving; one where the scene shows.
    private void Rehearse(Camera camera, bool covered)
    {
        var stage = (Content.Reloads, (int)Quality.Level, m_Looks.Count);
        if (stage != m_RehearsedFor)
        {
            (m_RehearsedFor, m_Rehearsed) = (stage, 0);
        }

        if (m_Rehearsed >= Rounds * m_Looks.Count || camera.Mask.Value == 0)
        {
            return;
        }

        int layer = BitOperations.TrailingZeroCount(camera.Mask.Value);
        int looks = covered ? LooksBehindCover : 1;
        m_LooksInPicture = Math.Max(m_LooksInPicture, looks);
        for (int i = 0; i < looks; i++)
        {
            Material look = m_Looks[(m_Rehearsed + i) % m_Looks.Count];
            m_Meshes.Forget(m_NewSpecks[i]);
            camera.DrawOnce(m_NewSpecks[i], look, Matrix4x4.Identity, layer);
            camera.DrawOnce(m_Speck, look, Matrix4x4.Identity, layer);
        }
    }
}
