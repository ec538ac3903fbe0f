namespace Zimbler.Lifecycle;

// What calls the player back. The whole set is scheduled when he leaves, and cancelled when he returns.
public sealed partial class GameController
{
    private static readonly string[] s_EventRooms = ["A01EventRoom", "B01EventRoom", "C01EventRoom"];
    private static readonly TimeSpan s_EventWarning = TimeSpan.FromHours(10);

    /// <summary>A planet was unlocked since the reminders were last scheduled.</summary>
    public bool UnlockedPlanet { get; set; }

    public void SetPushNotifications()
    {
        if (Lives is { } lives && lives.NumberOfLives < lives.MaxFreeLives)
        {
            TimeSpan afterTheNext = TimeSpan.FromMinutes((lives.MaxFreeLives - lives.NumberOfLives - 1) * lives.MinutesForLife);
            Remind(LocalisationEnum.PNTitleFullLife, LocalisationEnum.PNMessageFullLife, new TimeSpan(lives.TimeUntilNextLife) + afterTheNext);
        }

        if (UnlockedPlanet)
        {
            Remind(LocalisationEnum.PNTitleCompleteWorld, LocalisationEnum.PNMessageCompleteWorld, TimeSpan.FromSeconds(30));
            UnlockedPlanet = false;
        }

        SetPushNotificationsEvents();
        Remind(LocalisationEnum.PNTitle3Days, LocalisationEnum.PNMessage3Days, TimeSpan.FromDays(3));
        Remind(LocalisationEnum.PNTitle7Days, LocalisationEnum.PNMessage7Days, TimeSpan.FromDays(7));
    }

    public void SetPushNotificationsEvents()
    {
        if (ShipHubController.Instance == null)
        {
            return;
        }

        foreach (string room in s_EventRooms)
        {
            if (ShipHubController.Instance.GetShipRoomByID(room) is EventRoom { Event: { TimeRemaining: { Ticks: > 0 } left } visit })
            {
                LocalNotification.SendNotification(
                    Texts.Of(LocalisationEnum.PNTitleEvents, visit.EventName),
                    Texts.Of(LocalisationEnum.PNMessageEvents),
                    left > s_EventWarning ? left - s_EventWarning : left);
            }
        }
    }

    private static void Remind(LocalisationEnum title, LocalisationEnum text, TimeSpan delay) =>
        LocalNotification.SendNotification(Texts.Of(title), Texts.Of(text), delay);
}
