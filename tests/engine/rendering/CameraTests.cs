/*
 * Checks that a camera's conversions between world, viewport and screen undo one another and agree
 * with the matrices that draw the picture, and that cameras render in their set sequence. The
 * constructor sizes the window to 800 by 400 before any test runs, so expected numbers rest on an
 * aspect of 2 until a test sets another size.
 */
namespace Tests;

public sealed class CameraTests : WorldTest
{
    private readonly Camera m_Camera;

    public CameraTests()
    {
        Screen.SetSize(800, 400);
        m_Camera = Spawn<Camera>();
    }

    /// <summary>
    /// At 90 degrees half the view's height equals the depth. At z = 20 the half width is thus 40,
    /// and x = -20 lands at (-20 / 40 + 1) / 2 = 0.25.
    /// </summary>
    [Theory]
    [InlineData(false, 20, 10, 10, 1, 1)]
    [InlineData(false, -20, 0, 20, 0.25f, 0.5f)]
    [InlineData(true, -8, 4, 20, 0.1f, 0.9f)]
    [InlineData(true, -8, 4, 0, 0.1f, 0.9f)]
    public void WorldAndViewportPointsMatch(bool orthographic, float x, float y, float z, float across, float up)
    {
        m_Camera.Orthographic = orthographic;
        m_Camera.FieldOfView = 90;

        AssertNear(new Vector3(across, up, z), m_Camera.WorldToViewport(new Vector3(x, y, z)));
        AssertNear(new Vector3(x, y, z), m_Camera.ViewportToWorld(new Vector3(across, up, z)));
    }

    /// <summary>
    /// An aspect of 400 / 800 = 0.5 is below 1.5, so the half width stays at 1.5 * 10 = 15 and the
    /// half height becomes 15 / 0.5 = 30.
    /// </summary>
    [Theory]
    [InlineData(800, 400, 20, 10)]
    [InlineData(400, 800, 15, 30)]
    public void ANarrowWindowKeepsTheWidthAndGrowsInHeight(int width, int height, float halfWidth, float halfHeight)
    {
        Screen.SetSize(width, height);
        (m_Camera.FieldOfView, m_Camera.KeepWidthBelow) = (90, 1.5f);

        AssertNear(new Vector3(halfWidth, halfHeight, 10), m_Camera.ViewportToWorld(new Vector3(1, 1, 10)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ScreenPointsRaysAndThePictureAgreeForATurnedCamera(bool orthographic)
    {
        m_Camera.Orthographic = orthographic;
        m_Camera.Viewport = new Rect(0.5f, 0, 0.5f, 1);
        m_Camera.Transform.SetPositionAndRotation(new Vector3(3, 11, -9), Rotations.Euler(new Vector3(35, 20, 5)));
        m_Camera.Transform.LocalScale = new Vector3(3);

        var point = m_Camera.ScreenToWorld(new Vector3(700, 100, 12));
        var drawn = Vector4.Transform(point, m_Camera.View * m_Camera.Projection);
        var ray = m_Camera.ScreenPointToRay(new Vector2(700, 100));

        // The viewport covers x from 400 to 800, so (700, 100) lies at 0.75 across and 0.25 up,
        // which is (0.5, -0.5) in clip space after the division by W.
        AssertNear(new Vector3(700, 100, 12), m_Camera.WorldToScreen(point));
        AssertNear(new Vector3(0.5f, -0.5f, 0), new Vector3(drawn.X, drawn.Y, 0) / drawn.W);
        AssertNear(point, ray.GetPoint(Vector3.Distance(ray.Origin, point)));
    }

    [Fact]
    public void CamerasDrawByOrderAndADisabledOneOnlyOnDemand()
    {
        List<string> log = [];
        var first = Spawn<Camera>("first");
        var hidden = Spawn<Camera>("hidden");
        first.Order = -1;
        hidden.Enabled = false;
        first.BeforeDraw += () => log.Add("before");
        first.AfterDraw += () => log.Add("after");
        Camera.BeforeAnyDraws += camera => log.Add("any");
        Camera.Painter = camera => log.Add(camera.Name);

        Camera.RenderAll();
        hidden.Render();

        // The constructor's camera logs as "Object"; the disabled one appears only through its own
        // Render call.
        Assert.Equal(["before", "any", "first", "after", "any", "Object", "any", "hidden"], log);
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 2e-3f, $"{actual} is not {expected}");
}
