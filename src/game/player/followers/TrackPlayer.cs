namespace Zimbler.Player;

/// <summary>Keeps its object where the hero runs, upright.</summary>
public sealed class TrackPlayer : HeroWatcher
{
    protected override void Watch(PlayerController hero) => Transform.SetPositionAndRotation(hero.CurrentPlayerPosition, Quaternion.Identity);
}
