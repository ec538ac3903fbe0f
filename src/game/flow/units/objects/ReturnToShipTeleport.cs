using static Zimbler.Flow.Units.Stage;

namespace Zimbler.Flow.Units;

/// <summary>Lets Zimbler step out of a life pod, and brings the pods up to date.</summary>
public sealed class ReturnToShipTeleport : WaitingUnit
{
    protected override void Begin(Action goOn) => With(Ship.GetShipRoom<EngineeringRoom>(), goOn, room => room.ReturnToShipTeleport(goOn));
}
