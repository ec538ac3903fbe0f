/*
 * Reads how often a replicator was opened, from the user data kept under its colour's name.
 */
namespace Zimbler.Flow.Units;

public sealed class PlayersReplicatorSpins() : ValueUnit<int>("Quantity")
{
    public ValueInput<ReplicatorRoom.eReplicatorColour> Index { get; } = new("Index");

    protected override int Read() => GameProgress.Instance.GetReplicatorUserData(Enum.GetName(Index.Value)!).TimesOpened;
}
