namespace Zimbler.Presentation;

/// <summary>Uncovers the screen with the animation of its template, and then takes itself off.</summary>
public sealed class WipeTransition : UIPanel
{
    [Authored] private float m_PopTime = 0.5f;

    public override void OnPushedToStack() => PopSelfAfter(m_PopTime);
}
