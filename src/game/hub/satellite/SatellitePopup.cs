/*
 * Presents a prize and passes the dismissal back to the satellite. If the player takes the advert
 * offer, ButtonEvent_WatchAdvert draws from a second bucket, and ShowSecondPrize replaces this
 * popup with another one that makes no offer. The dismiss callback travels along, so it runs only
 * when the last popup closes.
 */
namespace Zimbler.Hub;

/// <summary>Shows what the satellite has brought, and may offer a second present for an advert.</summary>
public sealed class SatellitePopup : UIPanel
{
    [Authored] private string m_AdvertItemBucket = "";
    [Authored] private StorePicture m_Picture = null!;
    [Authored] private Label m_PopupText = null!;
    [Authored] private SceneObject m_AdvertObject = null!;
    [Authored] private SceneObject m_ButtonBlock = null!;

    private Satellite m_Satellite = null!;
    private Action? m_DismissButtonCallback;

    /// <summary>
    /// A panel that left through ShowSecondPrize still has its block on.
    /// </summary>
    public override void OnPushedToStack() => m_ButtonBlock.SetActive(false);

    public void InitialSetup(Satellite satellite, StoreItem prize, bool offerAdvert, Action? dismissed)
    {
        (m_Satellite, m_DismissButtonCallback) = (satellite, dismissed);
        m_Picture.Show(prize);
        SetPopupText(Texts.Of(LocalisationEnum.Received, prize.ItemScreenNameWithAmount));
        m_AdvertObject.SetActive(offerAdvert && QzAdManager.Instance.CanShowAd);
    }

    public void SetPopupText(string text) => m_PopupText.Text = text;

    [Callable]
    public void ButtonEvent_Dismiss()
    {
        // The back key gets past the block.
        if (!m_ButtonBlock.ActiveSelf)
        {
            PopThen(m_DismissButtonCallback);
        }
    }

    [Callable]
    public void ButtonEvent_WatchAdvert()
    {
        if (ReplicatorItemsManager.DrawReward(m_AdvertItemBucket) is not { } prize)
        {
            Logger.Error("[SatellitePopup] Advert item is null, unable to give reward");
            ButtonEvent_Dismiss();
            return;
        }

        // Goes on before the purchase, so that neither a second press nor a dismissal comes in
        // between. Failure takes it off and leaves the popup open.
        m_ButtonBlock.SetActive(true);
        prize.Purchase(ShowSecondPrize, () => m_ButtonBlock.SetActive(false), "", save: true);
    }

    private void ShowSecondPrize(StoreItem prize)
    {
        // Closes without the dismiss callback, which would send the satellite away before the
        // second prize is seen.
        PopSelf();
        m_Satellite.SetupRewardItem(prize);
        UIManager.Instance.Push<SatellitePopup>()?.InitialSetup(m_Satellite, prize, offerAdvert: false, m_DismissButtonCallback);
    }
}
