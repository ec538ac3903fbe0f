namespace Engine;

/// <summary>A shader with its values and the way it is drawn. Renderers that share one are drawn together.</summary>
[ContentFile(".material")]
public sealed class Material : Asset
{
    public const int BackdropOrder = 1000;

    /// <summary>Orders below this are backdrop: never culled, drawn in their order, behind everything else.</summary>
    public const int OpaqueOrder = 2000;
    public const int TransparentOrder = 3000;

    private static readonly ShaderProperty s_Colour = "_Colour";
    private static Material? s_Default;
    private static Material? s_StandIn;

    /// <summary>A file below content/shaders, without its extension.</summary>
    public string Shader = "Toon";
    public Blending Blend;
    public bool TwoSided;

    /// <summary>Only the backs of its triangles show. A swollen copy of a figure is a line around it that way.</summary>
    public bool InsideOut;

    /// <summary>Only the edges of its triangles show.</summary>
    public bool Wireframe;

    /// <summary>Nothing that was drawn before hides it.</summary>
    public bool IgnoresDepth;

    /// <summary>Lower orders are drawn first; 0 leaves it to the blending.</summary>
    public int Order;

    /// <summary>Whether an outline effect draws around it. What is see-through never gets one.</summary>
    public bool Outlined = true;

    /// <summary>From further away than this it is not drawn; 0 is no limit. Orthographic cameras always draw it.</summary>
    public float Reach;

    /// <summary>At a lower <see cref="Quality"/> it is not drawn.</summary>
    public int LeastQuality;

    /// <summary>What is drawn in its place for a camera with that <see cref="Camera.Pass"/>.</summary>
    public Dictionary<string, Material> Passes = [];

    [Authored] private Dictionary<string, float> Numbers { get; set; } = [];
    [Authored] private Dictionary<string, Vector4> Vectors { get; set; } = [];
    [Authored] private Dictionary<string, Colour> Colours { get; set; } = [];
    [Authored] private Dictionary<string, Texture> Textures { get; set; } = [];

    static Material() => World.OnReset(() => s_Default = s_StandIn = null);

    /// <summary>What a renderer without materials is drawn with: lit, in the colours of its mesh.</summary>
    public static Material Default => s_Default ??= new Material { Name = "Default" };

    /// <summary>Marks the place of something that could not be loaded.</summary>
    internal static Material StandIn => s_StandIn ??= MakeStandIn();

    public ShaderValues Values { get; } = new();

    public int DrawOrder => Order != 0 ? Order : Blend == Blending.Opaque ? OpaqueOrder : TransparentOrder;

    public bool IsBackdrop => DrawOrder < OpaqueOrder;

    /// <summary>Whether it surely covers what is behind it, as long as mesh and tint do and no haze dissolves it.</summary>
    internal bool Covers => Shader == "Toon" && DrawOrder == OpaqueOrder && Blend == Blending.Opaque && !IgnoresDepth && !Wireframe
        && (!Values.TryGetVector(s_Colour, out var colour) || colour.W >= 1);

    /// <summary>A material of its own with the values that this one has now.</summary>
    public Material Duplicate()
    {
        var copy = new Material
        {
            Name = Name,
            Shader = Shader,
            Blend = Blend,
            TwoSided = TwoSided,
            InsideOut = InsideOut,
            Wireframe = Wireframe,
            IgnoresDepth = IgnoresDepth,
            Order = Order,
            Outlined = Outlined,
            Reach = Reach,
            LeastQuality = LeastQuality,
            Passes = new(Passes),
        };
        Values.CopyTo(copy.Values);
        return copy;
    }

    protected override void OnLoaded()
    {
        Values.Clear();
        foreach (var (name, value) in Numbers)
        {
            Values.SetNumber(name, value);
        }

        foreach (var (name, value) in Vectors)
        {
            Values.SetVector(name, value);
        }

        foreach (var (name, value) in Colours)
        {
            Values.SetColour(name, value);
        }

        foreach (var (name, value) in Textures)
        {
            Values.SetTexture(name, value);
        }

        if (!ShaderSource.Exists(Shader))
        {
            throw Content.Missing(ShaderSource.Folder + Shader, "shader");
        }
    }

    private static Material MakeStandIn()
    {
        var material = new Material { Name = "Stand-in", Shader = "Unlit", TwoSided = true };
        material.Values.SetColour("_Colour", Colour.StandIn);
        material.Values.SetNumber("_FaceCamera", 1);
        return material;
    }
}
