/*
 * Turns two sets of planet, sector and level indices into levels of solar system 0, and pushes a
 * bar that is given both as its ends. No callback is passed to the bar; ClosePanel can take it
 * down later.
 */
using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Shows the bar of the way ahead, and leaves it standing.</summary>
public sealed class ShowMainObjectiveProgression() : ActionUnit("In", "Out")
{
    public ValueInput<int> StartPlanet { get; } = new("StartPlanet");

    public ValueInput<int> StartSector { get; } = new("StartSector");

    public ValueInput<int> StartLevel { get; } = new("StartLevel");

    public ValueInput<int> EndPlanet { get; } = new("EndPlanet");

    public ValueInput<int> EndSector { get; } = new("EndSector");

    public ValueInput<int> EndLevel { get; } = new("EndLevel");

    public ValueInput<Sprite?> Icon { get; } = new("Icon");

    protected override void Act()
    {
        // Both ends must exist. If the start is found but EndLevel leads to no level, the second
        // pattern fails and no panel is pushed.
        if (new LevelDefinition(0, StartPlanet.Value, StartSector.Value, StartLevel.Value).GetLevel(LevelManager.Instance) is { } first
            && new LevelDefinition(0, EndPlanet.Value, EndSector.Value, EndLevel.Value).GetLevel(LevelManager.Instance) is { } last)
        {
            Panels.Push<MainObjectiveProgression>()?.UpdateProgression(first, last, Icon.Value);
        }
    }
}
