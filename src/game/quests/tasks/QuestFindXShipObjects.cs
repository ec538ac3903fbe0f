namespace Zimbler.Quests;

/// <summary>Find some things on the ship. Nothing in the game counts this, so it can only be skipped.</summary>
public sealed class QuestFindXShipObjects : Quest
{
    [GteInt(1)] private int m_NumberOfObjects;

    public override int GetTotalSubTaskCount => m_NumberOfObjects;

    protected override MissionText Wording => new(
        LocalisationEnum.Mission_FindXShipObjects, GetCompleteSubTaskCount, GetTotalSubTaskCount, Texts.Of(LocalisationEnum.MissionParameter_ShipObjects));
}
