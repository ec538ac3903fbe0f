namespace Zimbler.Presentation;

/// <summary>Writes a time that is left into the label of its object, in its largest unit. Its owner keeps the time.</summary>
public sealed class CountdownTimer : Component
{
    private Label? m_Text;

    public enum eUnit
    {
        Day,
        Hour,
        Min,
    }

    [Authored]
    public bool RoundSetTimeUp { get; set; }

    /// <summary>Up to the next whole one of its largest unit: 59 min 30 s become an hour.</summary>
    public static TimeSpan RoundTime(TimeSpan time) =>
        time.TotalHours < 1 ? TimeSpan.FromMinutes(Math.Max(1, Math.Ceiling(time.TotalMinutes)))
        : time.TotalDays < 1 ? TimeSpan.FromHours(Math.Ceiling(time.TotalHours))
        : TimeSpan.FromDays(Math.Ceiling(time.TotalDays));

    public static string Unit(eUnit type, int amount) => type switch
    {
        eUnit.Day => TimespanExtension.FormatNumber(LocalisationEnum.Day, LocalisationEnum.Days, amount),
        eUnit.Hour => TimespanExtension.FormatNumber(LocalisationEnum.Hour, LocalisationEnum.Hours, amount),
        eUnit.Min => TimespanExtension.FormatNumber(LocalisationEnum.Minute, LocalisationEnum.Minutes, amount),
        _ => "",
    };

    public void SetTime(TimeSpan timeLeft, string? format = "{0}")
    {
        m_Text = m_Text != null ? m_Text : GetComponent<Label>();
        if (m_Text == null)
        {
            Logger.ErrorOnce($"[CountdownTimer] '{Name}' has no text component.");
            return;
        }

        m_Text.Text = string.IsNullOrEmpty(format) ? GetTimeText(timeLeft) : string.Format(format, GetTimeText(timeLeft));
    }

    public string GetTimeText(TimeSpan time) => (RoundSetTimeUp ? RoundTime(time) : time) switch
    {
        { TotalMinutes: < 1 } => $"< {Unit(eUnit.Min, 1)}",
        { TotalHours: < 1, Minutes: var minutes } => Unit(eUnit.Min, minutes),
        { TotalDays: < 1, Hours: var hours } => Unit(eUnit.Hour, hours),
        { Days: var days } => Unit(eUnit.Day, days),
    };
}
