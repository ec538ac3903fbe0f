/*
 * Measures progress by the player's running total of one kind of bean instead of by counting
 * deeds, which is why UseOverridenValue is fixed to true.
 */
namespace Zimbler.Quests;

/// <summary>Bring home some beans of one kind.</summary>
public sealed class QuestCollectCurrencyB : Quest, IQuestProgressOverride
{
    [GteInt(1)] private int m_NumberOfPickups;
    private int m_NumPreviouslyCollectedPickups;
    private eCurrencyBType m_PickupType;

    public enum eCurrencyBType
    {
        Currency_B1,
        Currency_B2,
        Currency_B3,
    }

    public eCurrencyBType PickupType => m_PickupType;

    public override int GetTotalSubTaskCount => m_NumberOfPickups;

    public bool UseOverridenValue => true;

    /// <summary>
    /// With a total of 55 and 40 collected previously, progress is 15.
    /// </summary>
    public int Progress => LevelManager.Instance.PlayerTotalZimbleBeansByQuestType(m_PickupType) - m_NumPreviouslyCollectedPickups;

    protected override MissionText Wording => Counted(LocalisationEnum.Mission_CollectXPickups).Saying("Pickup", "");
}
