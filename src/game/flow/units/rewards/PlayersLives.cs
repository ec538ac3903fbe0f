/*
 * Gives the number of lives from the lives manager.
 */
namespace Zimbler.Flow.Units;

public sealed class PlayersLives() : ValueUnit<int>("Lives")
{
    protected override int Read() => LivesManager.Instance.NumberOfLives;
}
