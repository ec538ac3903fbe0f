namespace Engine;

public sealed partial class Camera
{
    /// <summary>Whether its image effects can read how far away each pixel is.</summary>
    public bool KeepsDepth;

    /// <summary>With a name here it draws only the materials that have such a pass, each as that pass says.</summary>
    public string Pass = "";

    private static Darkroom? s_Darkroom;
    private Darkroom? m_Darkroom;

    /// <summary>Cameras that fill the screen take turns in one, for its textures are large.</summary>
    public static Darkroom ScreenDarkroom => s_Darkroom ??= new Darkroom();

    /// <summary>None: everything looks as its material says.</summary>
    public ShaderReplacement? Replacement { get; set; }

    /// <summary>What it wipes with for this picture.</summary>
    public Colour ClearColour => Replacement != null || IsSceneHidden ? Colour.Black : Background;

    /// <summary>Whether meshes will be drawn over what is on the screen already: models in panels, or a camera that wipes no colour.</summary>
    public static bool AnyDrawsOverScreen
    {
        get
        {
            foreach (var camera in Running)
            {
                if (camera.Target == null && camera.Clear != CameraClear.Colour && camera.Mask.Value != 0)
                {
                    return true;
                }
            }

            return !Drawable.ModelsInCanvases.Settle().IsEmpty;
        }
    }

    public bool HasEffects
    {
        get
        {
            foreach (var effect in ImageEffect.Running.Settle())
            {
                if (effect.SceneObject == SceneObject)
                {
                    return true;
                }
            }

            return false;
        }
    }

    /// <summary>Each target has its own, so that a camera which serves several never has to resize one.</summary>
    public Darkroom Darkroom => Target != null ? Target.Darkroom : FillsTarget ? ScreenDarkroom : m_Darkroom ??= new Darkroom();

    protected override void OnDestroy() => m_Darkroom?.Release();
}
