/*
 * Adds to the online room only access to its kiosk's transform.
 */
namespace Zimbler.Hub;

public sealed class ShopRoom : OnlineShipRoom
{
    [Authored] private Transform m_ShopMachine = null!;

    public Transform ShopMachineTransform => m_ShopMachine;
}
