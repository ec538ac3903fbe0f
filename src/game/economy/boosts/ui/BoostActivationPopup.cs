/*
 * Shows one boost with its stock and price, and passes a press of the button to BoostManager,
 * which switches the boost on or starts a purchase. InitialSetup must come first, since without a
 * boost the button and the stock display do nothing. The popup hides when it loses focus and
 * refreshes when it regains it.
 */
namespace Zimbler.Economy;

/// <summary>Offers to switch a boost on. It steps aside while a use is being bought.</summary>
public sealed class BoostActivationPopup : BoostPanel
{
    [Authored] private SceneObject m_Popup = null!;
    [Authored] private Label m_BoostQuantity = null!;
    [Authored] private CanvasImage m_IconImage = null!;
    [Authored] private Button m_ActivateButton = null!;
    [Authored] private PriceTag m_Price = null!;

    private BoostBase? m_Boost;
    private Action? m_ToggleBoostSuccessCallback;
    private Action? m_ToggleBoostFailureCallback;

    public void InitialSetup(BoostBase boost, Action? onSuccess, Action? onFailure)
    {
        m_Boost = boost;
        // Adding delegates accepts a null first part. The caller's action runs before the popup
        // closes itself; a failure has no such addition and leaves it open.
        m_ToggleBoostSuccessCallback = onSuccess + ButtonEvent_DismissPopup;
        m_ToggleBoostFailureCallback = onFailure;
        m_IconImage.Sprite = boost.ShipIconSprite;
        Describe(boost);
        ShowStock();
    }

    public override void OnPushedToStack() => m_Popup.SetActive(true);

    public override void OnGainedFocus()
    {
        m_Popup.SetActive(true);
        // The stock may have changed while another panel was on top.
        ShowStock();
    }

    public override void OnLostFocus() => m_Popup.SetActive(false);

    [Callable]
    public void ButtonEvent_ActivateBoost()
    {
        if (m_Boost != null)
        {
            BoostManager.Instance.ToggleBoost(m_Boost, true, m_ToggleBoostSuccessCallback, m_ToggleBoostFailureCallback);
        }
    }

    private void ShowStock()
    {
        if (m_Boost != null)
        {
            m_BoostQuantity.Text = $"x{m_Boost.BoostQuantity}";
            // ToggleBoost calls nobody back for a boost that is already on, so a press then would
            // not close the popup.
            m_ActivateButton.Interactable = !m_Boost.BoostActive;
            if (m_Boost.CostOfNextUse is { } cost)
            {
                m_Price.Show(cost);
            }
            else
            {
                m_Price.Show(null, Texts.Of(LocalisationEnum.Boost_Activate));
            }
        }
    }
}
