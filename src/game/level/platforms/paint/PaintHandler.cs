namespace Zimbler.Level;

/// <summary>One splat of the <see cref="PaintManager"/>. It goes back to its pool when it is switched off.</summary>
public sealed class PaintHandler : Component
{
    private const int FirstDrawOrder = 2200;

    [Authored] private Renderer m_PaintRenderer = null!;
    [Authored] private AudioSource? m_AudioSource;

    [Callable]
    public void ReturnToPool() => PaintManager.Instance.ReturnObject(SceneObject);

    public void SetColour(Colour colour) => m_PaintRenderer.Tint = colour;

    public void SetPaintRenderOffset(int lOffset) => m_PaintRenderer.Material.Order = FirstDrawOrder + lOffset;

    protected override void OnEnable()
    {
        if (PaintManager.Instance != null)
        {
            PaintManager.Instance.PlaySound(m_AudioSource);
            PaintManager.Instance.AddActivePaintSplatter(this);
        }
    }

    protected override void OnDisable()
    {
        if (PaintManager.Instance != null)
        {
            PaintManager.Instance.ReturnObjectDelay(SceneObject);
            PaintManager.Instance.RemoveActivePaintSplatter(this);
        }
    }
}
