/*
 * Does for the replicator room what ToggleCanteenStoryBean does for the canteen, and likewise does
 * nothing without the room.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

public sealed class ToggleReplicatorStoryBean : ActionUnit
{
    public ValueInput<bool> Active { get; } = new("Active", true);

    protected override void Act() => Ship.GetShipRoom<ReplicatorRoom>()?.ToggleStoryBean(Active.Value);
}
