using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Makes the player open the wardrobe, and goes on when he has left it again.</summary>
public sealed class ForceCostumePlinthInteraction : ObjectInteraction
{
    public ControlOutput OnActivation { get; } = new("OnActivation", ControlOutput.Role.Beside);

    public ControlOutput OnDeactivation { get; } = new("OnDeactivation");

    protected override void Await(InRoomObject? target)
    {
        if (target is CostumeRoomActivationButton button)
        {
            Ship.SetObjectToInteractWith(button);
            button.ShipClickCallback = Later(InstantOnClick);
            button.ActivationCallback = Ship.InteractWithAllObjects + Later(OnActivation);

            // The wardrobe can be left before the plinth is up.
            button.DeactivationCallback = Ship.InteractWithAllObjects + Later(OnDeactivation);
        }
    }
}
