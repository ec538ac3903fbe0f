namespace Engine;

/// <summary>One draw call: a mesh and a material, with stretches of the instances and shadows of a <see cref="DrawList"/>.</summary>
public record struct DrawBatch(Mesh Mesh, Material Material, ShaderValues? Values, bool Mirrored)
{
    /// <summary>A canvas in the scene, which is drawn in place of the mesh.</summary>
    public Canvas? Canvas { get; init; }

    public int FirstInstance { get; set; }

    public int InstanceCount { get; set; }

    public int FirstShadow { get; set; }

    public int ShadowCount { get; set; }

    internal readonly bool CanJoin(in DrawBatch other) =>
        ReferenceEquals(Mesh, other.Mesh) && ReferenceEquals(Material, other.Material) && Values == other.Values
        && Mirrored == other.Mirrored && ShadowCount == 0 && other.ShadowCount == 0 && Canvas is null && other.Canvas is null;
}
