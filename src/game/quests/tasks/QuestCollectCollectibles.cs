namespace Zimbler.Quests;

/// <summary>Find some collectibles. Nothing in the game counts this, so it can only be skipped.</summary>
public sealed class QuestCollectCollectibles : Quest
{
    [GteInt(1)] private int m_NumberOfCollectibles;

    public override int GetTotalSubTaskCount => m_NumberOfCollectibles;

    protected override MissionText Wording => new(LocalisationEnum.Mission_CollectCollectibles, GetTotalSubTaskCount, GetCompleteSubTaskCount);
}
