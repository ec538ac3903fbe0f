using static Zimbler.Hub.ShipHubController;

namespace Zimbler.Hub;

/// <summary>Shows the lives as a row of pods. It only mirrors them: they belong to the <see cref="LivesManager"/>.</summary>
public sealed partial class EngineeringRoom : ShipRoomBase, IWritesTexts
{
    [Authored] private float m_TimeBetweenTeleporters;
    [Authored] private AudioSource m_ChargingIdleAudio = null!;
    [Authored] private AudioSource m_ReadyIdleAudio = null!;
    [Authored] private Label m_BottomScreenText = null!;

    private int m_CurrentLives;
    private List<ShipTeleporter> m_Teleporters = [];
    private bool m_IntroComplete;
    private bool m_HidesHero;
    private (long EndlessSeconds, int ExtraLives) m_OnScreen = (-1, 0);

    private static GameProgress Progress => GameProgress.Instance;

    private static LivesManager Lives => LivesManager.Instance;

    private static bool IsLoading => LoadingService.Instance is { IsComplete: false };

    public override void Initialize(bool lShouldStartUnlocked)
    {
        base.Initialize(lShouldStartUnlocked);
        (m_IntroComplete, m_Teleporters) = (false, []);
        All<ShipTeleporter>().ForEach(SetupTeleporter);
    }

    public override void PostUnlockActions()
    {
        base.PostUnlockActions();
        m_IntroComplete = true;
    }

    public void SetupTeleporter(ShipTeleporter pod) => m_Teleporters.Add(pod);

    public void InitialiseTeleporter(ShipTeleporter pod) => pod.Initialise();

    /// <summary>Zimbler steps out of a pod, and those of the lives that he has spent go dark.</summary>
    public void ReturnToShipTeleport(Action? callback)
    {
        Hub.ToggleCharacter(ShipCharacters.Zimbler, true);
        if (Hub.ShipZimbler is { } hero)
        {
            Adopt(hero);
        }

        Hub.PlaceZimblerInFrontOfTeleporter(Transform.Position.X, Transform.Position.Y, m_Teleporters[CurrentReadyTeleporter].Transform.Position.X, CurrentReadyTeleporter);
        m_IntroComplete = true;
        UpdateTeleporters(direct: false);
        callback?.Invoke();
    }

    public void WriteTexts() => m_BottomScreenText.Text = m_OnScreen switch
    {
        ( >= 0 and var seconds, _) => $"{Texts.Of(LocalisationEnum.InfiniteLives)}\n{TimeSpan.FromSeconds(seconds).ToReadableString()}".ToUpperInvariant(),
        (_, > 0 and var extra) => Texts.Of(LocalisationEnum.ExtraLives, $"{extra}"),
        _ => "",
    };

    // A room starts only once it is open, be that at the hub's start or during the visit.
    protected override void OnStart() => StartRoutine(WakePods());

    protected override void OnFrame()
    {
        UpdateScreen();
        if (IsLoading || !m_IntroComplete)
        {
            return;
        }

        if (m_CurrentLives != Lives.NumberOfLives)
        {
            m_CurrentLives = Lives.NumberOfLives;
            UpdateTeleporters(direct: false);
        }

        Hum(m_ChargingIdleAudio, m_Teleporters.Exists(static pod => pod.CurrentState == ShipTeleporter.States.Charging));
        Hum(m_ReadyIdleAudio, m_Teleporters.Exists(IsReady));
    }

    private static void Hum(AudioSource loop, bool wanted)
    {
        bool audible = wanted && Hub.IsOnScreen && LocalData.VolumeAmbient > 0f;
        if (audible && !loop.IsPlaying)
        {
            loop.Play();
        }
        else if (!audible && loop.IsPlaying)
        {
            loop.Stop();
        }
    }

    private IEnumerator<Wait> WakePods()
    {
        // The hub settles the crew in this frame.
        yield return Wait.NextFrame;
        if (Progress.LivesSpentSinceTeleporterUpdate <= 0)
        {
            m_IntroComplete = true;
            UpdateTeleporters(direct: true);
        }
        else
        {
            m_HidesHero = true;
            Hub.ToggleCharacter(ShipCharacters.Zimbler, false);
        }

        m_Teleporters.ForEach(InitialiseTeleporter);
        m_CurrentLives = Lives.NumberOfLives;

        // Once more, one after the other, so that they do not pulse in step. One that is just going dark is left alone.
        yield return Wait.Until(() => !IsLoading);
        foreach (ShipTeleporter pod in m_Teleporters)
        {
            yield return Wait.Seconds(m_TimeBetweenTeleporters);
            if (pod.CurrentState != ShipTeleporter.States.Inactive)
            {
                InitialiseTeleporter(pod);
            }
        }
    }

    /// <summary>Once the spent lives are shown, nobody has a reason left to bring him back.</summary>
    private void ShowHeroIfHidden()
    {
        if (m_HidesHero)
        {
            m_HidesHero = false;
            Hub.ToggleCharacter(ShipCharacters.Zimbler, true);
        }
    }

    private void UpdateScreen()
    {
        long seconds = Lives.InfiniteLivesActive ? Lives.InfiniteLivesTimeRemaining / TimeSpan.TicksPerSecond : -1;
        int extra = Lives.NumberOfLives - Lives.MaxFreeLives;
        if (m_OnScreen != (seconds, extra))
        {
            m_OnScreen = (seconds, extra);
            WriteTexts();
        }
    }
}
