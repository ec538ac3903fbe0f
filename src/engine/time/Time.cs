namespace Engine;

/// <summary>Time as the game sees it: it moves once a frame, in steps of at most <see cref="MaxDeltaTime"/>.</summary>
public static class Time
{
    public const float FixedStep = 0.02f;
    public const float MaxDeltaTime = 0.1f;

    /// <summary>Frame times are added up with rounding errors; a moment this close to its due time has come.</summary>
    internal const double Tolerance = 1e-6;

    private static readonly float[] s_RecentDeltas = new float[5];
    private static double s_Start;
    private static double s_FrameStart;
    private static double s_FixedNow;
    private static double s_UnscaledNow;
    private static float s_FrameDelta;

    /// <summary>Scaled seconds of this frame, or of this step inside a fixed step.</summary>
    public static float DeltaTime { get; private set; }

    public static float UnscaledDeltaTime { get; private set; }

    /// <summary>The mean scaled length of the last few frames.</summary>
    public static float SmoothDeltaTime { get; private set; }

    /// <summary>Scaled seconds since the world began. Loading a scene does not restart them.</summary>
    public static float Now => (float)PreciseNow;

    public static double PreciseNow { get; private set; }

    public static float UnscaledNow => (float)s_UnscaledNow;

    /// <summary>Seconds since the world began, neither capped nor scaled. They move on within a frame.</summary>
    public static float RealSeconds => (float)PreciseRealSeconds;

    public static double PreciseRealSeconds => World.Doors.Clock.Seconds - s_Start;

    public static int Frame { get; private set; }

    /// <summary>How fast game time runs, from the next frame on.</summary>
    public static float Scale { get; set => field = MathF.Max(value, 0f); } = 1f;

    public static DateTime UtcNow => World.Doors.Clock.UtcNow;

    public static DateTime LocalNow => DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Zone), DateTimeKind.Local);

    public static TimeZoneInfo Zone => World.Doors.Clock.Zone;

    internal static void Restart()
    {
        s_Start = World.Doors.Clock.Seconds;
        s_FrameStart = 0;
        s_FixedNow = 0;
        s_UnscaledNow = 0;
        PreciseNow = 0;
        s_FrameDelta = 0f;
        DeltaTime = 0f;
        UnscaledDeltaTime = 0f;
        SmoothDeltaTime = 0f;
        Array.Clear(s_RecentDeltas);
        Frame = 0;
        Scale = 1f;
    }

    internal static void BeginFrame()
    {
        double now = PreciseRealSeconds;
        UnscaledDeltaTime = (float)Math.Clamp(now - s_FrameStart, 0, MaxDeltaTime);
        s_FrameStart = now;
        s_FrameDelta = DeltaTime = UnscaledDeltaTime * Scale;
        s_UnscaledNow += UnscaledDeltaTime;
        PreciseNow += DeltaTime;

        s_RecentDeltas[Frame++ % s_RecentDeltas.Length] = DeltaTime;
        SmoothDeltaTime = s_RecentDeltas.Sum() / Math.Min(Frame, s_RecentDeltas.Length);
    }

    /// <summary>Enters the next fixed step, if game time has come that far.</summary>
    internal static bool NextFixedStep()
    {
        bool due = s_FixedNow + FixedStep <= PreciseNow + Tolerance;
        s_FixedNow += due ? FixedStep : 0;
        DeltaTime = due ? FixedStep : s_FrameDelta;
        return due;
    }
}
