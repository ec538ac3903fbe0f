using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>The same, but until then nothing else takes a click.</summary>
public sealed class ForceObjectInteraction : SpecificObjectInteraction
{
    protected override void Await(InRoomObject? target)
    {
        if (target != null)
        {
            Ship.SetObjectToInteractWith(target);
            target.ActionCompleteCallback += Ship.InteractWithAllObjects;
        }

        base.Await(target);
    }
}
