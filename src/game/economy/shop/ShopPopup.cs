namespace Zimbler.Economy;

/// <summary>A titled list of bundle cards, which its opener fills once it shows. No road opens it.</summary>
public class ShopPopup : UIPanel
{
    [Authored] private Transform m_EntryParent = null!;
    [Authored] private ShopBundle m_EntryTemplate = null!;

    /// <summary>Below 0 for no limit.</summary>
    [Authored] private int m_LimitEntryCount = -1;
    [Authored] private Label m_TitleLabel = null!;
    [Authored] private LocalisationEnum m_TitleText;

    private IEnumerable<Transform> Entries =>
        m_EntryParent.Children.ToArray().Where(child => child != null && child.GetComponent<Sentinel>() != null);

    public void AddEntry(DynamicStoreItem bundle)
    {
        if (m_LimitEntryCount < 0 || Entries.Count() < m_LimitEntryCount)
        {
            ShopBundle entry = m_EntryTemplate.Copy(m_EntryParent);
            entry.SceneObject.AddComponent<Sentinel>();
            entry.Initialise(bundle, StoreDataManager.Instance.HideBundleOnPurchase, null, null, null);
        }
    }

    public void Cleanup()
    {
        foreach (Transform entry in Entries)
        {
            entry.SceneObject.Destroy();
        }
    }

    public override void OnShow()
    {
        Cleanup();
        if (Texts.Of(m_TitleText) is { Length: > 0 } title)
        {
            m_TitleLabel.Text = title;
        }
    }

    public override void OnPoppedFromStack() => Cleanup();

    [Callable]
    public virtual void ButtonEvent_HidePopup()
    {
        if (UserInputLock.AttemptLock())
        {
            PopSelf();
        }
    }

    /// <summary>Tells the entries from whatever else lies in the list.</summary>
    public sealed class Sentinel : Component;
}
