namespace Zimbler.Player;

// Going pop, and coming back at the checkpoint once the game controller has rebuilt the level.
public sealed partial class PlayerController
{
    private const float SinkingSpeed = 5f;
    private const float FlightClockRate = 2.25f;

    // A crash throws the hero at the camera along these curves.
    [Authored] private Curve m_DeathCameraHitCurveX = new();
    [Authored] private Curve m_DeathCameraHitCurveY = new();
    [Authored] private Curve m_DeathCameraHitCurveZ = new();
    [Authored] private float m_DeathPositionCameraOffset = 3f;

    private DeathEffectDetails? m_DeathEffectDetails;
    private Vector3 m_DeathStartPosition;
    private float m_DeathClock;

    /// <summary>How the hero last died.</summary>
    public ePlayerDeaths DeathType { get; private set; }

    public void KillPlayer(ePlayerDeaths death)
    {
        // The first cause counts: its effects are playing already.
        if (m_State != eState.Damaged)
        {
            DeathType = death;
            SetState(eState.Damaged);
        }
    }

    public void CallCheckLifeSpend() => CheckLifeSpend();

    [Callable]
    public void ShowContinuePopUp()
    {
        CancelInvoke(nameof(ShowContinuePopUp));
        UIManager.Instance.Push<ContinuePopup>();
    }

    /// <summary>Stands the hero on his last checkpoint. He runs when the screen has cleared, or after a restart when the intro has ended.</summary>
    public void OnResumeGame()
    {
        m_Cannon.ClearAll();
        SetPositionAndOrientation(m_CheckpointStartPos);
        if (LevelType != LevelType.Boss)
        {
            // First, for a trigger far ahead that is to hide something would show it now.
            Track.FindRowIndex(m_CheckpointStartPos);
        }

        ResetBroadcast();
        ResetCamera();
        Cameras.MainCamera.SceneObject.SetActive(true);
        AnimationPrefix = eAnimationPrefix.OnFoot;
        ShowRocket(LevelType == LevelType.Rocket);
        PlayAnimationInstant(LevelType switch { LevelType.Rocket => "Ride", LevelType.Boss => "Stand", _ => "Cycle" });
        Game.StartLevelHUD();
        QzPickupManager.Current?.PausePickups(false);
        Game.ResetAmbientToCheckpoint();
        NotifyActionChanged(eAction.Revive);
        if (LevelType == LevelType.Boss)
        {
            EnterArena();
        }

        UndoDeathEffects();
        m_TimeSinceLevelBegan = m_TimeAtCheckpoint;
        SetVelocityFromMultiplier();
        Time.Scale = 1f;
        UIManager.Instance.FadeOut(0.25f, false, SaveMeResumeGame_PlayCallback);
    }

    /// <summary>Whether it took one.</summary>
    private static bool CheckLifeSpend()
    {
        bool takesOne = Game.DeathEnable && LivesManager.Instance.CanLoseOne;
        if (Game.DeathEnable)
        {
            LivesManager.Instance.SpendLife();
        }

        return takesOne;
    }

    private void SaveMeResumeGame_PlayCallback()
    {
        // After a restart the end of the intro sets him off, which a slow load can even have outlasted.
        if (!GameRunning)
        {
            if (Game.state == GameController.State.LevelGameplay)
            {
                SetOff();
            }

            SetState(eState.Running);
        }

        if (m_ResetFPSCounterOnDeath)
        {
            Arbiscope.FPSReset();
        }
    }

    private void BeginDamaged()
    {
        if (!Game.IsLevelTest)
        {
            Game.StartRestartScreen();
        }

        Game.HideLevelHUDCollectables();
        QzPickupManager.Current?.ClearPickups();
        AnimationPrefix = eAnimationPrefix.Death;
        ShowRocket(false);
        m_DeathClock = 0f;
        m_DeathStartPosition = m_ModelPosition.Position;
        m_Glide.Coast(m_CurrentVelocity);
        NotifyActionChanged(eAction.Death);
    }

    private void DeathInvoke()
    {
        UIManager.Instance.ClearStack();
        bool lostLife = CheckLifeSpend();
        GameController.SaveAllData(false);
        Time.Scale = 1f;
        m_DeathEffectDetails = ThemeManager.Instance.FindDeath(DeathType);
        if (m_DeathEffectDetails != null)
        {
            PlayDeathEffects(m_DeathEffectDetails);
        }

        OfferWayBack(m_DeathEffectDetails?.m_DeathClock ?? 0f, lostLife);
    }

    private void PlayDeathEffects(DeathEffectDetails details)
    {
        ShowCharacter(!details.m_HidePlayer);
        details.ActivateEffects();
        if (details.m_ScreenShake)
        {
            Invoke(nameof(Death_ScreenShake_Invoke), details.m_ScreenShakeDelay);
        }

        if (DamageCollider != null && !string.IsNullOrEmpty(details.m_ColliderBroadcast))
        {
            DamageCollider.SceneObject.BroadcastMessage(details.m_ColliderBroadcast);
        }

        if (DeathType != ePlayerDeaths.Liquid)
        {
            PlayAnimationInstant(DeathType switch
            {
                ePlayerDeaths.Generic => ANIMATOR_GENERIC_DEATH_TRIGGER,
                ePlayerDeaths.Fall => ANIMATOR_FALL_DEATH_TRIGGER,
                _ => ANIMATOR_UFO_DEATH_TRIGGER,
            });
        }
        else if (DamageCollider != null)
        {
            m_ModelPosition.Position = m_ModelPosition.Position.WithY(DamageCollider.Transform.Position.Y - 0.4f);
            PlayAnimationInstant(ANIMATOR_WATER_DEATH_TRIGGER);
        }
    }

    private void UndoDeathEffects()
    {
        CancelInvoke(nameof(Invoke_HidePlayer));
        ShowCharacter(true);
        m_DeathEffectDetails?.DeactivateEffect();
        m_DeathEffectDetails = null;
    }

    /// <summary>Until the first level has been finished once, a death costs nothing and asks nothing.</summary>
    private void OfferWayBack(float delay, bool lostLife)
    {
        if (!GameProgress.Instance.HasPlayedFirstLevel)
        {
            if (delay <= 0f || !Game.IsInvoking(nameof(GameController.ResumeGame)))
            {
                Game.Invoke(nameof(GameController.ResumeGame), delay);
            }
        }
        else if (!IsInvoking(nameof(ShowContinuePopUp)))
        {
            if (lostLife)
            {
                UIManager.Instance.Push<LoseLifeUI>();
            }

            Invoke(nameof(ShowContinuePopUp), delay);
        }
    }

    private void UpdateDeath()
    {
        if (DeathType == ePlayerDeaths.Fall)
        {
            m_ModelPosition.Position -= Vector3.UnitY * (SinkingSpeed * PlayerDeltaTime);
        }
        else if (DeathType == ePlayerDeaths.Generic)
        {
            m_DeathClock += PlayerDeltaTime * FlightClockRate;
            Transform camera = Cameras.MainCameraTransform;
            Vector3 end = camera.Position + camera.Forward * m_DeathPositionCameraOffset - Vector3.UnitY;
            var progress = new Vector3(
                m_DeathCameraHitCurveX.Evaluate(m_DeathClock),
                m_DeathCameraHitCurveY.Evaluate(m_DeathClock),
                m_DeathCameraHitCurveZ.Evaluate(m_DeathClock));
            m_ModelPosition.Position = m_DeathStartPosition + (end - m_DeathStartPosition) * progress;
        }
    }

    [Callable]
    private void Death_ScreenShake_Invoke()
    {
        if (m_DeathEffectDetails != null)
        {
            Cameras.DoCameraShake(m_DeathEffectDetails.m_ScreenShakeTime, m_DeathEffectDetails.m_ScreenShakeIntensity);
        }
    }
}
