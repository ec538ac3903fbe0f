using System.Runtime.InteropServices;

namespace Engine;

// Signs, counters and bars that stand among the things of the world.
public sealed partial class Canvas
{
    private static readonly List<Canvas> s_InScene = [];
    private static readonly Material s_SeeThrough = new() { Name = "Canvas", Blend = Blending.Alpha, TwoSided = true };

    /// <summary>It lies in its object's xy plane, <see cref="ReferenceSize"/> large, and takes no presses. To be set while it is off.</summary>
    public bool InScene;

    internal static ReadOnlySpan<Canvas> InTheScene => CollectionsMarshal.AsSpan(s_InScene);

    /// <summary>How large a camera sees one unit at the middle of a canvas in the scene.</summary>
    public float PixelsPerUnitFor(Camera camera)
    {
        float depth = MathF.Max(camera.Near, Vector3.Transform(Transform.Position, camera.View).Z);
        float unit = Vector3.TransformNormal(Vector3.UnitY, Transform.LocalToWorld).Length();
        return MathF.Max(1e-4f, unit * camera.PixelRect.Height / (2f * camera.HalfSizeAt(depth).Y));
    }

    internal void AddTo(DrawList list)
    {
        Matrix4x4 toWorld = Transform.LocalToWorld;
        Bounds bounds = new Bounds(Vector3.Zero, new Vector3(ReferenceSize / 2f, 0f)).Transformed(toWorld);
        if (list.Sees(bounds))
        {
            list.Add(QuadMesh.Shared, s_SeeThrough, bounds, [new DrawInstance(toWorld, Vector4.One)], canvas: this);
        }
    }
}
