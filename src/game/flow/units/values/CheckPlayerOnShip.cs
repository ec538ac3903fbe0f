/*
 * Asks the game controller at each read whether the player is on the ship.
 */
namespace Zimbler.Flow.Units;

public sealed class CheckPlayerOnShip() : ValueUnit<bool>("Result")
{
    protected override bool Read() => GameController.Instance.PlayerOnShip;
}
