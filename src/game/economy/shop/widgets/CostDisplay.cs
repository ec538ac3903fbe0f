namespace Zimbler.Economy;

/// <summary>Lets the kit's pieces show a cost.</summary>
public static class CostDisplay
{
    public static void Show(this PriceTag tag, CostItem cost) => tag.Show(cost.Icon, cost.GetAmountString, cost.CanAfford());

    /// <summary>The price before its discount. A cost that has none switches the label off.</summary>
    public static void ShowFullPrice(this Label label, CostItem cost)
    {
        label.SceneObject.SetActive(cost.GetAmount < cost.GetFullPriceAmount());
        label.SetNumber(cost.GetFullPriceAmount());
    }
}
