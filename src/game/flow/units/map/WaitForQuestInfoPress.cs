using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Points at the map's list of missions, and waits for a click on it. Swiping stays off afterwards.</summary>
public sealed class WaitForQuestInfoPress : WaitingUnit
{
    public ValueInput<bool> ShowQuestsOnPress { get; } = new("Show Quests On Press", true);

    protected override void Begin(Action goOn) =>
        With(this.Finds<PlanetMenuController>() ? Map : null, goOn, map => map.WaitForQuestIconClick(ShowQuestsOnPress.Value, goOn));
}
