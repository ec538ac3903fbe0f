namespace Zimbler.Hub;

/// <summary>On the navigation machine's level-up state.</summary>
public sealed class NavMachineLevelUpAnimationState : StateBehaviour
{
    public override void OnLeft(Animator animator, AnimatorStateInfo state, int layer) => animator.GetComponent<NavigationMachine>()?.LevelUpComplete();
}
