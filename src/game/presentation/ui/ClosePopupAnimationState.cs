namespace Zimbler.Presentation;

/// <summary>Takes its panel off the stack when the animation leaves the state that carries it. Nothing in the game uses it.</summary>
public sealed class ClosePopupAnimationState : StateBehaviour
{
    public override void OnLeft(Animator animator, AnimatorStateInfo state, int layer) => animator.GetComponentInParent<UIPanel>()?.PopSelf();
}
