/*
 * Answers 1 at every read, without consulting any state of the ship.
 */
namespace Zimbler.Flow.Units;

public sealed class ShipLevel() : ValueUnit<int>("Level")
{
    protected override int Read() => 1;
}
