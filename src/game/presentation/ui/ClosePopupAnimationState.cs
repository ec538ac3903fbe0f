namespace Zimbler.Presentation;

/// <summary>Pops the top panel when the animation leaves the state that carries it.</summary>
public sealed class ClosePopupAnimationState : StateBehaviour
{
    public override void OnLeft(Animator animator, AnimatorStateInfo state, int layer) => UIManager.Instance.Pop();
}
