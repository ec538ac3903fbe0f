using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Goes on when the player has used an object. He may do other things first.</summary>
public class SpecificObjectInteraction : ObjectInteraction
{
    public ControlOutput Exit { get; } = new("Exit");

    protected override void Await(InRoomObject? target) => With(target, Later(Exit), found =>
    {
        found.ShipClickCallback = Later(InstantOnClick);
        found.ActionCompleteCallback += Later(Exit);
    });
}
