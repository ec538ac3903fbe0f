namespace Zimbler.Presentation;

/// <summary>A volume that reminds the hero of his dash. It must itself be named "DashTip": his cast hands a volume its own collider.</summary>
public sealed class ShowTips : Component
{
    [Callable]
    private void OnTriggerEntered(Collider other)
    {
        if (other.Name == "DashTip" && UIManager.Instance.TopPanel is not TipPopup)
        {
            UIManager.Instance.Push<TipPopup>()?.Setup(Texts.Of(LocalisationEnum.DashTip));
        }
    }
}
