/*
 * Reads the lives spent from the game's progress, counted since the last teleporter update.
 */
namespace Zimbler.Flow.Units;

public sealed class LivesSpentSinceLastShip() : ValueUnit<int>("Lives")
{
    protected override int Read() => GameProgress.Instance.LivesSpentSinceTeleporterUpdate;
}
