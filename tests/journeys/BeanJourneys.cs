/*
 * Opens the inventory popup for the striped type, compares its use text with the table and checks
 * that OK answers once.
 */
namespace Tests;

public sealed class BeanJourneys : GameTest
{
    [Journey]
    public void Inventory()
    {
        int answers = 0;
        Player.Open<InventoryPopup>(popup => popup.InitialSetup(CurrencyBTable.CurrencyBType("Striped")!, () => answers++));
        Picture("striped");
        Assert.Equal(CurrencyBTable.CurrencyBType("Striped")!.LocalisedUse, Player.Read("Use"));
        Player.Click("OK");
        Assert.Equal(1, answers);
    }
}
