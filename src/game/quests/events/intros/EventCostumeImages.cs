/*
 * Fills the outfit pictures and their factors from an event. EventIntroPopup calls InitialSetup
 * when the picture of a page carries this component.
 */
namespace Zimbler.Quests;

/// <summary>Shows the outfits that multiply an event's points.</summary>
public sealed class EventCostumeImages : Component
{
    [Authored] private CanvasImage m_EventOutfit = null!;
    [Authored] private CanvasImage[] m_BonusOutfitImages = [];
    [Authored] private Label? m_EventCostumeText;
    [Authored] private Label? m_BonusCostumesText;

    public void InitialSetup(EventBase liveEvent)
    {
        // Without an event outfit the picture stays as it was, whereas a bonus picture is hidden.
        m_EventOutfit.Sprite = liveEvent.EventOutfit?.CharacterIcon ?? m_EventOutfit.Sprite;
        m_EventCostumeText?.Text = Texts.Of(LocalisationEnum.Event_Bonus, $"{liveEvent.EventOutfitMultiplier}");
        m_BonusCostumesText?.Text = Texts.Of(LocalisationEnum.Event_Bonus, $"{liveEvent.BonusOutfitMultiplier}");
        foreach ((int index, CanvasImage image) in m_BonusOutfitImages.Index())
        {
            // With three pictures and two outfits, the third lookup gives null and its object is
            // switched off.
            image.Sprite = liveEvent.BonusOutfit(index)?.CharacterIcon;
            image.SceneObject.SetActive(image.Sprite != null);
        }
    }
}
