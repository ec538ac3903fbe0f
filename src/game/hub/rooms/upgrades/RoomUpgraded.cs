/*
 * Compares a room's current level with a minimum, looking the room up through the hub at each
 * reading.
 */
namespace Zimbler.Hub;

/// <summary>A room has reached a level. A room that cannot be found holds nobody up.</summary>
public sealed class RoomUpgraded : UpgradeCriteria
{
    [Authored] private RoomIDField? m_RoomToCheck;
    [Authored] private int m_MinimumLevel;

    public override string GetName => nameof(RoomUpgraded);

    public override bool CriteriaCompleted
    {
        get
        {
            // A missing hub ends in the same error as an unknown room, so a reading before the
            // ship exists also counts as complete.
            if (ShipHubController.Instance != null && ShipHubController.Instance.GetShipRoomByID(m_RoomToCheck?.RoomID) is { } room)
            {
                return room.CurrentLevel >= m_MinimumLevel;
            }

            Logger.Error(m_RoomToCheck == null
                ? "[RoomUpgraded] m_RoomToCheck is null so unable to check room level. Assuming criteria is complete."
                : $"[RoomUpgraded] Unable to find room with ID {m_RoomToCheck.Guid}. Assuming criteria is complete.");
            return true;
        }
    }
}
