/*
 * Compares the costume worn now with the authored outfit names, and derives from that the factor
 * for an event's points. Nothing is kept between calls, so a change of costume counts at the next
 * read.
 */
namespace Zimbler.Quests;

/// <summary>The outfits in which a run earns more of an event's points.</summary>
public sealed class EventOutfits : Component
{
    [Authored] private int m_BonusOutfitMultiplier = 2;
    [Authored] private string[] m_BonusOutfits = [];
    [Authored] private int m_EventOutfitMultiplier = 3;
    [Authored] private string m_EventOutfit = "";

    public int BonusOutfitMultiplier => m_BonusOutfitMultiplier;

    public int EventOutfitMultiplier => m_EventOutfitMultiplier;

    public CharacterManager.CharacterData? EventOutfit => m_EventOutfit == "" ? null : CharacterManager.Instance.GetCharacter(m_EventOutfit);

    public bool WearingBonusOutfit => m_BonusOutfits.Contains(Worn);

    public bool WearingEventOutfit => m_EventOutfit == Worn;

    /// <summary>
    /// The bonus outfits are asked first: with factors 2 and 3, a costume that is in both places
    /// gives 2. A bonus factor of 0 or less is passed over.
    /// </summary>
    public int CurrentMultiplier =>
        WearingBonusOutfit && m_BonusOutfitMultiplier > 0 ? m_BonusOutfitMultiplier : WearingEventOutfit ? m_EventOutfitMultiplier : 1;

    private static string Worn => CharacterManager.Instance.CurrentCharacter.DefaultCostume;

    /// <summary>
    /// An index outside the array gives null, by which EventCostumeImages knows that a picture has
    /// no outfit.
    /// </summary>
    public CharacterManager.CharacterData? BonusOutfit(int index) =>
        m_BonusOutfits.ElementAtOrDefault(index) is { } id ? CharacterManager.Instance.GetCharacter(id) : null;
}
