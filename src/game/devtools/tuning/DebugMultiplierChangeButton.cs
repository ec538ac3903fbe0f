/*
 * Adds 1 to the player's speed meter for Increase and -1 otherwise. Increase is the first value,
 * so it holds unless another is authored.
 */
namespace Zimbler.DevTools;

/// <summary>Moves the speed meter by one step.</summary>
public sealed class DebugMultiplierChangeButton : DeveloperButton
{
    [Authored] private eBehaviour m_Behaviour;

    public enum eBehaviour
    {
        Increase,
        Decrease,
    }

    [Callable]
    public void OnPress() => PlayerController.Instance.ScoreManager.AddSpeedMeter(m_Behaviour == eBehaviour.Increase ? 1 : -1);
}
