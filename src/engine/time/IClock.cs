namespace Engine;

/// <summary>The door to time. Nothing else may ask the system what time it is.</summary>
public interface IClock
{
    /// <summary>Seconds since some fixed moment; they never run backwards.</summary>
    double Seconds { get; }

    DateTime UtcNow { get; }

    TimeZoneInfo Zone { get; }
}
