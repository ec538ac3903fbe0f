/*
 * Measures how far the pointer has moved vertically since the drag began, and opens the box once
 * that passes a quarter of the screen height. The ribbon follows the pointer meanwhile, and
 * letting go returns it to rest.
 */
namespace Zimbler.Economy;

/// <summary>A ribbon to pull, up or down.</summary>
public sealed class DrawLineLootBoxOpener : LootBoxOpener, IPointerHandler
{
    private const float ShareOfScreenToPull = 0.25f;

    /// <summary>Hangs from its pivot, and stretches after the pointer.</summary>
    [Authored] private RectTransform m_Ribbon = null!;
    [Authored] private Vector2 m_RibbonEnd;

    private float lInitialPoint;
    private Vector2 m_Grip;

    void IPointerHandler.OnBeginDrag(PointerEvent pointer) => (lInitialPoint, m_Grip) = (HeightOf(pointer), LocalPointOf(pointer));

    void IPointerHandler.OnDrag(PointerEvent pointer)
    {
        float pulled = MathF.Abs(HeightOf(pointer) - lInitialPoint);
        // Subtracting the grip keeps the ribbon from jumping to the pointer when the drag starts.
        StretchRibbonTo(m_RibbonEnd + LocalPointOf(pointer) - m_Grip);
        ShowProgress(pulled / ShareOfScreenToPull);
        if (pulled > ShareOfScreenToPull)
        {
            Open();
        }
    }

    void IPointerHandler.OnEndDrag(PointerEvent pointer) => ShowWaiting();

    protected override void ShowWaiting()
    {
        base.ShowWaiting();
        StretchRibbonTo(m_RibbonEnd);
    }

    private static float HeightOf(PointerEvent pointer) => pointer.Position.Y / Screen.Height;

    private void StretchRibbonTo(Vector2 end)
    {
        m_Ribbon.Size.Y = end.Length();
        // Hanging straight down is 0 degrees: (0, -100) gives Atan2(0, 100) = 0, and (100, 0)
        // gives 90.
        m_Ribbon.Transform.LocalEulerAngles = new Vector3(0f, 0f, MathF.Atan2(end.X, -end.Y) * Maths.Rad2Deg);
    }
}
