namespace Zimbler.Player;

/// <summary>Turns its object after the hero, level and a little late.</summary>
public sealed class TrackPlayerSoft : HeroWatcher
{
    private const float TurnRate = 5f;

    protected override void Watch(PlayerController hero)
    {
        Quaternion before = Transform.Rotation;
        Transform.LookAt(hero.TransformRoot.Position.WithY(Transform.Position.Y));
        Transform.Rotation = Rotations.Lerp(before, Transform.Rotation, TurnRate * Time.DeltaTime);
    }
}
