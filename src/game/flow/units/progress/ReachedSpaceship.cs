/*
 * Sets the ReachedSpaceship mark in the persistent data of solar system 0.
 */
namespace Zimbler.Flow.Units;

public sealed class ReachedSpaceship() : ActionUnit("In", "Out")
{
    protected override void Act() => LevelManager.Instance[0].PersistentData.ReachedSpaceship = true;
}
