namespace Desktop;

// A driver finishes a shader only when it is drawn with, and again for each kind of blending and of target. So every kind of
// camera draws each kind of material once, on a triangle that covers no pixel, long before anything wears it.
public sealed partial class SceneDrawer
{
    private readonly List<Material> m_Looks = [];
    private readonly Dictionary<(bool Effects, bool Depth, bool Target, bool Smooth, string Pass), int> m_LooksRehearsed = [];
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
            case Material material when !m_Looks.Exists(known => AreDrawnAlike(known, material)):
                ShaderNamed(material.Shader);
                m_Looks.Add(material);
                break;
        }

        RestoreState();
    }

    private static bool AreDrawnAlike(Material a, Material b) =>
        (a.Shader, a.Blend, a.TwoSided, a.IsBackdrop, a.Outlined, a.Passes.Count) == (b.Shader, b.Blend, b.TwoSided, b.IsBackdrop, b.Outlined, b.Passes.Count);

    private static Mesh MakeSpeck()
    {
        var speck = new Mesh { Name = "Speck" };
        speck.SetGeometry([Vector3.Zero], [0, 0, 0]);
        return speck;
    }

    // One in each picture, so that a loading screen keeps moving.
    private void Rehearse(Camera camera)
    {
        var kind = (camera.HasEffects, camera.KeepsDepth, camera.Target != null, SmoothEdges, camera.Pass);
        int done = m_LooksRehearsed.GetValueOrDefault(kind);
        if (done < m_Looks.Count && camera.Mask.Value != 0)
        {
            m_LooksRehearsed[kind] = done + 1;
            camera.DrawOnce(m_Speck, m_Looks[done], Matrix4x4.Identity, BitOperations.TrailingZeroCount(camera.Mask.Value));
        }
    }
}
