namespace Zimbler.Presentation;

/// <summary>Switches the animator's object off when the state is left.</summary>
public sealed class TurnOffAnimatorObjectStateMachine : StateBehaviour
{
    public override void OnLeft(Animator animator, AnimatorStateInfo state, int layer) => animator.SceneObject.SetActive(false);
}
