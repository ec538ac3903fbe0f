/*
 * Numbers the figures aboard from None at 0; quest lookups in ShipCharacter use these values as
 * keys.
 */
namespace Zimbler.Hub;

public partial class ShipHubController
{
    /// <summary>Everyone who can be on board.</summary>
    public enum ShipCharacters
    {
        None, Zimbler, AI, ReplicatorBean, Chef, Fashionista, GameshowHost, Engineer, Scientist,
        EventDJ, EventSpaceMarshal, Scientist2, Mystery, EventKingWibbles, SecurityGuard,
    }
}
