/*
 * Shows one life pod and keeps its state in the saved user data, as the name of a States member.
 * Each state setter stores the state and sets the trigger through Enter, then sizes the tube:
 * empty, full, or by the progress of the next life. Initialise replays the saved state with the
 * direct triggers, and OnFrame refreshes tube and timer while the pod charges.
 */
namespace Zimbler.Hub;

/// <summary>A pod that holds one life. Its place among its siblings is the key of its saved state.</summary>
public sealed class ShipTeleporter : Component
{
    [Authored] private string m_ActivationTrigger = "Teleporter_Activation";
    [Authored] private string m_ReadyTrigger = "Teleporter_Ready";
    [Authored] private string m_DeactivationTrigger = "Teleporter_Deactivation";
    [Authored] private string m_ActivationDirectTrigger = "Teleporter_Activation_Direct";
    [Authored] private string m_ReadyDirectTrigger = "Teleporter_Ready_Direct";
    [Authored] private string m_DeactivationDirectTrigger = "Teleporter_Deactivation_Direct";
    [Authored] private Animator m_Animator = null!;
    [Authored] private RectTransform m_TeleporterTube = null!;
    [Authored] private float m_SmallestTubeSize;
    [Authored] private float m_BiggestTubeSize;
    [Authored] private Label? m_TimerText;

    private TeleporterUserData? m_UserData;
    private string? m_LastTrigger;
    /// <summary>
    /// No minute count is negative, so -1 makes the first charging update write the timer.
    /// </summary>
    private int m_MinutesShown = -1;

    public enum States { Inactive, Charging, Ready }

    /// <summary>
    /// The pod at sibling index 1 gets the key Teleporter0. Reordering the siblings in the scene
    /// would hand pods each other's saved states.
    /// </summary>
    public TeleporterUserData UserData => m_UserData ??= GameProgress.Instance.GetTeleporterUserData($"Teleporter{Transform.SiblingIndex - 1}");

    /// <summary>A pod without a saved state is ready.</summary>
    public States CurrentState
    {
        // TryParse also accepts numbers such as "7", which IsDefined then turns away. A text that
        // names no state is overwritten with Ready, so reading this property can change the saved
        // data.
        get => Enum.TryParse(UserData.State, out States state) && Enum.IsDefined(state) ? state : CurrentState = States.Ready;
        set => UserData.State = value.ToString();
    }

    public void Initialise()
    {
        switch (CurrentState)
        {
            case States.Inactive: SetInactiveState(direct: true); break;
            case States.Charging: SetChargingState(direct: true); break;
            case States.Ready: SetReadyState(direct: true); break;
        }
    }

    public void SetInactiveState(bool direct)
    {
        Enter(States.Inactive, direct ? m_DeactivationDirectTrigger : m_DeactivationTrigger);
        Fill(0f);
    }

    public void SetChargingState(bool direct)
    {
        Enter(States.Charging, direct ? m_ActivationDirectTrigger : m_ActivationTrigger);
        UpdateChargingState();
    }

    public void SetReadyState(bool direct)
    {
        Enter(States.Ready, direct ? m_ReadyDirectTrigger : m_ReadyTrigger);
        Fill(1f);
    }

    public void UpdateChargingState()
    {
        // Time below zero counts as zero, and minutes are rounded up: 61 seconds show as 2m, and
        // 0m appears only when no time is left.
        double minutesLeft = Math.Max(0d, TimeSpan.FromTicks(LivesManager.Instance.TimeUntilNextLife).TotalMinutes);
        Fill(LivesManager.Instance.NextLifeProgress);
        if (m_MinutesShown != (int)Math.Ceiling(minutesLeft))
        {
            m_MinutesShown = (int)Math.Ceiling(minutesLeft);
            m_TimerText?.Text = $"{m_MinutesShown}m";
        }
    }

    protected override void OnFrame()
    {
        if (CurrentState == States.Charging)
        {
            UpdateChargingState();
        }
    }

    private void Fill(float share) =>
        m_TeleporterTube.Size = m_TeleporterTube.Size with { Y = Maths.Lerp(m_SmallestTubeSize, m_BiggestTubeSize, share) };

    /// <summary>One update can take a pod through several states. The animator is to see the last.</summary>
    private void Enter(States state, string trigger)
    {
        CurrentState = state;
        // Only the last trigger can still be pending, as each one before it was reset in its turn.
        // On the first call the new trigger is reset just before it is set.
        m_Animator.ResetTrigger(m_LastTrigger ?? trigger);
        m_Animator.SetTrigger(m_LastTrigger = trigger);
    }
}
