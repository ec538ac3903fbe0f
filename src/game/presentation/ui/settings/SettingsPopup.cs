namespace Zimbler.Presentation;

/// <summary>Shows the player's id, and copies it for him.</summary>
public sealed class SettingsPopup : UIPanel, IBackButtonHandler
{
    [Authored] private Label m_UserIDText = null!;
    [Authored] private Button m_CopyButton = null!;
    [Authored] private Animator m_Animator = null!;
    [Authored] private string m_ConfirmationTrggier = "Confirmation";

    private static string? UserId => GameSparksController.Instance?.GameSparksManager?.authenticationData?.UserId;

    public override void OnPushedToStack()
    {
        m_UserIDText.Text = UserId ?? Texts.Of(LocalisationEnum.Unauthenticated);
        m_CopyButton.Interactable = UserId != null;
    }

    public void OnBack() => PopSelf();

    [Callable]
    public void ButtonEvent_CancelButton() => PopSelf();

    [Callable]
    public void ButtonEvent_ConfirmButton()
    {
        if (UserId is { } id)
        {
            Application.Clipboard = id;
            m_Animator.SetTrigger(m_ConfirmationTrggier);
        }
    }
}
