namespace Zimbler.Player;

/// <summary>A blob of paint. It leaves a splat on what is solid and flies on.</summary>
public sealed class ProjectilePaint : ProjectileBase
{
    /// <summary>The last is never drawn.</summary>
    [Authored] private Colour[] m_ColorList = [Colour.White];
    [Authored] private Renderer? m_Renderer;

    /// <summary>What else takes the blob's colour.</summary>
    [Authored] private Trail? m_Streak;
    [Authored] private ParticleSystem[] m_Drops = [];

    private Colour m_Color;

    public void SetColorPickerColor(Colour colour)
    {
        m_Color = colour;
        m_Renderer?.Tint = colour;
        m_Streak?.Colour = colour;
        foreach (ParticleSystem drops in m_Drops)
        {
            drops.StartColour = colour;
        }
    }

    public override void Hit(Contact? contact)
    {
        // Without a contact its range has run out.
        if (contact == null)
        {
            base.Hit(contact);
        }
        else if (!HasStruck
            && contact.Other.Raycast(contact.Point + contact.Normal, -contact.Normal, 2f, out CastHit surface) && surface.Normal.Y >= 0f
            && PaintManager.Instance != null && PaintManager.Instance.PaintSplat(m_Color)?.AssetTransform is { } splat)
        {
            splat.SetParent(contact.Other.Transform);
            splat.SetPositionAndRotation(surface.Point, Rotations.Look(surface.Normal));
            splat.SceneObject.SetActive(true);
        }
    }

    protected override void OnFire() => SetColorPickerColor(m_ColorList[Chance.Range(0, m_ColorList.Length - 1)]);
}
