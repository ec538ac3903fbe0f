/*
 * Asks whether to play on or end the run, and hides its body while another panel has the focus.
 * Both choices go through PopThen and clear the whole stack, and the back button counts as ending
 * the level.
 */
namespace Zimbler.Lifecycle;

/// <summary>Warns that a run which is left pays nothing. No road opens it.</summary>
public sealed class LostRewardsPopup : UIPanel, IBackButtonHandler
{
    [Authored] private SceneObject m_Popup = null!;

    public override void OnPushedToStack() => m_Popup.SetActive(true);

    public override void OnGainedFocus() => m_Popup.SetActive(true);

    public override void OnLostFocus() => m_Popup.SetActive(false);

    public void OnBack() => ButtonEvent_EndLevel();

    [Callable]
    public void ButtonEvent_PauseContinue() => PopThen(() =>
    {
        UIManager.Instance.ClearStack();
        GameController.Instance.StartLevelHUD();
        // Comes after ClearStack, because a PausePopup popped there puts back its own earlier time
        // scale.
        Time.Scale = 1f;
    });

    [Callable]
    public void ButtonEvent_EndLevel() => PopThen(() =>
    {
        BoostManager.Instance.TurnOffAllBoosts();
        UIManager.Instance.ClearStack();
        PlayerController.Instance.EndGame(testNextLevel: false, levelFinished: false);
    });
}
