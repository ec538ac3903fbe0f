namespace Zimbler.Quests;

/// <summary>Spin one of the prize machines.</summary>
public sealed class QuestOpenReplicator : Quest
{
    private ReplicatorRoom.eReplicatorColour m_Colour;

    public ReplicatorRoom.eReplicatorColour Colour => m_Colour;

    public override eQuestType QuestType => eQuestType.OpenReplicator;

    public override int GetTotalSubTaskCount => 1;
}
