/*
 * Turns lines and spheres into placed copies of a cube and a ball, each marked once on the camera
 * that the pen was made for.
 */
namespace Zimbler.DevTools;

/// <summary>Draws into a camera's next picture.</summary>
public readonly struct GizmoPen(Camera camera, Mesh cube, Mesh ball, Material wire, Material solid)
{
    private const float LineWidth = 0.04f;

    public void Line(Vector3 from, Vector3 to, Colour colour)
    {
        // A line without length has no direction to turn the rod to.
        if (from != to)
        {
            // The cube is scaled, then turned, then moved, and this order matters. From (0,0,0) to
            // (4,0,0) its Z scale is 4, Z is turned onto X, and the centre lands on (2,0,0).
            Matrix4x4 rod = Matrix4x4.CreateScale(LineWidth, LineWidth, Vector3.Distance(from, to))
                * Matrix4x4.CreateFromQuaternion(Rotations.FromTo(Vector3.UnitZ, to - from)) * Matrix4x4.CreateTranslation((from + to) / 2f);
            camera.MarkOnce(cube, wire, rod, colour);
        }
    }

    public void WireSphere(Vector3 centre, float radius, Colour colour) => camera.MarkOnce(ball, wire, Around(centre, radius), colour);

    public void Sphere(Vector3 centre, float radius, Colour colour) => camera.MarkOnce(ball, solid, Around(centre, radius), colour);

    /// <summary>
    /// The scale is the diameter, for a ball one unit across: a radius of 3 gives 6.
    /// </summary>
    private static Matrix4x4 Around(Vector3 centre, float radius) => Matrix4x4.CreateScale(2f * radius) * Matrix4x4.CreateTranslation(centre);
}
