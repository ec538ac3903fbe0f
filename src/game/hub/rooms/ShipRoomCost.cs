namespace Zimbler.Hub;

/// <summary>The price of an upgrade in the room's kind of bean.</summary>
public sealed class ShipRoomCost
{
    [GteInt(0)] private int m_Cost;

    public int Cost => m_Cost;

    public bool CanAfford(CurrencyBType beans) => beans.AmountOwned >= m_Cost;

    /// <summary>Only decides: it is the room's new level that spends the beans.</summary>
    public void Purchase(CurrencyBType beans, Action success, Action<string> failure)
    {
        if (CanAfford(beans))
        {
            success();
        }
        else
        {
            failure(Texts.Of(LocalisationEnum.UpgradeCannotAfford, beans.LocalisedName));
        }
    }
}
