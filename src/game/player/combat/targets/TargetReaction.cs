namespace Zimbler.Player;

/// <summary>Shows what a shot did to the target beside it: the animator has a state for "Death" and one for "HitNoDmg".</summary>
public sealed class TargetReaction : Component
{
    [Authored] private Animator m_Animator = null!;

    [Callable]
    public void DoTrigger(string name)
    {
        if (name is "Death" or "HitNoDmg")
        {
            m_Animator.Play(name);
        }
    }

    [Callable]
    public void ResetObject() => m_Animator.Rebind();
}
