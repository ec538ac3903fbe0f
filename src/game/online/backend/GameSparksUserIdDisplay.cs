/*
 * Keeps a label showing the id of the signed-in player. It listens to the backend while enabled
 * and also updates once on enabling, because a sign-in that happened earlier is not announced
 * again.
 */
namespace Zimbler.Online;

/// <summary>Writes the player's id into a label as soon as somebody is signed in.</summary>
public sealed class GameSparksUserIdDisplay : Component
{
    [Authored] private Label? m_Label;

    private IBackend? m_Backend;

    protected override void OnEnable()
    {
        m_Backend = Backend.Client;
        m_Backend.AuthenticationChanged += UpdateLabel;
        UpdateLabel(m_Backend.UserId);
    }

    protected override void OnDisable() => m_Backend?.AuthenticationChanged -= UpdateLabel;

    private void UpdateLabel(string playerId)
    {
        if (m_Label == null)
        {
            // Without an authored label, the one on the same object is used.
            m_Label = GetComponent<Label>();
        }

        if (m_Label != null && IsActiveAndEnabled && Backend.Client.Authenticated)
        {
            m_Label.Text = Backend.Client.UserId;
        }
    }
}
