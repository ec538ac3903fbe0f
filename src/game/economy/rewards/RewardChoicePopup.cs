namespace Zimbler.Economy;

/// <summary>Offers several free items, of which the player takes exactly one. There is no other way out.</summary>
public sealed class RewardChoicePopup : UIPanel
{
    [Authored] private RewardChoice m_RewardChoiceTemplate = null!;
    [Authored] private Transform m_RewardGrid = null!;
    [Authored] private Label m_Message = null!;

    /// <summary>Runs with the purchase of the chosen item, and so is saved with it.</summary>
    public Action? Taken { get; set; }

    /// <param name="success">Runs when the chosen reward has been seen.</param>
    public void InitialSetup(StoreItem[] items, string text, Action? success)
    {
        m_Message.Text = text;
        foreach (StoreItem item in items)
        {
            m_RewardChoiceTemplate.Copy(m_RewardGrid).InitialSetup(item, text, success);
        }
    }

    public override void OnPushedToStack()
    {
        Taken = null;
        m_RewardGrid.DestroyChildren();
    }
}
