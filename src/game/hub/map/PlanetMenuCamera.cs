namespace Zimbler.Hub;

/// <summary>Makes a planet rush by when the map's camera passes it.</summary>
public sealed class PlanetMenuCamera : Component
{
    [Callable]
    private void OnTriggerEntered(Collider other)
    {
        if (other.SceneObject.Tag == "Planet")
        {
            PlanetMenuController.Instance.PlayPlanetFlybyAudio();
        }
    }

    [Callable]
    private void OnContactBegun(Contact contact) => OnTriggerEntered(contact.Other);
}
