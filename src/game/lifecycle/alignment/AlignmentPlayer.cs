namespace Zimbler.Lifecycle;

/// <summary>Holds the hero's model in the teleport beam like a puppet, and tells it what to act.</summary>
public sealed class AlignmentPlayer : Component
{
    [Authored] private Vector3 m_PlayerCentrePosition;

    private static PlayerController Hero => PlayerController.Instance;

    public void Initialize(ControlAlignmentManager manager)
    {
        Hero.AnimationPrefix = PlayerController.eAnimationPrefix.ControlAlignment;
        Hero.PlayAnimationInstant(manager.IsStartOfLevel ? "Intro" : "Outro");
        SetPosition(Transform.Position + m_PlayerCentrePosition);
    }

    public void Descend() => Hero.PlayAnimationInstant("Intro_Exit");

    public void Ascend() => Hero.PlayAnimationInstant("Outro_Exit");

    public void End() => SetPosition(Vector3.Zero);

    public void SetPosition(Vector3 position) => Hero.ModelPosition.Position = position;
}
