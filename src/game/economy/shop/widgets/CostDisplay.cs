namespace Zimbler.Economy;

/// <summary>Lets the kit's pieces show a cost.</summary>
public static class CostDisplay
{
    public static void Show(this PriceTag tag, CostItem cost) => tag.Show(cost, cost.GetAmountString);

    /// <summary>An advert that is not ready is said to be so at the click.</summary>
    public static void Show(this PriceTag tag, CostItem cost, string text) => tag.Show(cost.Icon, text, cost is AmountCostItem ? (Func<bool>)cost.CanAfford : null);

    /// <summary>The price before its discount. A cost that has none switches the label off.</summary>
    public static void ShowFullPrice(this Label label, CostItem cost)
    {
        label.SceneObject.SetActive(cost.GetAmount < cost.GetFullPriceAmount());
        label.SetNumber(cost.GetFullPriceAmount());
    }
}
