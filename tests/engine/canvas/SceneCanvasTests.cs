/*
 * Sets up signs at several depths and checks which canvases a camera gathers, in what order, and
 * that they stay out of pointer hits.
 */
namespace Tests;

public sealed class SceneCanvasTests : WorldTest
{
    [Fact]
    public void CanvasesInTheSceneAreDrawnFromFarToNearByCamerasThatSeeThemAndTakeNoPresses()
    {
        Camera camera = Spawn<Camera>();
        // Clears bit 3 only, so the sign at depth 7 on layer 3 is left out.
        camera.Mask = ~(1 << 3);
        Canvas near = Sign(5f);
        Canvas far = Sign(9f);
        Sign(-5f);
        Sign(7f).SceneObject.Layer = 3;
        var list = new DrawList();

        list.Gather(camera);

        Assert.Equal([far, near], list.Batches.ToArray().Select(batch => batch.Canvas));
        Assert.Equal(new Rect(-200, -50, 400, 100), near.Area);
        Assert.Null(Canvas.GraphicAt(Vector2.Zero));
    }

    private static Canvas Sign(float z)
    {
        var sign = new SceneObject("Sign");
        // Inactive during set-up, so the canvas first becomes active with its scene settings in
        // place.
        sign.SetActive(false);
        (sign.Transform.LocalPosition, sign.Transform.LocalScale) = (new Vector3(0f, 0f, z), new Vector3(0.01f));
        sign.AddComponent<CanvasImage>().RaycastTarget = true;
        Canvas canvas = sign.AddComponent<Canvas>();
        (canvas.InScene, canvas.ReferenceSize) = (true, new Vector2(400, 100));
        sign.SetActive(true);
        return canvas;
    }
}
