namespace Zimbler.Quests;

/// <summary>Collect what enemies drop. Nothing in the game counts this, so it can only be skipped.</summary>
public sealed class QuestCollectXEnemyPickups : Quest
{
    [GteInt(1)] private int m_NumberOfPickups;

    public override int GetTotalSubTaskCount => m_NumberOfPickups;

    protected override MissionText Wording => Counted(LocalisationEnum.Mission_CollectXEnemyPickups);
}
