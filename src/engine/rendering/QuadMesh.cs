namespace Engine;

/// <summary>A square of side 1 in the xy plane that faces -z, with texture points from 0 to 1.</summary>
public sealed class QuadMesh : Mesh
{
    private static QuadMesh? s_Shared;

    static QuadMesh() => World.OnReset(() => s_Shared = null);

    public static QuadMesh Shared => s_Shared ??= new QuadMesh { Name = "Quad" };

    protected override void Build() => SetGeometry(
        [new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0)],
        [0, 1, 2, 2, 1, 3],
        texturePoints: [new(0, 1), new(1, 1), new(0, 0), new(1, 0)]);
}
