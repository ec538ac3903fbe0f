namespace Zimbler.Flow.Units;

/// <summary>If the room is named but has no plinth, the path ends here.</summary>
public sealed class ActivateCostumePlinth : StepUnit
{
    public ValueInput<RoomID?> Room { get; } = new("Room");

    protected override void Run(GraphFlow flow)
    {
        if (Room.Find<CostumeRoom>() is { } room)
        {
            room.ActivatePlinth();
            flow.Invoke(Exit);
        }
    }
}
