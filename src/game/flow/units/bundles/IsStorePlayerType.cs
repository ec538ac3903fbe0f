/*
 * Sends the path on at one of three outputs, chosen by the player type in the store's data. Grind
 * and Maximum have outputs of their own; every other value leaves at Average.
 */
namespace Zimbler.Flow.Units;

public sealed class IsStorePlayerType : ControlUnit
{
    public ControlOutput Average { get; } = new("Average", ControlOutput.Role.Alternative);

    public ControlOutput Grind { get; } = new("Grind", ControlOutput.Role.Alternative);

    public ControlOutput Maximum { get; } = new("Maximum", ControlOutput.Role.Alternative);

    protected override void Run(GraphFlow flow) => flow.Invoke(MiscData.Instance.StorePlayerData.PlayerType switch
    {
        StorePlayerData.ePlayerType.Grind => Grind,
        StorePlayerData.ePlayerType.Maximum => Maximum,
        _ => Average,
    });
}
