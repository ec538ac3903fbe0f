namespace Zimbler.Presentation;

/// <summary>Asks whether the game may send reminders. No road opens it.</summary>
public sealed class NotificationPopup : UIPanel
{
    private Action? m_OkCallback;
    private Action? m_CancelCallback;

    /// <summary>A callback that is not given stays what an earlier use left.</summary>
    public void InitialSetup(Action? lOkCallback, Action? lCancelCallback)
    {
        m_OkCallback = lOkCallback ?? m_OkCallback;
        m_CancelCallback = lCancelCallback ?? m_CancelCallback;
    }

    [Callable]
    public void ButtonEvent_OkButton()
    {
        if (PopSelf())
        {
            Settings.Instance.WantsNotifications = true;
            Answer(ref m_OkCallback, turnedOn: "true");
        }
    }

    [Callable]
    public void ButtonEvent_CancelButton()
    {
        if (PopSelf())
        {
            Answer(ref m_CancelCallback, turnedOn: "false");
        }
    }

    private static void Answer(ref Action? stored, string turnedOn)
    {
        Action? callback = stored;
        stored = null;
        callback?.Invoke();
        KestraneMetrics.LogEventWithParameters("Notifications", new() { ["TurnedOn"] = turnedOn });
    }
}
