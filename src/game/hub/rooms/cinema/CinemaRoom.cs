namespace Zimbler.Hub;

/// <summary>A few adverts a day. After each, a guest hands out a prize and a poster goes up; a set of posters is worth another prize.</summary>
public sealed partial class CinemaRoom : OnlineShipRoom
{
    [Authored] private Animator m_CinemaAnimator = null!;
    [Authored] private CinemaScreen m_CinemaScreen = null!;
    [Authored] private Label m_CounterText = null!;
    [Authored] private CinemaGuest[] m_CinemaGuests = [];
    [Authored] private SceneObject m_GenericTrollGuest = null!;
    [Authored] private float m_PlayZoomTime = 1f;

    /// <summary>The guests and prizes of the very first adverts.</summary>
    [Authored] private InitialPrize[] m_InitialPrizes = [];

    private States m_CurrentState = States.Closed;
    private Action? m_ContinueCallback;
    private CinemaGuest? m_WinningGuest;
    private StoreItem? m_Prize;

    public enum States
    {
        Open,
        Closed,
        Playing,
    }

    public bool ReadyToShowAd => AdvertCostItem.IsReady && Progress.CinemaAdvertsRemaining > 0;

    private static GameProgress Progress => GameProgress.Instance;

    public override void Initialize(bool lShouldStartUnlocked)
    {
        base.Initialize(lShouldStartUnlocked);
        DateTime today = Time.UtcNow.Date;
        if (Progress.LastCinemaReset < today.Ticks)
        {
            GenericDataManager data = GenericDataManager.Instance;
            Progress.CinemaAdvertsRemaining.Set(today.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday ? data.WeekendVideoCount : data.WeekdayVideoCount);
            Progress.LastCinemaReset.Set(today.Ticks);
            UserData.Reset();
        }

        m_CinemaScreen.AttemptToShowAd = AttemptToShowAd;
        ShowAdvertsLeft();
        HangPosters();
    }

    public void AttemptToShowAd(Action? continuation)
    {
        if (m_CurrentState == States.Playing)
        {
            return;
        }

        m_ContinueCallback = continuation;
        if (m_CurrentState == States.Closed)
        {
            ContinueCallback();
        }
        else if (Progress.CinemaAdvertsWatched == 0 && !Progress.ShownCinemaAdNotice)
        {
            Progress.ShownCinemaAdNotice.Set(true);
            UIManager.Instance.Push<AreYouSurePopup>()?.InitialSetup(Texts.Of(LocalisationEnum.CinemaAdWatch), () => Answer(true), () => Answer(false));
        }
        else
        {
            Array.ForEach(m_CinemaGuests, guest => guest.ToggleActive());
            m_GenericTrollGuest.SetActive(true);
            ShowWholeRoom(DimLights);
        }
    }

    public void ContinueCallback() => OneShot.Run(ref m_ContinueCallback);

    // The animator may have been switched on since the last frame, as when the room opens, and then starts closed.
    protected override void OnFrame()
    {
        base.OnFrame();
        if (m_CurrentState != States.Playing && m_CinemaAnimator.IsReady)
        {
            m_CurrentState = ReadyToShowAd ? States.Open : States.Closed;
            if (m_CinemaAnimator.GetState().Name != Enum.GetName(m_CurrentState))
            {
                m_CinemaAnimator.SetTrigger(m_CurrentState == States.Open ? "AdvertReady" : "Deactivate");
            }
        }
    }

    private void Answer(bool watch)
    {
        KestraneMetrics.LogEventWithParameters("FirstCinemaAd", new() { ["Watched"] = $"{watch}" });
        if (watch)
        {
            AttemptToShowAd(m_ContinueCallback);
        }
        else
        {
            ContinueCallback();
        }
    }

    private void ShowWholeRoom(Action? then) => FocusOnRoom(-1f, 0f, true, true, ShipHubController.RoomOffsets.Centre, then);

    private void ShowAdvertsLeft() => m_CounterText.SetNumber(Progress.CinemaAdvertsRemaining, "d2");

    private void DimLights()
    {
        m_CurrentState = States.Playing;
        m_CinemaAnimator.SetTrigger("BeginAdvert");
        int distance = Hub.GetZoomLevel(ShipHubController.ZoomLevels.CinematicFullZoomDistance);
        FocusOnRoom(m_PlayZoomTime, distance, false, true, ShipHubController.RoomOffsets.Centre, PlayAdvert);
    }

    private void PlayAdvert()
    {
        InitialPrize? scripted = m_InitialPrizes.ElementAtOrDefault(Progress.CinemaAdvertsWatched);
        CinemaGuest[] seated = Array.FindAll(m_CinemaGuests, guest => guest.IsSeated);
        m_WinningGuest = scripted?.m_Guest ?? (seated.Length > 0 ? seated[Chance.Range(0, seated.Length)] : null);
        m_Prize = m_WinningGuest?.SetPrize(scripted?.m_StoreItem is { } id ? StoreDataManager.Instance.GetStoreItem(id) : null);
        AudioListener.Volume = 0f;
        QzAdManager.Instance.ShowRewardedAd("Cinema", m_Prize?.GetID?.ID ?? "", AdvertSuccessCallback, AdvertFailureCallback);
    }

    private void EndAdvert() => (AudioListener.Volume, m_CurrentState) = (1f, States.Closed);

    private void AdvertFailureCallback()
    {
        EndAdvert();
        ShowWholeRoom(null);
        ContinueCallback();
    }

    public sealed class InitialPrize
    {
        public CinemaGuest? m_Guest;
        public StoreItemID? m_StoreItem;
    }
}
