/*
 * Pops the top panel if it is the tuning panel, and otherwise pushes the tuning panel on top of
 * whatever is there.
 */
namespace Zimbler.DevTools;

/// <summary>Opens the tuning panel, or closes it.</summary>
public sealed class DebugControlsButton : DeveloperButton
{
    [Callable]
    public void OnPress()
    {
        if (UIManager.Instance.TopPanel is DebugMovementSwitchUI)
        {
            UIManager.Instance.Pop();
        }
        else
        {
            UIManager.Instance.Push<DebugMovementSwitchUI>();
        }
    }
}
