namespace Zimbler.Quests;

// Stands in for the crew's story tasks: nobody has one to tell.
public sealed partial class QuestManager
{
    public bool TryLaunchQuestForCharacter(ShipHubController.ShipCharacters character) => false;
}
