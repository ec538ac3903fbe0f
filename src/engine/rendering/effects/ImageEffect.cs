namespace Engine;

/// <summary>
/// A component on a camera that gets the camera's picture and writes what is shown in its place, before the canvases are drawn.
/// Several run one after the other, oldest first.
/// </summary>
public abstract class ImageEffect : Component
{
    static ImageEffect() => World.OnReset(() => Copier = null);

    /// <summary>Does the work of <see cref="Copy"/>. The window sets it.</summary>
    public static Action<Texture, RenderTexture?, Material?>? Copier { get; set; }

    internal static LiveList<ImageEffect> Running { get; } = new();

    /// <summary>Stretches a picture over another, or over the camera's part of the screen. A material reads it as "_MainTex".</summary>
    public static void Copy(Texture source, RenderTexture? destination, Material? material = null) =>
        Copier?.Invoke(source, destination, material);

    /// <param name="destination">None: the screen.</param>
    public abstract void Apply(RenderTexture source, RenderTexture? destination);

    protected override void OnEnable() => Running.Add(this);

    protected override void OnDisable() => Running.Remove(this);
}
