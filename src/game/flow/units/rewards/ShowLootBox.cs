using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Only shows its item. Another step has to give it.</summary>
public sealed class ShowLootBox : WaitingUnit
{
    public ValueInput<StoreItemID?> StoreItem { get; } = new("Store Item");

    public ValueInput<LootBoxPopup.eType> BoxType { get; } = new("Box Type");

    /// <summary>Makes the second tier's chest a safe.</summary>
    public ValueInput<bool> Safe { get; } = new("Safe");

    protected override void Begin(Action goOn) => With(
        this.Needs(StoreDataManager.Instance.GetStoreItem(StoreItem.Value), "No store item."), goOn,
        item => Panels.Push<LootBoxPopup>()?.Initialize(item, BoxType.Value, goOn, Safe.Value));
}
