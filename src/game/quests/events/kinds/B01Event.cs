/*
 * Passes the game's coin set count to the base class as event points, and fills the level list on
 * start.
 */
namespace Zimbler.Quests;

/// <summary>The DJ counts coin sets.</summary>
public sealed class B01Event : EventBase
{
    public override void IncrementEventPoints() => IncrementEventPoints(GameController.Instance.CoinSetsCollected);

    protected override void OnEventStarted()
    {
        base.OnEventStarted();
        PopuplateLevelList();
    }
}
