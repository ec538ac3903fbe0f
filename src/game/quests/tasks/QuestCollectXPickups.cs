/*
 * Counts one for each PickupTaken deed that passes PickupTypeValid. The flag m_PickupTypeRequired
 * governs that filter, the wording and the extra restriction alike. The base class judges the
 * count unless CheckCompleteOnlyFinish is set; then IsMetBy applies m_PickupRule.
 */
namespace Zimbler.Quests;

/// <summary>Collect some pickups.</summary>
public sealed class QuestCollectXPickups : CostumeQuest, ICounts<Deed.PickupTaken>
{
    [GteInt(1)] private int m_NumberOfPickups;
    private bool m_SingleLevel;
    private bool m_PickupTypeRequired;
    /// <summary>
    /// Means something only with m_PickupTypeRequired; left unset it reads Coin, so check the flag
    /// first.
    /// </summary>
    private ePickupType m_PickupType;
    private ePickupRule m_PickupRule;

    public enum ePickupType
    {
        Coin, CoinRing, Resource1, Resource2, Resource3, SecretRoute, Resource4, Zimbling, Currency_B1, Currency_B2, Currency_B3,
    }

    public enum ePickupRule
    {
        /// <summary>
        /// The number itself is enough: with 5 asked for, 5 and 6 pass but 4 does not.
        /// </summary>
        MoreThan,
        /// <summary>
        /// Already true at a count of 0, so judging it before the finish would complete the task at
        /// the start.
        /// </summary>
        NoMoreThan,
        EqualTo,
    }

    public bool MustBeSpecificPickupType => m_PickupTypeRequired;

    public ePickupType PickupType => m_PickupType;

    public ePickupRule PickupRule => m_PickupRule;

    public override int GetTotalSubTaskCount => m_NumberOfPickups;

    public override bool MustBeDoneInOneLevel => m_SingleLevel;

    /// <summary>The rule only holds for a task that is judged at the finish.</summary>
    public override bool IsMetBy(int progress) => !CheckCompleteOnlyFinish ? base.IsMetBy(progress) : m_PickupRule switch
    {
        ePickupRule.MoreThan => progress >= m_NumberOfPickups,
        ePickupRule.NoMoreThan => progress <= m_NumberOfPickups,
        ePickupRule.EqualTo => progress == m_NumberOfPickups,
        _ => false,
    };

    public bool PickupTypeValid(ePickupType type) => !m_PickupTypeRequired || type == m_PickupType;

    public int Count(Deed.PickupTaken deed) => PickupTypeValid(deed.Pickup) ? 1 : 0;

    /// <summary>
    /// A count below 2, so 0 as well, takes the singular. Kinds without a name here give an empty
    /// text.
    /// </summary>
    public static string GetPickupName(ePickupType type, int count) => type switch
    {
        ePickupType.Coin => Texts.Of(count < 2 ? LocalisationEnum.CurrencyASingle : LocalisationEnum.CurrencyAPlural),
        ePickupType.SecretRoute => Texts.Of(count < 2 ? LocalisationEnum.SecretRouteSingle : LocalisationEnum.SecretRoutePlural),
        ePickupType.Resource4 => Texts.Of(count < 2 ? LocalisationEnum.CurrencyPremiumSingle : LocalisationEnum.CurrencyPremiumPlural),
        _ => "",
    };

    /// <summary>
    /// The name is chosen by the number asked for, not by the progress, so it stays the same while
    /// the task advances.
    /// </summary>
    protected override MissionText Wording => m_PickupTypeRequired
        ? Counted(Sentence).Showing("Pickup", m_PickupType, GetPickupName(m_PickupType, m_NumberOfPickups))
        : Counted(LocalisationEnum.Mission_CollectXPickups).Showing("Pickup", Texts.Of(LocalisationEnum.MissionParameterDefault_Pickups));

    /// <summary>Nobody knows a ring or a route by its icon alone.</summary>
    private LocalisationEnum Sentence => m_PickupType switch
    {
        ePickupType.CoinRing => LocalisationEnum.Mission_CollectXCoinRings,
        ePickupType.SecretRoute => LocalisationEnum.Mission_FindXSecretRoutes,
        _ => LocalisationEnum.Mission_CollectXPickups,
    };

    protected override void PopulateRestrictions(List<QuestRestriction> restrictions)
    {
        // The base call keeps the outfit restrictions; without it a required rarity or level would
        // be dropped.
        base.PopulateRestrictions(restrictions);
        if (m_PickupTypeRequired)
        {
            restrictions.Add(new PickupTypeQuestRestriction(m_PickupType));
        }
    }
}
