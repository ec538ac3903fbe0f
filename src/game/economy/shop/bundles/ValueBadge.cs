namespace Zimbler.Economy;

/// <summary>Says how much cheaper a bundle is than its content.</summary>
public sealed class ValueBadge : Component
{
    [Authored] private Label m_Text = null!;

    public void SetFromStoreItem(DynamicStoreItem bundle) => SetPercentageOff(bundle.PercentageOff);

    public void SetPercentageOff(int percent)
    {
        SceneObject.SetActive(percent is > 0 and < 100);
        m_Text.Text = Texts.Of(LocalisationEnum.bundle_premium_tag, $"{percent}");
    }
}
