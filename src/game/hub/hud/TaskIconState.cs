namespace Zimbler.Hub;

/// <summary>Tells an icon of the strip when its animator enters and leaves a state.</summary>
public sealed class TaskIconState : StateBehaviour
{
    public override void OnEntered(Animator animator, AnimatorStateInfo state, int layer) => animator.GetComponent<TaskIconAnimations>()?.OnStateEnter(state);

    public override void OnLeft(Animator animator, AnimatorStateInfo state, int layer) => animator.GetComponent<TaskIconAnimations>()?.OnStateExit(state);
}
