/*
 * Costs nothing, so it can be afforded at any time and paying only runs the success callback, at
 * once.
 */
namespace Zimbler.Economy;

/// <summary>The price of a gift.</summary>
public sealed class FreeCostItem : CostItem
{
    public override string GetName => "Free";

    public override string GetAmountString => Texts.Of(LocalisationEnum.Free);

    public override bool CanAfford() => true;

    public override void DeductCost(StoreItem item, Action? success, Action? failure) => success?.Invoke();
}
