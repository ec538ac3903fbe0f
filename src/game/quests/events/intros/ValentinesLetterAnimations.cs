/*
 * Turns the animator's changes of state into steps of ValentinesLetterPopup. It allows the click
 * once the loop begins, the drag once the opening is over, and closes the popup after the last
 * animation.
 */
namespace Zimbler.Quests;

/// <summary>On the states of the letter's animator: tells the popup how far the envelope has come.</summary>
public sealed class ValentinesLetterAnimations : StateBehaviour
{
    /// <summary>
    /// These must match the names in the animator, or the popup would stay in its current step.
    /// </summary>
    public const string LetterLoopState = "Letter_Loop";
    public const string LetterOpenState = "Letter_Open";
    public const string LetterOutState = "Letter_Out";

    public override void OnEntered(Animator animator, AnimatorStateInfo state, int layer)
    {
        if (state.Name == LetterLoopState)
        {
            Letter(animator).SetState(ValentinesLetterPopup.eState.WaitingToOpen);
        }
    }

    public override void OnLeft(Animator animator, AnimatorStateInfo state, int layer)
    {
        if (state.Name == LetterOpenState)
        {
            Letter(animator).SetState(ValentinesLetterPopup.eState.Opened);
        }
        else if (state.Name == LetterOutState)
        {
            Letter(animator).ClosePopup();
        }
    }

    /// <summary>
    /// The popup has to be on the same object as the animator.
    /// </summary>
    private static ValentinesLetterPopup Letter(Animator animator) => animator.GetComponent<ValentinesLetterPopup>()!;
}
