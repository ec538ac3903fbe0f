namespace Zimbler.Economy;

/// <summary>A shown reward that plays its collection when it is told to.</summary>
public sealed class RewardDisplayInteraction : Component
{
    public const string INTERACTION_TRIGGER = "Collected";

    [Authored] private Animator m_Animator = null!;

    [Callable]
    public void Interact() => m_Animator.SetTrigger(INTERACTION_TRIGGER);
}
