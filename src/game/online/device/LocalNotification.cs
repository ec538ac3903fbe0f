namespace Zimbler.Online;

/// <summary>Reminders to come back, scheduled when the player leaves the game.</summary>
public static class LocalNotification
{
    static LocalNotification() => World.OnReset(() => Service = new RecordedNotifications());

    public static INotificationService Service { get; set; } = new RecordedNotifications();

    public static void SendNotification(string title, string text, TimeSpan delay) => Service.Schedule(new(title, text, delay));

    public static void CancelAllNotification() => Service.CancelAll();
}
