/*
 * Turns the tag of the animator state just entered into a state of the popup. Only IDLE makes the
 * gesture available; ENTER and OPENING switch it off. A state with another tag leaves the popup as
 * it was.
 */
namespace Zimbler.Economy;

/// <summary>Tells the popup which state its box's animation has reached.</summary>
public sealed class LootBoxAnimationStateHandler : Component, AnimationStateDeferrer.IStateEnter
{
    [Authored] private LootBoxPopup m_Popup = null!;

    public void OnStateEnter(Animator animator, AnimatorStateInfo state, int layer)
    {
        switch (state.Tag)
        {
            case "ENTER":
                m_Popup.SetState(LootBoxPopup.eState.Intro);
                break;
            case "IDLE":
                m_Popup.SetState(LootBoxPopup.eState.WaitingForInput);
                break;
            case "OPENING":
                m_Popup.SetState(LootBoxPopup.eState.Opening);
                break;
        }
    }
}
