/*
 * Builds a strip mesh of verticalSteps rows once, in OnCreate, and hands it to a renderer that it
 * adds to its own object. PaintRows fills meshColours from the gradient, one colour for both
 * vertices of an edge. SetGradient only raises a flag; the next OnFrame repaints the array and
 * marks the mesh changed.
 */
namespace Zimbler.Presentation;

/// <summary>A square of side 1 whose colours follow a gradient from bottom to top: the simplest sky.</summary>
public sealed class SkyQuad : Component
{
    [Authored] private Material? material;
    [Authored] private Gradient gradient = new();
    [Authored] private int verticalSteps = 32;

    private readonly Mesh mesh = new() { Name = "Sky Quad" };
    private Colour32[] meshColours = [];
    private bool updateColoursPending;

    public void SetGradient(Gradient value)
    {
        gradient = value;
        updateColoursPending = true;
    }

    protected override void OnCreate()
    {
        // At least one step, since the count is a divisor below and 0 would leave no triangles.
        verticalSteps = Math.Max(1, verticalSteps);
        // Vertices run left, right, edge by edge upwards: with 32 steps, i = 5 gives x = 1 and y =
        // 2 / 32.
        Vector2[] points = [.. Enumerable.Range(0, verticalSteps * 2 + 2).Select(i => new Vector2(i % 2, i / 2 / (float)verticalSteps))];
        meshColours = new Colour32[points.Length];
        PaintRows();
        // Two triangles fill a row; row 1 has the indices 2, 5, 3 and 2, 4, 5. Taking off 0.5
        // centres the square on the object's origin.
        mesh.SetGeometry(
            Array.ConvertAll(points, point => new Vector3(point - new Vector2(0.5f), 0)),
            [.. Enumerable.Range(0, verticalSteps).SelectMany(row => new[] { 0, 3, 1, 0, 2, 3 }.Select(corner => row * 2 + corner))],
            colours: meshColours,
            texturePoints: points);

        var renderer = SceneObject.AddComponent<Renderer>();
        renderer.Mesh = mesh;
        renderer.Materials = material != null ? [material] : [];
    }

    protected override void OnFrame()
    {
        // A gradient never changes, so one painting is enough for each.
        if (updateColoursPending)
        {
            updateColoursPending = false;
            PaintRows();
            mesh.MarkChanged();
        }
    }

    private void PaintRows()
    {
        // The end is inclusive because n rows have n + 1 edges; the last one reads the gradient at
        // exactly 1.
        for (int row = 0; row <= verticalSteps; row++)
        {
            meshColours[row * 2] = meshColours[row * 2 + 1] = gradient.Evaluate(row / (float)verticalSteps);
        }
    }
}
