namespace Zimbler.Hub;

// Counting the ship's experience up, and its new levels. Nothing here is saved.
public sealed partial class NavigationMachine
{
    private const string m_XPSequenceTrigger = "DisplayXPText";
    private const string m_LevelUpActivateTrigger = "LevelUp_Activate";
    private const float CountSeconds = 3f;
    private const float LingerSeconds = 2.2f;

    [Authored] private Label m_XPEarnedText = null!;
    [Authored] private Slider m_XPBar = null!;
    [Authored] private UIAudioSource m_XPFillAudioSource = null!;
    [Authored] private float m_TimeBetweenFillSounds = 0.12f;
    [Authored] private Curve m_ZoomInCurve = null!;

    private int m_StartAmount;
    private int m_AmountToAdd;
    private int m_StartLevel;
    private bool m_LockedIntoSequence;
    private bool m_LevelUpActive;
    private bool m_Counting;
    private Action? m_XPSequenceCallback;

    public void TriggerXPSequence(int start, int add, int level, bool locked, Action? callback)
    {
        BeginSequence(locked, callback);
        m_XPEarnedText.Text = $"{add}XP";
        m_StartAmount = start;
        m_AmountToAdd = add;
        m_StartLevel = level;
        m_LevelUpActive = false;
        m_Animator.SetTrigger(m_XPSequenceTrigger);
        StartRoutine(Award());
    }

    public void TriggerLevelUpSequence(Action? callback)
    {
        BeginSequence(locked: true, callback);
        LevelUp();
    }

    public void LevelUpComplete()
    {
        m_LevelUpActive = false;
        EndXPBarRoutine();
    }

    public void EndXPBarRoutine()
    {
        if (m_LevelUpActive)
        {
            return;
        }

        Hub.ShowShipHUD(ShipTaskIcons.VisibilityChanger.Cutscene);
        if (!m_Counting)
        {
            ShowCoinCounter();
        }

        if (m_LockedIntoSequence)
        {
            Hub.AllowAllInput();
            m_LockedIntoSequence = false;
        }

        OneShot.Run(ref m_XPSequenceCallback);
    }

    private void BeginSequence(bool locked, Action? callback)
    {
        if (m_XPSequenceCallback != null)
        {
            Logger.Error("Setting XP sequence callback, but it isn't null!");
        }

        (m_LockedIntoSequence, m_XPSequenceCallback) = (locked, callback);
        ShowXPCounter();
    }

    private void LevelUp()
    {
        m_LevelUpActive = true;
        m_XPBar.Value = 1f;
        m_Animator.SetTrigger(m_LevelUpActivateTrigger);
    }

    /// <summary>Counts what fits into one level, and starts anew for the rest.</summary>
    private IEnumerator<Wait> Award()
    {
        Hub.HideShipHUD(ShipTaskIcons.VisibilityChanger.Cutscene);
        XPData table = GenericDataManager.Instance.XPData;
        if (m_StartLevel >= table.MaxLevel)
        {
            EndXPBarRoutine();
            yield break;
        }

        int required = table.ShipXPRequired(m_StartLevel + 1);
        int start = m_StartAmount < required ? m_StartAmount : 0;
        int toShow = Math.Min(m_AmountToAdd, required - start);
        float approach = MathF.Abs(ShipRoomBase.m_FocusOnRoomZoom - Hub.GetZoomLevel(ShipHubController.ZoomLevels.CinematicFullZoomDistance));
        Routine? ticks = StartRoutine(FillSounds());
        m_Counting = true;
        for (float awarded = 0f; awarded < toShow;)
        {
            yield return Wait.EndOfFrame;
            awarded = MathF.Min(awarded + (toShow / CountSeconds * Time.DeltaTime), toShow);
            m_XPBar.Value = (start + awarded) / required;
            if (m_LockedIntoSequence && !m_LevelUpActive)
            {
                float closer = approach * (start + toShow) / required * m_ZoomInCurve.Evaluate(awarded / toShow);
                Hub.SetCameraPosition(Hub.ShipCamera.Transform.Position with { Z = closer - ShipRoomBase.m_FocusOnRoomZoom });
            }
        }

        StopRoutine(ticks);
        m_Counting = false;
        if (toShow <= 0 || start + toShow < required)
        {
            yield return Wait.Seconds(LingerSeconds);
            EndXPBarRoutine();
            yield break;
        }

        (m_StartAmount, m_AmountToAdd, m_StartLevel) = (0, m_AmountToAdd - toShow, m_StartLevel + 1);
        LevelUp();
        if (m_AmountToAdd > 0)
        {
            StartRoutine(Award());
        }
    }

    private IEnumerator<Wait> FillSounds()
    {
        while (true)
        {
            if (LocalData.VolumeAmbient > 0f)
            {
                m_XPFillAudioSource.Play();
            }

            yield return Wait.Seconds(m_TimeBetweenFillSounds);
        }
    }
}
