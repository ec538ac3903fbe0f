namespace Zimbler.Economy;

/// <summary>One of the things in a bundle, with its count.</summary>
public sealed class ShopBundleReward : Component
{
    [Authored] private StorePicture m_SpriteParent = null!;
    [Authored] private Label m_CountLabel = null!;
    [Authored] private Label? m_NameLabel;

    public void Initialise(RewardItem reward)
    {
        m_SpriteParent.Show(reward);
        m_CountLabel.Text = reward.CountText;
        m_NameLabel?.Text = reward.ItemScreenName;
    }
}
