namespace Zimbler.Quests;

/// <summary>Pop some bubbles. Nothing in the game counts this, so it can only be skipped.</summary>
public sealed class QuestPopXBubbles : Quest, ICounts<Deed.BubblePopped>
{
    [GteInt(1)] private int m_NumberOfBubbles;

    public override int GetTotalSubTaskCount => m_NumberOfBubbles;

    protected override MissionText Wording => Counted(LocalisationEnum.Mission_PopXBubbles).Showing("Bubble", "Bubble");

    public int Count(Deed.BubblePopped deed) => 1;
}
