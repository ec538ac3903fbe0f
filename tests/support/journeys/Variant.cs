namespace Tests;

/// <summary>The shape of the window and the language in which a journey is walked.</summary>
public readonly record struct Variant(bool Tall, bool Portuguese)
{
    public static Variant[] All { get; } = [new(false, false), new(true, false), new(false, true), new(true, true)];

    /// <summary>Outside a journey: wide and English.</summary>
    public static Variant Current { get; internal set; }

    public (int Width, int Height) Size => Tall ? (720, 1280) : (1280, 720);

    public string Language => Portuguese ? "pt" : "en";

    public static Variant Parse(string name) => All.Single(variant => variant.ToString() == name);

    public override string ToString() => $"{(Tall ? "tall" : "wide")}-{Language}";

    internal void Apply()
    {
        Screen.SetSize(Size.Width, Size.Height);
        if (Portuguese)
        {
            ((MemoryDevice)World.Doors.Device).Locale = "pt_BR";
        }
    }
}
