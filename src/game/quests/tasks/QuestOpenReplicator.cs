/*
 * Counts a WheelSpun deed only if the machine's colour is m_Colour, and a single one is enough.
 */
namespace Zimbler.Quests;

/// <summary>Spin one of the prize machines.</summary>
public sealed class QuestOpenReplicator : Quest, ICounts<Deed.WheelSpun>
{
    private ReplicatorRoom.eReplicatorColour m_Colour;

    public ReplicatorRoom.eReplicatorColour Colour => m_Colour;

    public override int GetTotalSubTaskCount => 1;

    /// <summary>
    /// The colour's name serves as the text key, so values outside the range are kept from the
    /// lookup.
    /// </summary>
    public string TranslatedColourName => m_Colour is >= 0 and <= ReplicatorRoom.eReplicatorColour.Prism ? Texts.Of($"{m_Colour}") : "MISSING_STRING";

    protected override MissionText Wording => new(LocalisationEnum.Mission_OpenReplicator, TranslatedColourName);

    public int Count(Deed.WheelSpun deed) => deed.Colour == m_Colour ? 1 : 0;
}
