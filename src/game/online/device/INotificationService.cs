namespace Zimbler.Online;

/// <summary>The system's reminders that appear while the game is not running.</summary>
public interface INotificationService
{
    void Schedule(ScheduledNotification notification);

    void CancelAll();
}
