namespace Zimbler.Player;

/// <summary>Closes a tutorial's panel when its animation leaves this state. Nothing in the game uses it.</summary>
public sealed class SwipeTutorialStateMachine : StateBehaviour
{
    public override void OnLeft(Animator animator, AnimatorStateInfo state, int layer) => UIManager.Instance.Pop();
}
