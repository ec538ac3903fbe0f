namespace Zimbler.Foundation;

/// <summary>Lines in the main camera's next picture, for a developer who wants to see where something is.</summary>
public static class DebugLines
{
    private const float Thickness = 0.03f;

    private static readonly Dictionary<Colour32, Mesh> s_Rods = [];

    static DebugLines() => World.OnReset(() =>
    {
        s_Rods.Clear();
        Drawn = null;
    });

    /// <summary>Raised for every line, also without a camera.</summary>
    public static event Action<Vector3, Vector3, Colour>? Drawn;

    public static void Draw(Vector3 from, Vector3 to, Colour colour)
    {
        Drawn?.Invoke(from, to, colour);
        if (Camera.Main is { } camera && from != to && Content.Load<Material>("materials/unlit") is { } unlit)
        {
            Matrix4x4 pose = Matrix4x4.CreateScale(Thickness, Thickness, Vector3.Distance(from, to))
                * Matrix4x4.CreateFromQuaternion(Rotations.Look(to - from)) * Matrix4x4.CreateTranslation(from);
            camera.DrawOnce(RodOf(colour), unlit, pose, layer: 0);
        }
    }

    // A three-sided rod from the origin to one unit forward.
    private static Mesh RodOf(Colour32 colour)
    {
        if (!s_Rods.TryGetValue(colour, out Mesh? rod))
        {
            Vector3[] corners = [new(0, 1, 0), new(1, -1, 0), new(-1, -1, 0), new(0, 1, 1), new(1, -1, 1), new(-1, -1, 1)];
            s_Rods[colour] = rod = new Mesh();
            rod.SetGeometry(corners, [0, 3, 1, 1, 3, 4, 1, 4, 2, 2, 4, 5, 2, 5, 0, 0, 5, 3], colours: [.. corners.Select(_ => colour)]);
        }

        return rod;
    }
}
