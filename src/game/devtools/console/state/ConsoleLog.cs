namespace Zimbler.DevTools;

/// <summary>One message, stamped when it is made.</summary>
public sealed class ConsoleLog(string text, string stack, LogType type)
{
    private readonly int m_Frame = Time.Frame;
    private readonly float m_Time = Time.RealSeconds;

    public string Text => text;

    public string Stack => stack;

    public LogType Type => type;

    /// <summary>A bit for each page that it is filed on.</summary>
    public int Pages { get; set; } = LogBook.DefaultPage;

    public bool Foldout { get; set; }

    /// <summary>As last drawn, so that a line out of sight need not be laid out.</summary>
    public float Height { get; set; }

    public bool IsError => type is LogType.Error or LogType.Assert or LogType.Exception;

    public Colour Colour => type switch
    {
        LogType.Error or LogType.Assert => GuiColours.Red,
        LogType.Warning => GuiColours.Yellow,
        LogType.Exception => GuiColours.Magenta,
        LogType.Marker => GuiColours.Green,
        _ => Pages == LogBook.DefaultPage ? Colour.White : GuiColours.Grey,
    };

    public string Prefix(eLogPassage passage) => passage switch
    {
        eLogPassage.Time => $"{m_Time:F2}",
        eLogPassage.Frame => $"{m_Frame}",
        _ => "",
    };

    public string Line(eLogPassage passage) => passage == eLogPassage.None ? text : $"{Prefix(passage)} ~ {text}";
}
