/*
 * Drives the object in an event's room from which its levels are started. EventRoom must call
 * InitialSetup first, because m_Room is used without a check. m_BeenClicked tells the two clicks
 * apart: Offer raises it, opens the popup and restrains input once the camera has zoomed in.
 * Accepting or closing the offer goes through Withdraw, which lowers it and allows input again.
 */
namespace Zimbler.Quests;

/// <summary>At the first click the guest offers his next level; a second click, while he does, accepts.</summary>
public sealed class EventLevelSelectRoomObject : InRoomObject
{
    [Authored] private string m_ShowPlayButtonBool = "ShowPlayButton";
    [Authored] private Animator m_Animator = null!;
    [Authored] private InspectorLocalisation[] m_PopupText = [];
    [Authored] private AudioSource? m_PlayLevelSound;
    [Authored] private AudioSource? m_RoomMusic;

    private EventBase? m_Event;
    private EventRoom m_Room = null!;
    private bool m_BeenClicked;
    private EventLevelPopup? m_Offer;

    private static ShipHubController Hub => ShipHubController.Instance;

    /// <summary>
    /// Resets the click as well, so after a new setup the next click makes an offer again.
    /// </summary>
    public void InitialSetup(EventRoom room) => (m_BeenClicked, m_Room, m_Event) = (false, room, room.Event);

    public override void ShipClick()
    {
        // Withdraw has already lowered m_BeenClicked by the time a level is starting, so without
        // this check another click would open a new offer during the fade.
        if (m_Event is { IsStartingLevel: true })
        {
            return;
        }

        base.ShipClick();
        if (!m_BeenClicked)
        {
            Offer();
        }
        else if (m_Event == null)
        {
            ShipHubController.Log.WriteError("[EventLevelSelectRoomObject] Player has interacted with Event Level Select when event hasn't been set up.");
        }
        else if (m_Event.NextEventLevel is { } level)
        {
            Play(m_Event, level);
        }
        else
        {
            UIManager.Instance.Push<TextAlertPopup>()?.InitialSetup(Texts.Of(LocalisationEnum.Event_NoMoreLevels), null);
        }
    }

    public void FocusOnObject(Action? postZoomCallback) => Hub.MoveCameraTo(
        Transform.Position with { Z = -Hub.GetZoomLevel(ShipHubController.ZoomLevels.CinematicFullZoomDistance) }, -1f, false, postZoomCallback);

    private void Offer()
    {
        SetOffering(true);
        FocusOnObject(() =>
        {
            Hub.PreventCameraMovement();
            Hub.PreventShipHUDInput();
        });
        string text = m_PopupText.Length == 0 ? "" : m_PopupText[Chance.Range(0, m_PopupText.Length)].LocalisedText;
        m_Offer = UIManager.Instance.Push<EventLevelPopup>();
        m_Offer?.InitialSetup(text, m_Room.Character, eVoiceEmotion.Relaxed, m_Event, () =>
        {
            Withdraw();
            ShowRoom();
        });
    }

    private void Play(EventBase liveEvent, LevelField level)
    {
        if (LocalData.VolumeMusic > 0f)
        {
            m_PlayLevelSound?.Play();
        }

        m_RoomMusic?.Stop();
        m_Offer?.PopSelf();
        Withdraw();
        liveEvent.PlayGame(level);
        // PlayGame returns nothing, so this flag is what tells a start from a refusal.
        if (liveEvent.IsStartingLevel)
        {
            // Withdraw has just allowed all input, so it has to be blocked again, and only after
            // that call.
            Hub.PreventAllInput();
        }
        else if (Hub.IsOnScreen)
        {
            // He has no life left, and stays aboard.
            ShowRoom();
        }
    }

    /// <summary>
    /// Accepting and closing an offer both end here, which keeps the click flag, the button and the
    /// hub's input in step.
    /// </summary>
    private void Withdraw()
    {
        SetOffering(false);
        Hub.AllowAllInput();
    }

    private void SetOffering(bool offering)
    {
        m_BeenClicked = offering;
        m_Animator.SetBool(m_ShowPlayButtonBool, offering);
        Hub.SetObjectToInteractWith(offering ? this : null);
    }

    private void ShowRoom() => m_Room.FocusOnRoom(-1f, 0f, false, true, ShipHubController.RoomOffsets.Centre, null);
}
