/*
 * Serves each camera that the base class offers by finding the colliders in a box ahead of it and
 * marking a coloured mesh for each, then letting the gizmos draw with the same wire material.
 * OnCreate turns the authored colours into the two lookups that Draw reads, so it must run before
 * the first camera is served. The mode is static and shared by all instances, and the console
 * button and ToggleMode step the same value.
 */
namespace Zimbler.DevTools;

/// <summary>Shows the colliders before the camera, each in the colour of its layer, and with them every <see cref="IGizmo"/>.</summary>
public sealed class CollisionDraw : SceneCameraTool
{
    private static readonly SteppedMode<Mode> s_Mode = new("Collision Debug");

    /// <summary>
    /// One query can report at most 1024 colliders. The array is reused for each camera, so entries
    /// beyond the returned count may belong to an earlier query.
    /// </summary>
    private readonly Collider[] m_Colliders = new Collider[1024];
    private readonly Dictionary<(int Layer, string Tag), Colour> m_SettingLookup = [];
    private readonly Colour[] m_LayerColours = new Colour[Layers.Count];
    private readonly List<IGizmo> m_Gizmos = [];

    [Authored] private Mesh m_MeshCube = null!;
    [Authored] private Mesh m_MeshSphere = null!;
    [Authored] private Material m_MaterialOpaque = null!;
    [Authored] private Material m_MaterialTransparent = null!;
    [Authored] private Material m_MaterialWireframe = null!;
    [Authored] private Material m_MaterialWireframeNoDepth = null!;
    [Authored] private LayerMask m_VisibleLayers = LayerMask.Everything;

    /// <summary>By the name of the layer; any other is white.</summary>
    [Authored] private Dictionary<string, Colour> m_DefaultColour = [];

    /// <summary>Other colours for some tags.</summary>
    [Authored] private List<ColliderSettings> m_Settings = [];

    public enum Mode
    {
        Off,
        Opaque,
        Clear_Opaque,
        Wireframe,
        Clear_Wireframe,
        WireframeNoDepth,
        Clear_WireframeNoDepth,
    }

    public static Mode CurrentMode
    {
        get => s_Mode.Value;
        set => s_Mode.Value = value;
    }

    public static void ToggleMode() => s_Mode.Step();

    protected override void OnCreate()
    {
        // If a layer and tag are listed twice, the later setting wins, because the indexer
        // overwrites.
        m_Settings.ForEach(setting => m_SettingLookup[(setting.m_Layer, setting.m_Tag)] = setting.m_Colour);
        for (int layer = 0; layer < Layers.Count; layer++)
        {
            m_LayerColours[layer] = m_DefaultColour.GetValueOrDefault(Layers.Name(layer), Colour.White);
        }
    }

    protected override void OnStart() => s_Mode.Register();

    protected override void Serve(Camera camera)
    {
        if (CurrentMode == Mode.Off)
        {
            return;
        }

        // The Clear modes differ from their partners only here: the scene is hidden and the
        // colliders stand alone.
        if (CurrentMode is Mode.Clear_Opaque or Mode.Clear_Wireframe or Mode.Clear_WireframeNoDepth)
        {
            camera.HideSceneOnce();
        }

        // The comparison leans on the order of Mode, where the two values without depth come last.
        // A value added after them would get this material too.
        Material wire = CurrentMode >= Mode.WireframeNoDepth ? m_MaterialWireframeNoDepth : m_MaterialWireframe;
        Transform eye = camera.Transform;
        // With a far distance of 100, the box is centred 45 units ahead of the camera and given 50
        // on each axis. A layer must be both in the tool's mask and in the camera's.
        int count = Physics.OverlapBox(
            eye.Position + eye.Forward * camera.Far * 0.45f, new Vector3(camera.Far * 0.5f), eye.Rotation, m_VisibleLayers & camera.Mask, m_Colliders);
        foreach (Collider collider in m_Colliders.AsSpan(0, count))
        {
            Draw(camera, collider, wire);
        }

        SceneObject.FindAll(m_Gizmos);
        foreach (IGizmo gizmo in m_Gizmos)
        {
            gizmo.DrawGizmo(new GizmoPen(camera, m_MeshCube, m_MeshSphere, wire, m_MaterialOpaque));
        }
    }

    // The orders of the materials put triggers after solid things, and edges last.
    private void Draw(Camera camera, Collider collider, Material wire)
    {
        int layer = collider.SceneObject.Layer;
        // A colour for this exact layer and tag goes before the colour of the layer.
        Colour colour = m_SettingLookup.GetValueOrDefault((layer, collider.SceneObject.Tag), m_LayerColours[layer]);
        // Only spheres have a mesh of their own. Any other collider is drawn as a cube, fitted by
        // its ShapeToWorld matrix.
        Mesh mesh = collider is SphereCollider ? m_MeshSphere : m_MeshCube;
        if (CurrentMode is Mode.Opaque or Mode.Clear_Opaque)
        {
            camera.MarkOnce(mesh, collider.IsTrigger ? m_MaterialTransparent : m_MaterialOpaque, collider.ShapeToWorld, colour);
        }

        camera.MarkOnce(mesh, wire, collider.ShapeToWorld, colour);
    }

    public sealed class ColliderSettings
    {
        public int m_Layer;
        public string m_Tag = SceneObject.Untagged;
        public Colour m_Colour = Colour.White;
    }
}
