/*
 * Works out where a thing is on the screen and whether a press there would reach it. Named
 * searches the scene trees, and AimAt sends an object to a canvas branch or a scene branch. Both
 * answer with an Aim, whose Problem is null when nothing stands in the way. No result is kept, so
 * an Aim describes only the moment of the call.
 */
namespace Tests;

/// <summary>Where things are drawn, and what keeps the pointer from them.</summary>
internal static class Sight
{
    /// <summary>All that the canvases hold, lowest first.</summary>
    public static List<CanvasItem> Items()
    {
        List<CanvasItem> all = [], items = [];
        foreach (Canvas canvas in Canvas.InDrawingOrder().ToArray())
        {
            // One list serves all canvases. This counts on Collect emptying it first, or earlier
            // items would be added again.
            canvas.Collect(items);
            all.AddRange(items);
        }

        return all;
    }

    /// <summary>
    /// A determinant of zero means that the item is squashed flat, for example by a scale of 0.
    /// </summary>
    public static bool Shows(CanvasItem item) => item.Alpha > 0.01f && item.Source is not Label { Alpha: <= 0.01f } && item.ToScreen.GetDeterminant() != 0f;

    /// <summary>Every object of this name, also those that are switched off. "Row 2/Buy" is a Buy anywhere below a Row 2.</summary>
    public static List<SceneObject> Named(string name)
    {
        string[] parts = name.Split('/');
        List<SceneObject> found = [];
        foreach (SceneObject root in Scenes.AllRoots)
        {
            Search(root.Transform, parts, found);
        }

        return found;
    }

    /// <summary>The pixel at which a person would click the thing, or why he cannot.</summary>
    public static Aim AimAt(SceneObject thing)
    {
        if (thing == null || !thing.ActiveInHierarchy)
        {
            return new Aim(default, "is switched off");
        }

        return thing.GetComponentInParent<Canvas>() != null ? AimOnCanvas(thing) : AimInScene(thing);
    }

    /// <summary>
    /// For "Row 2/Buy", a match on Row 2 leaves only "Buy" to be sought below it, at any depth. The
    /// shortened path is local to this call, so siblings still seek the whole one. The search also
    /// goes on below a find, so nested things of one name are all found.
    /// </summary>
    private static void Search(Transform at, ReadOnlySpan<string> parts, List<SceneObject> found)
    {
        if (at.SceneObject.Name == parts[0])
        {
            if (parts.Length == 1)
            {
                found.Add(at.SceneObject);
            }
            else
            {
                parts = parts[1..];
            }
        }

        foreach (Transform child in at.Children)
        {
            Search(child, parts, found);
        }
    }

    private static Aim AimOnCanvas(SceneObject thing)
    {
        List<CanvasItem> items = Items();
        CanvasItem[] own = [.. items.Where(item => item.Source is Graphic && item.Source.Transform.IsChildOf(thing.Transform) && Shows(item))];
        if (own.Length == 0)
        {
            return new Aim(default, "is invisible");
        }

        // Prefers a part that takes presses; failing that, the lowest drawn one, so that there is
        // a pixel to judge.
        CanvasItem face = own.FirstOrDefault(TakesPresses, own[0]);
        Vector2 pixel = face.Pixels.Centre;
        Control? control = thing.GetComponentInParent<Control>();
        Transform? hit = Canvas.GraphicAt(pixel)?.Transform;
        Control? hitControl = hit?.GetComponentInParent<Control>();

        // Without a control of its own, as a text on a panel that takes any click, it only must not lie under something else.
        bool reached = control != null
            ? hitControl == control
            : hit != null && (hit.IsChildOf(thing.Transform) || thing.Transform.IsChildOf(hit));
        // The cases are tried in order and the first that holds gives the answer, so a disabled
        // control is reported even if the pointer reaches it. Near the end, a hit drawn below the
        // face means that the press fell through it, while a hit above it is a cover.
        return new Aim(pixel, true switch
        {
            _ when !Screen.SafeArea.Contains(pixel) => $"is off the screen, at {pixel}",
            _ when !face.Covers(pixel) => "is scrolled out of sight",
            _ when control is { Enabled: false } or { Interactable: false } => "is not interactable",
            _ when control is { IsReady: false } => "ignores presses just now",
            _ when reached => null,
            _ when hit == null || items.FindLastIndex(item => item.Source.Transform == hit) < items.IndexOf(face) => "takes no presses",
            _ => $"is covered by {hit.SceneObject.Path}",
        });
    }

    private static Aim AimInScene(SceneObject thing)
    {
        Collider? collider = thing.GetComponentInChildren<Collider>();
        Renderer? renderer = thing.GetComponentInChildren<Renderer>();
        // The collider's centre is preferred, as presses in the scene meet colliders; then the
        // renderer's, then the bare position.
        Vector3 middle = collider?.Bounds.Centre ?? renderer?.Bounds.Centre ?? thing.Transform.Position;
        if (CameraOf((renderer?.SceneObject ?? thing).Layer) is not { } camera)
        {
            return new Aim(default, "is seen by no camera");
        }

        Vector3 place = camera.WorldToScreen(middle);
        Vector2 pixel = place.AsVector2();
        // A point behind the camera can also yield a pixel, so its depth is checked too.
        if (place.Z < camera.Near || !camera.PixelRect.Contains(pixel))
        {
            return new Aim(pixel, $"is off the screen, at {place}");
        }

        // The play area lies under all controls and hands its presses on to the scene.
        Component? cover = Canvas.GraphicAt(pixel) is { } top && top.GetComponentInParent<InputManager>() == null ? top : null;
        Ray ray = camera.ScreenPointToRay(pixel);
        // The ray ends at the thing's middle, so whatever lies behind it doesn't count. Only the
        // collider's own layer is tested: layer 8 gives the mask 256. Hits on the thing or its
        // children are no cover.
        if (cover == null && collider != null
            && Physics.Raycast(ray.Origin, ray.Direction, Vector3.Distance(ray.Origin, middle), new LayerMask(1 << collider.SceneObject.Layer), out CastHit hit)
            && !hit.Collider.Transform.IsChildOf(thing.Transform))
        {
            cover = hit.Collider;
        }

        return new Aim(pixel, cover != null ? $"is covered by {cover.SceneObject.Path}" : collider is { Enabled: false } ? "is not interactable" : null);
    }

    public static Camera? CameraOf(int layer)
    {
        List<Camera> cameras = [];
        SceneObject.FindAll(cameras);
        // Of several cameras the one with the highest order wins, and without any the result is
        // null. Cameras that draw into a target are left out.
        return cameras.Where(camera => camera.IsActiveAndEnabled && camera.Target == null && camera.Mask.Contains(layer)).MaxBy(camera => camera.Order);
    }

    private static bool TakesPresses(CanvasItem item) => item.Source is Graphic { RaycastTarget: true };

    /// <summary>
    /// The pixel is left at its default when the thing was ruled out before a place was worked out.
    /// </summary>
    public readonly record struct Aim(Vector2 Pixel, string? Problem);
}
