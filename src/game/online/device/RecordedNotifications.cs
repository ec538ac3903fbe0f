namespace Zimbler.Online;

/// <summary>The desktop's notification service: it keeps a list and shows nothing.</summary>
public sealed class RecordedNotifications : INotificationService
{
    private readonly List<ScheduledNotification> m_Scheduled = [];

    public IReadOnlyList<ScheduledNotification> Scheduled => m_Scheduled;

    public void Schedule(ScheduledNotification notification) => m_Scheduled.Add(notification);

    public void CancelAll() => m_Scheduled.Clear();
}
