/*
 * Forwards a state's enter and exit callbacks to a component on the animator's object; IStateEnter
 * and IStateExit are looked up separately, so a component may implement just one, and where none
 * is found the call is skipped.
 */
namespace Zimbler.Presentation;

/// <summary>Tells a component beside the animator when a state begins and ends.</summary>
public sealed class AnimationStateDeferrer : StateBehaviour
{
    public interface IStateEnter
    {
        void OnStateEnter(Animator animator, AnimatorStateInfo state, int layer);
    }

    public interface IStateExit
    {
        void OnStateExit(Animator animator, AnimatorStateInfo state, int layer);
    }

    public override void OnEntered(Animator animator, AnimatorStateInfo state, int layer) =>
        animator.GetComponent<IStateEnter>()?.OnStateEnter(animator, state, layer);

    public override void OnLeft(Animator animator, AnimatorStateInfo state, int layer) =>
        animator.GetComponent<IStateExit>()?.OnStateExit(animator, state, layer);
}
