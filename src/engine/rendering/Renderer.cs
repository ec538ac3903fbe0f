namespace Engine;

/// <summary>Shows a mesh at its object, once for each material.</summary>
public sealed class Renderer : Drawable
{
    /// <summary>None, as when its file is missing: a loud square stands in for it.</summary>
    public Mesh? Mesh;

    /// <summary>Empty: <see cref="Material.Default"/>.</summary>
    public List<Material> Materials = [];

    /// <summary>Multiplies the colours. Unlike <see cref="Values"/> it does not cost a draw call.</summary>
    public Colour Tint = Colour.White;

    private Material? m_OwnMaterial;
    private ShaderValues? m_Values;

    /// <summary>The first material, which other renderers may use too.</summary>
    public Material SharedMaterial
    {
        get => Materials.Count > 0 && Materials[0] != null ? Materials[0] : Material.Default;
        set => Materials = [value, .. Materials.Skip(1)];
    }

    /// <summary>The first material, replaced by a copy for this renderer alone when it is first asked for.</summary>
    public Material Material
    {
        get
        {
            if (m_OwnMaterial == null || m_OwnMaterial != SharedMaterial)
            {
                SharedMaterial = m_OwnMaterial = SharedMaterial.Duplicate();
            }

            return m_OwnMaterial;
        }
    }

    /// <summary>Shader values that lie on top of the materials'.</summary>
    public ShaderValues Values => m_Values ??= new ShaderValues();

    /// <summary>The box around the mesh, in the world.</summary>
    public Bounds Bounds => BoundsAt(Transform.LocalToWorld);

    internal override void AddTo(DrawList list)
    {
        if (Mesh == null)
        {
            var place = new Bounds(Transform.Position, Vector3.Zero);
            list.Add(QuadMesh.Shared, Material.StandIn, place, [new DrawInstance(Matrix4x4.CreateTranslation(place.Centre), Vector4.One)]);
            return;
        }

        var instance = new DrawInstance(Transform.LocalToWorld, Tint.ToVector());
        var bounds = BoundsAt(instance.World);
        if (!list.Sees(bounds) && !SharedMaterial.IsBackdrop)
        {
            return;
        }

        var values = m_Values is { IsEmpty: false } ? m_Values : null;
        for (int i = 0; i < Math.Max(1, Materials.Count); i++)
        {
            var material = i < Materials.Count && Materials[i] != null ? Materials[i] : Material.Default;
            list.Add(Mesh, material, bounds, new ReadOnlySpan<DrawInstance>(in instance), values);
        }
    }

    private Bounds BoundsAt(in Matrix4x4 world) => (Mesh != null ? Mesh.Bounds : default).Transformed(world);
}
