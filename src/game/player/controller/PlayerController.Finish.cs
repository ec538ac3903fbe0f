namespace Zimbler.Player;

// The roads out of a level: the finish with its walk to the beam, quitting, and handing over to the hub.
public sealed partial class PlayerController
{
    [Authored] private Curve m_MoveToBeamCurve = new();
    [Authored] private float m_BeamZOffset = 7f;
    [Authored] private float m_MoveToBeamTime = 1.5f;
    [Authored] private float m_BeamFadeInTime = 0.5f;
    [Authored] private float m_BeamFadeOutTime = 0.5f;
    [Authored] private AudioPoolClip m_AudioCelebration = new();

    /// <summary>The hub's loader is ready to hear that the level has been left.</summary>
    public bool SetedOnFinishedLevel { get; set; }

    private Vector3 BeamPosition
    {
        get
        {
            SceneObject? row = LevelHasRows ? Track.RowCurrent?.m_Instance : null;
            return (row != null ? row.Transform.Position : CurrentPlayerPosition) + Vector3.UnitZ * m_BeamZOffset;
        }
    }

    /// <summary>The finish: the results are saved, the hero cheers and makes for the beam.</summary>
    public void LevelSummary()
    {
        Celebrate();
        ResetFinishPointsPosition();
        m_Flight.Height += 0.15f;
        StartRoutine(MoveToTeleportBeam());
        NotifyActionChanged(eAction.LevelComplete);
    }

    /// <summary>Quits a running level by way of the beam.</summary>
    public void GoToMenu()
    {
        StopForExit();
        ResetFinishPointsPosition();
        PoseRig(BeamPosition);
        UIManager.Instance.FadeIn(m_BeamFadeInTime, StartPostLevelTeleport);
    }

    /// <summary>Leaves a level whose loading was given up.</summary>
    public void ReturnToMenu()
    {
        StopForExit();
        BeamUp();
        Invoke_DisplayLevelSummary();
    }

    [Callable]
    public void CompleteLevel() => SetState(eState.LevelComplete);

    public void RunEnd() => SetState(eState.Stopped);

    /// <summary>Closes the run. Unless the hero has left through the finish, the screen turns white first.</summary>
    public void EndGame(bool testNextLevel, bool levelFinished)
    {
        NotifyActionChanged(eAction.LevelExit);
        Game.CancelInvoke(nameof(GameController.ResumeGame));
        Game.LogRunStatsMetric(levelFinished);
        m_CurrentVelocity = m_MinVelocity;
        QzPickupManager.Current?.PausePickups(true);
        Game.RunEnd();
        AnimationPrefix = eAnimationPrefix.FrontEnd;
        if (m_CharacterHandler != null)
        {
            m_CharacterHandler.CharacterAdditiveColour(Colour.Black);
        }

        Transform.Rotation = Quaternion.Identity;
        ShowRocket(false);
        if (m_State == eState.Finish)
        {
            ExitFadeCallback(testNextLevel);
        }
        else
        {
            UIManager.Instance.FadeColour = Colour.White;
            UIManager.Instance.FadeIn(1f, () => ExitFadeCallback(testNextLevel: false));
        }
    }

    /// <summary>Plays the same level again, once a fade has covered the screen.</summary>
    public void ReplayFadeCallback()
    {
        LeaveTrack();
        UI.Instance.PlayGame(Track.Day);
    }

    [Callable]
    public void Invoke_HidePlayer()
    {
        ShowCharacter(false);
        SetState(eState.LevelComplete);
    }

    private static void Invoke_DisplayLevelSummary() => Game.ShowLevelSummaryPopup();

    private void Celebrate()
    {
        AnimationPrefix = eAnimationPrefix.EndFlow;
        SetState(eState.Finish);
        m_AudioCelebration.PlayClip();
        PlayAnimationInstant("Celebration");
    }

    private IEnumerator<Wait> MoveToTeleportBeam()
    {
        m_CameraPivot.Position = LevelHasRows ? Cameras.MainCameraTransform.Position : RunningCameraPosition();
        SetCameraState("FollowOutro", true);
        yield return Wait.NextFrame;

        Vector3 start = m_ModelPosition.Position;
        Vector3 beam = BeamPosition;
        for (float timer = 0f; timer <= m_MoveToBeamTime;)
        {
            timer += Time.DeltaTime;
            PoseRig(Maths.LerpUnclamped(start, beam, m_MoveToBeamCurve.Evaluate(timer / m_MoveToBeamTime)));
            yield return Wait.NextFrame;
        }

        UIManager.Instance.FadeIn(m_BeamFadeInTime, StartPostLevelTeleport);
        Game.StartLevelSummaryUI(m_MenuAutomatically);
    }

    /// <summary>The outro steps down from here. From the low camera of a ride or an arena it would end under the ground.</summary>
    private static Vector3 RunningCameraPosition()
    {
        CameraBehaviourBase running = Cameras.GetBehaviour(CameraFollowStraight)!;
        running.InternalUpdate();
        running.InterpolateUpdateResults();
        return running.Transform.Position;
    }

    private void StartPostLevelTeleport()
    {
        BeamUp();
        UIManager.Instance.FadeOut(m_BeamFadeOutTime, Invoke_DisplayLevelSummary);
    }

    private void StopForExit()
    {
        Time.Scale = 1f;
        CancelInvoke(nameof(Invoke_PostIntro));
        CancelInvoke(nameof(Invoke_StartGameCamera));
        Game.RunEnd();
        AnimationPrefix = eAnimationPrefix.EndFlow;
        SetState(eState.Stopped);
    }

    private void BeamUp()
    {
        ShowRocket(false);
        UndoDeathEffects();
        ControlAlignmentManager alignment = ControlAlignmentManager.Instance;
        alignment.IsStartOfLevel = false;
        alignment.Begin();
        Track.EndGeneratedTrack();
        UI.Instance.StartLoadMainMenu();
    }

    public void ExitFadeCallback(bool testNextLevel)
    {
        LeaveTrack();
        AudioControllerNew.Instance.StopAmbient();
        if (testNextLevel)
        {
            Game.GoToNextLevel();
        }
        else
        {
            // The roads that do not pass the beam have not asked for the hub yet.
            UI.Instance.StartLoadMainMenu();
            Game.BeginExitGame(() => StartRoutine(WaitSetActionFinishedLevel()));
        }
    }

    private void LeaveTrack()
    {
        Time.Scale = 1f;
        if (Transporter.Instance != null)
        {
            Transporter.Instance.HideSceneObject();
        }

        UndoDeathEffects();
        Cameras.ClearCameraBehaviour();
        m_Cannon.ClearAll();
        Track.EndGeneratedTrack();
        SetState(eState.Stopped);
    }

    private IEnumerator<Wait> WaitSetActionFinishedLevel()
    {
        UIManager.Instance.ClearStack();
        UI.Instance.InstanceBlankScreen();
        while (!SetedOnFinishedLevel)
        {
            yield return Wait.NextFrame;
        }

        UI.Instance.EndGameCompleteRestartMainMenu();
    }
}
