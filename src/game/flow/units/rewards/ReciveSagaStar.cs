/*
 * Passes a number of stars to the cockpit room, if Room leads to one.
 */
namespace Zimbler.Flow.Units;

public sealed class ReciveSagaStar : ActionUnit
{
    public ValueInput<int> Amount { get; } = new("Amount");

    public ValueInput<RoomID?> Room { get; } = new("Room");

    /// <summary>
    /// Clamping before the cast keeps the number from wrapping: 70000 becomes 65535 and not 4464,
    /// and -1 becomes 0.
    /// </summary>
    protected override void Act() => Room.Find<CockpitRoom>()?.ReciveSagaStar((ushort)Math.Clamp(Amount.Value, 0, ushort.MaxValue));
}
