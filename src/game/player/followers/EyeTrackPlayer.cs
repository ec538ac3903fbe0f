namespace Zimbler.Player;

/// <summary>Stares at the hero, wherever he is.</summary>
public sealed class EyeTrackPlayer : HeroWatcher
{
    protected override void Watch(PlayerController hero)
    {
        if (hero.RigTransformRoot != null)
        {
            Transform.LookAt(hero.RigTransformRoot.Position);
        }
    }
}
