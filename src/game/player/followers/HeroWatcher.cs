namespace Zimbler.Player;

/// <summary>Base of what turns its object's front towards the hero, after the clips have posed it.</summary>
public abstract class HeroWatcher : Component
{
    protected abstract void Watch(PlayerController hero);

    protected override void OnLateFrame()
    {
        if (PlayerController.Instance != null)
        {
            Watch(PlayerController.Instance);
        }
    }
}
