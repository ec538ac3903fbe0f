/*
 * Shows the banner, the name and the time until the start of the event that Setup is given.
 */
namespace Zimbler.Quests;

/// <summary>Announces the next guest.</summary>
public sealed class ComingSoonEventPopup : UIPanel
{
    /// <summary>By the number of the <see cref="EventID"/>.</summary>
    [Authored] private SceneObject?[] m_Banners = [];
    [Authored] private Transform m_BannerParent = null!;
    [Authored] private Label m_EventName = null!;
    [Authored] private CountdownTimer m_Timer = null!;

    public void Setup(EventBase liveEvent)
    {
        // The enum's number is the index, so A01 takes element 1. Reordering EventID without the
        // array would show the wrong banner.
        m_BannerParent.HoldOnly(m_Banners.ElementAtOrDefault((int)liveEvent.ID));
        m_EventName.Text = liveEvent.EventName;
        m_Timer.SetTime(liveEvent.TimeUntilNextEvent, Texts.Of(LocalisationEnum.Event_StartsIn));
    }

    [Callable]
    public void ButtonClick() => PopSelf();
}
