/*
 * Swaps the sky's instance whenever the template changes, and turns that sky into a global texture
 * for the shaders. A level load only raises m_NeedToRender; the next draw of a camera with a QzFog
 * reaches BeforeCameraDraws, which sizes the texture, takes the picture if one is due and
 * publishes it. The fog camera, the texture and the size are static and so shared by successive
 * controllers, while the two flags belong to one instance.
 */
namespace Zimbler.Presentation;

/// <summary>Keeps the sky of the current look at the origin, and takes one small picture of it after each level load or resize.</summary>
public sealed class FogController : SceneSingleton<FogController>
{
    public const string Layer = "QzFog";

    private const int SmallestSide = 64;

    private static readonly ShaderProperty s_FogTextureProperty = "QzR_FogTexture";
    private static Camera? s_FogCamera;
    private static RenderTexture? s_FogTexture;
    private static (int Width, int Height) s_SizedFor;

    [Authored] private SceneObject? m_FogTemplate;
    [Authored] private float m_ResolutionScale = 0.25f;

    private SceneObject? m_TemplateInstance;
    private bool m_NeedToRender;
    private bool m_HasRendered;

    /// <summary>
    /// s_SizedFor may keep its old value, because a null texture alone is enough to enter the
    /// sizing branch of BeforeCameraDraws.
    /// </summary>
    static FogController() => World.OnReset(() => (s_FogCamera, s_FogTexture) = (null, null));

    /// <summary>The fog texture's size as a part of the camera's.</summary>
    public float ResolutionScale => m_ResolutionScale;

    public SceneObject? FogTemplate
    {
        get => m_FogTemplate;
        set
        {
            // StandardShaderController writes this each time it applies a look, so an unchanged
            // template must not rebuild the sky.
            if (value != m_FogTemplate)
            {
                m_FogTemplate = value;
                ReplaceInstance();
            }
        }
    }

    private static Camera FogCamera => s_FogCamera != null ? s_FogCamera : s_FogCamera = MakeFogCamera();

    /// <summary>The next camera with a <see cref="QzFog"/> has the fog texture drawn in its direction.</summary>
    internal void OnLevelLoaded() => m_NeedToRender = true;

    protected override void OnCreate()
    {
        base.OnCreate();
        // Removing the static handler first keeps it from being added twice when another
        // controller is created. It stays subscribed after OnDestroy, which is why it looks up
        // Instance on every call.
        Camera.BeforeAnyDraws -= BeforeCameraDraws;
        Camera.BeforeAnyDraws += BeforeCameraDraws;
        ReplaceInstance();
    }

    protected override void OnStart()
    {
        _ = FogCamera;
        if (GameController.Instance != null)
        {
            GameController.Instance.OnLevelLoaded += OnLevelLoaded;
        }
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (GameController.Instance != null)
        {
            GameController.Instance.OnLevelLoaded -= OnLevelLoaded;
        }
    }

    private static Camera MakeFogCamera()
    {
        var holder = new SceneObject("QzFogCamera");
        holder.Transform.LocalScale = Vector3.Zero;
        holder.AddComponent<DontDestoryOnLoad>();
        var camera = holder.AddComponent<Camera>();
        camera.Enabled = false;
        camera.Background = Colour.Clear;
        camera.Near = 1;
        camera.Far = 250;
        // Sees the sky's layer alone, which QzFog in turn takes out of its game camera's mask.
        camera.Mask = LayerMask.Of(Layer);
        return camera;
    }

    private static void BeforeCameraDraws(Camera camera)
    {
        var controller = Instance;
        if (controller == null || camera.GetComponent<QzFog>() == null)
        {
            return;
        }

        // At a scale of 0.25, 1920 pixels become 480, while 200 would become 50 and are raised to
        // 64.
        int Side(float pixels) => Math.Max(SmallestSide, Maths.RoundToInt(pixels * controller.ResolutionScale));
        if (s_FogTexture == null || s_SizedFor != (Screen.Width, Screen.Height))
        {
            s_SizedFor = (Screen.Width, Screen.Height);
            s_FogTexture ??= new RenderTexture { Name = "Fog" };
            // Resize stands left of && so that it runs even before the first picture. Its answer
            // asks for a new one only if this controller has already taken one; otherwise the
            // first waits for OnLevelLoaded. The |= keeps a request that is already pending.
            controller.m_NeedToRender |= s_FogTexture.Resize(Side(camera.PixelRect.Width), Side(camera.PixelRect.Height)) && controller.m_HasRendered;
        }

        if (controller.m_NeedToRender)
        {
            RenderFog(camera);
            (controller.m_NeedToRender, controller.m_HasRendered) = (false, true);
        }

        ShaderGlobals.SetTexture(s_FogTextureProperty, s_FogTexture);
    }

    private static void RenderFog(Camera camera)
    {
        if (camera == null)
        {
            Logger.Error("Requested fog render for null camera.");
            return;
        }

        var fogCamera = FogCamera;
        // The sky stands at the origin, so the picture is taken from there, with only the rotation
        // and lens of the game camera.
        fogCamera.Transform.Position = Vector3.Zero;
        fogCamera.Transform.LocalScale = Vector3.One;
        fogCamera.Transform.Rotation = camera.Transform.Rotation;
        fogCamera.Orthographic = camera.Orthographic;
        fogCamera.FieldOfView = camera.FieldOfView;
        fogCamera.OrthographicSize = camera.OrthographicSize;
        fogCamera.Target = s_FogTexture;
        fogCamera.Render();
        fogCamera.Target = null;
    }

    private void ReplaceInstance()
    {
        if (m_TemplateInstance != null)
        {
            m_TemplateInstance.Destroy();
        }

        if (m_FogTemplate != null)
        {
            m_TemplateInstance = m_FogTemplate.Copy(Vector3.Zero, Quaternion.Identity);
            m_TemplateInstance.Transform.LocalScale = Vector3.One;
            m_TemplateInstance.MakePersistent();
        }
    }
}
