/*
 * Opens the box when the pointer has been held down for m_TimeToScan seconds without a break.
 * Pressing only sets a flag, OnFrame adds up the time, and letting go early drops all of it
 * through ShowWaiting.
 */
namespace Zimbler.Economy;

/// <summary>A scanner to hold the button down on.</summary>
public sealed class FingerScanLootBoxOpener : LootBoxOpener, IPointerHandler
{
    [Authored] private float m_TimeToScan = 1f;
    [Authored] private CanvasImage m_Ring = null!;

    private float m_TimeHeld;
    private bool m_FingerHeld;

    void IPointerHandler.OnPointerDown(PointerEvent pointer) => m_FingerHeld = true;

    void IPointerHandler.OnPointerUp(PointerEvent pointer) => ShowWaiting();

    protected override void ShowWaiting()
    {
        base.ShowWaiting();
        (m_FingerHeld, m_TimeHeld, m_Ring.Fill) = (false, 0f, 0f);
    }

    protected override void OnFrame()
    {
        if (!m_FingerHeld)
        {
            return;
        }

        m_TimeHeld += Time.DeltaTime;
        // Clamped, since the last frame usually overshoots: 1.02 of 1 second still fills the ring
        // to exactly 1.
        ShowProgress(m_Ring.Fill = Maths.Clamp01(m_TimeHeld / m_TimeToScan));
        // The hold is cleared before opening, so the next frame does not open again while the
        // finger stays down.
        if (m_TimeHeld >= m_TimeToScan)
        {
            (m_FingerHeld, m_TimeHeld) = (false, 0f);
            Open();
        }
    }
}
