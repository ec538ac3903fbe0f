/*
 * Adds one token to the user data kept under the colour's name, the same key that
 * PlayersReplicatorSpins reads.
 */
namespace Zimbler.Flow.Units;

/// <summary>Gives a token without saving.</summary>
public sealed class RewardReplicatorToken : ActionUnit
{
    public ValueInput<ReplicatorRoom.eReplicatorColour> Replicator { get; } = new("Replicator");

    protected override void Act() => GameProgress.Instance.GetReplicatorUserData($"{Replicator.Value}").Tokens++;
}
