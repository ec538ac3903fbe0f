namespace Engine;

/// <summary>
/// A view of the scene along its object's forward direction. Viewport points run from (0, 0) at the bottom left to
/// (1, 1), screen points likewise in pixels; the z of both is the depth in front of the camera.
/// </summary>
public sealed partial class Camera : Component
{
    /// <summary>Cameras of a higher order draw later, on top.</summary>
    public int Order;
    public CameraClear Clear;
    public Colour Background = Colour.Black;
    public LayerMask Mask = LayerMask.Everything;
    public float Near = 0.3f;
    public float Far = 1000;

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView = 60;

    /// <summary>An aspect; 0 is off. In a narrower window the view keeps the width that it has at this one, and grows in height.</summary>
    public float KeepWidthBelow;
    public bool Orthographic;

    /// <summary>Half the height of an orthographic view.</summary>
    public float OrthographicSize = 5;

    /// <summary>The part of the screen or target that it draws to.</summary>
    public Rect Viewport = new(0, 0, 1, 1);

    /// <summary>None: the screen.</summary>
    public RenderTexture? Target;

    /// <summary>Nothing moves in what it sees, so that one picture may stand for all that follow. It has to fill the screen.</summary>
    public bool IsStill;

    /// <summary>Things wholly farther away are left out although they lie before the far plane: haze hides them.</summary>
    public float DrawDistance { get; set; } = float.PositiveInfinity;

    /// <summary>Solid things wholly nearer than this are surely not dissolved by haze. They are drawn before the backdrops, which saves painting those behind them.</summary>
    public float ClearDistance { get; set; }

    /// <summary>What comes nearer than this dissolves, and halfway there it is gone: nothing that passes the camera fills the picture. 0 is off.</summary>
    public float PassingDistance { get; set; }

    public bool FillsTarget => Viewport == new Rect(0, 0, 1, 1);

    public Rect PixelRect
    {
        get
        {
            var size = Target != null ? new Vector2(Target.Width, Target.Height) : new Vector2(Screen.Width, Screen.Height);
            return new Rect(Viewport.X * size.X, Viewport.Y * size.Y, Viewport.Width * size.X, Viewport.Height * size.Y);
        }
    }

    public float Aspect => PixelRect is { Width: > 0, Height: > 0 } rect ? rect.Width / rect.Height : 1;

    /// <summary>From the world to the camera's space. The scale of its object plays no part.</summary>
    public Matrix4x4 View =>
        Matrix4x4.CreateTranslation(-Transform.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation));

    /// <summary>From the camera's space to a cube from -1 to 1.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            var scale = Vector2.One / HalfSizeAt(1);
            float depth = Far - Near;
            return Orthographic
                ? new Matrix4x4(scale.X, 0, 0, 0, 0, scale.Y, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(Far + Near) / depth, 1)
                : new Matrix4x4(scale.X, 0, 0, 0, 0, scale.Y, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
        }
    }

    /// <summary>Half the width and height of what it sees at a depth.</summary>
    public Vector2 HalfSizeAt(float depth)
    {
        float aspect = Aspect;
        float height = Orthographic ? OrthographicSize : depth * MathF.Tan(FieldOfView * Maths.Deg2Rad / 2);
        return new Vector2(aspect, 1) * height * MathF.Max(1, KeepWidthBelow / aspect);
    }

    public Vector3 WorldToViewport(Vector3 point)
    {
        var local = Vector3.Transform(point, View);
        var half = HalfSizeAt(local.Z);
        return half.Y == 0
            ? new Vector3(0.5f, 0.5f, local.Z)
            : new Vector3(local.X / half.X / 2 + 0.5f, local.Y / half.Y / 2 + 0.5f, local.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        var across = new Vector2(point.X * 2 - 1, point.Y * 2 - 1) * HalfSizeAt(point.Z);
        return Transform.Position + Transform.Rotation.Rotate(new Vector3(across, point.Z));
    }

    public Vector3 ViewportToScreen(Vector3 point)
    {
        var rect = PixelRect;
        return new Vector3(rect.X + point.X * rect.Width, rect.Y + point.Y * rect.Height, point.Z);
    }

    public Vector3 ScreenToViewport(Vector3 point)
    {
        var rect = PixelRect;
        return new Vector3((point.X - rect.X) / rect.Width, (point.Y - rect.Y) / rect.Height, point.Z);
    }

    public Vector3 WorldToScreen(Vector3 point) => ViewportToScreen(WorldToViewport(point));

    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(ScreenToViewport(point));

    /// <summary>The ray from the near plane through the point.</summary>
    public Ray ViewportPointToRay(Vector2 point)
    {
        var from = ViewportToWorld(new Vector3(point, Near));
        return new Ray(from, (ViewportToWorld(new Vector3(point, Near + 100)) - from).Normalised());
    }

    public Ray ScreenPointToRay(Vector2 point) => ViewportPointToRay(ScreenToViewport(new Vector3(point, 0)).AsVector2());
}
