using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>A task's icon, while the strip shows it.</summary>
public sealed class TaskIcon() : ValueUnit<SceneObject?>("Object")
{
    public ValueInput<QuestID?> Quest { get; } = new("Quest");

    protected override SceneObject? Read() => Ship.ShipHUD?.Strip.FindIcon(Quest.Value?.ID)?.SceneObject;
}
