/*
 * Answers with the game controller's ReachedSpaceship flag as it stands.
 */
namespace Zimbler.Flow.Units;

public sealed class CheckReachedShip() : ValueUnit<bool>("Result")
{
    protected override bool Read() => GameController.Instance.ReachedSpaceship;
}
