namespace Zimbler.Hub;

/// <summary>The sign over somebody's head. A click on it is a click on him.</summary>
public sealed class CrewSign : Component
{
    [Callable]
    public void ShipClick() => GetComponentInParent<ShipCharacter>()?.ShipClick();
}
