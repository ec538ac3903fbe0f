namespace Zimbler.Hub;

/// <summary>One level on the bar of the <see cref="RoomUpgradePopup"/>.</summary>
public sealed class UpgradePoint : Component
{
    [Authored] private SceneObject m_CompleteImage = null!;
    [Authored] private StorePicture m_UpgradeIconParent = null!;

    public void Initialise(SceneObject? iconTemplate, bool complete)
    {
        m_UpgradeIconParent.Show(iconTemplate);
        m_CompleteImage.SetActive(complete);
    }
}
