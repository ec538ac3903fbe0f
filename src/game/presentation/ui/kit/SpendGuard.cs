namespace Zimbler.Presentation;

/// <summary>Keeps a double click from spending: the control beside it rests after it has acted, and after its panel has come to the top.</summary>
public sealed class SpendGuard : Component, IPressGuard
{
    /// <summary>Of real time, because popups stop the game's.</summary>
    public const float Seconds = 0.4f;

    private double m_ActedAt = double.NegativeInfinity;

    public bool IsOpen => !Enabled || (IsLongAgo(m_ActedAt) && (GetComponentInParent<UIPanel>() is not { } panel || IsLongAgo(panel.FocusedAt)));

    void IPressGuard.OnActing() => m_ActedAt = Time.PreciseRealSeconds;

    private static bool IsLongAgo(double moment) => Time.PreciseRealSeconds - moment >= Seconds;
}
