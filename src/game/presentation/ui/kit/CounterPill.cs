namespace Zimbler.Presentation;

/// <summary>How much the player has of something, beside its icon.</summary>
public sealed class CounterPill : Component
{
    private const int MostInFlight = 8;

    [Authored] private CanvasImage m_Icon = null!;
    [Authored] private CountingNumber m_Number = null!;
    [Authored] private FlyingReward m_Flyer = null!;

    public CanvasImage Icon => m_Icon;

    public CountingNumber Number => m_Number;

    /// <summary>Icons fly here from an element of any canvas, and the number counts to the new total as they arrive.</summary>
    public void Receive(int total, Transform from)
    {
        long gain = IsActiveAndEnabled ? (long)total - m_Number.Value : 0;
        for (int i = 0; i < Math.Min(gain, MostInFlight); i++)
        {
            m_Flyer.Copy(GetComponentInParent<Canvas>()!.Transform).Launch(Canvas.PixelsOf(from).Centre, m_Icon, i);
        }

        m_Number.CountTo(total, gain > 0 ? FlyingReward.Seconds : 0f);
    }
}
