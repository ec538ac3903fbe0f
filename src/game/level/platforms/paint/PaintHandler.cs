namespace Zimbler.Level;

/// <summary>One splat of the <see cref="PaintManager"/>. It goes back to its pool when it is switched off.</summary>
public sealed class PaintHandler : Component
{
    private const int FirstDrawOrder = 2200;

    /// <summary>By then a painted slab has dropped into place.</summary>
    private const float SettleSeconds = 0.4f;
    private const float ShrinkPerSecond = 6f;

    /// <summary>How far the paint reaches from the middle at scale 1.</summary>
    private const float Reach = 1.25f;

    [Authored] private Renderer m_PaintRenderer = null!;
    [Authored] private AudioSource? m_AudioSource;

    private float m_Age;
    private bool m_Settled;

    [Callable]
    public void ReturnToPool() => PaintManager.Instance.ReturnObject(SceneObject);

    public void SetColour(Colour colour) => m_PaintRenderer.Tint = colour;

    public void SetPaintRenderOffset(int lOffset) => m_PaintRenderer.Material.Order = FirstDrawOrder + lOffset;

    protected override void OnEnable()
    {
        (m_Age, m_Settled) = (0f, false);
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

    // Paint that hung in the air would look like ground: a lying splat draws in until it fits its floor, or is gone.
    protected override void OnFrame()
    {
        if (m_Settled || (m_Age += Time.DeltaTime) < SettleSeconds)
        {
            return;
        }

        float size = Transform.LocalScale.X;
        m_Settled = Transform.Forward.Y < 0.9f || (HasFloorAt(-Reach * size) && HasFloorAt(Reach * size));
        if (!m_Settled)
        {
            size = MathF.Max(0f, size - ShrinkPerSecond * Time.DeltaTime);
            Transform.LocalScale = new Vector3(size);
            SceneObject.SetActive(size > 0f);
        }
    }

    private bool HasFloorAt(float aside) => Physics.Raycast(Transform.Position + new Vector3(aside, 1f, 0f), -Vector3.UnitY, 2f, HeroLayers.Walls, out _);
}
