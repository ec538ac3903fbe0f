/*
 * Parses dotted text into integers once, in the constructor, and orders versions by those
 * integers, never by the text. The comparison operators and Equals lead to Compare, which deals
 * first with a side that failed to parse. Implicit conversions both ways let plain strings be
 * compared as versions. The answer for invalid sides is static, shared by every comparison, and
 * goes back to EqualTo when the world resets.
 */
namespace Zimbler.Foundation;

/// <summary>A dotted version. Of two with the same beginning the shorter is the older: 1.0 comes before 1.0.0.</summary>
public sealed class VersionNumber
{
    private readonly string m_VersionString;
    private readonly int[] m_Components;

    static VersionNumber() => World.OnReset(() => InvalidResponseMode = FallbackResult.EqualTo);

    public VersionNumber(string? text)
    {
        m_VersionString = string.IsNullOrEmpty(text) ? "0" : text;
        string[] parts = m_VersionString.Split('.');
        m_Components = new int[parts.Length];
        for (int i = 0; i < parts.Length; i++)
        {
            // A part that fails keeps its 0 and the loop goes on, so each bad part is logged:
            // 1.x.3 ends as 1, 0, 3 with IsValid false.
            try
            {
                m_Components[i] = int.Parse(parts[i]);
            }
            catch (Exception error) when (error is FormatException or OverflowException)
            {
                IsValid = false;
                Logger.Error($"Format Exception: Unable to parse component {parts[i]} of version number string {text} , "
                    + $"Error = {error.Message}");
            }
        }
    }

    public enum FallbackResult
    {
        GreaterThan,
        LessThan,
        EqualTo,
    }

    /// <summary>What a comparison answers when one side is not valid.</summary>
    public static FallbackResult InvalidResponseMode { get; set; } = FallbackResult.EqualTo;

    public bool IsValid { get; } = true;

    public static implicit operator VersionNumber(string? text) => new(text);

    public static implicit operator string(VersionNumber version) => version.m_VersionString;

    public static bool operator <(VersionNumber a, VersionNumber b) => Compare(a, b) == FallbackResult.LessThan;

    public static bool operator >(VersionNumber a, VersionNumber b) => Compare(a, b) == FallbackResult.GreaterThan;

    /// <summary>
    /// Uses "is null" because == here would call this operator again. Two nulls are equal; &lt; and
    /// &gt; have no such test and need both sides.
    /// </summary>
    public static bool operator ==(VersionNumber? a, VersionNumber? b) =>
        a is null || b is null ? ReferenceEquals(a, b) : Compare(a, b) == FallbackResult.EqualTo;

    public static bool operator !=(VersionNumber? a, VersionNumber? b) => !(a == b);

    /// <summary>A quick check of the comparisons, for the developer console.</summary>
    public static bool RunVersioNumberTests()
    {
        (VersionNumber Old, VersionNumber New)[] pairs =
            [("1.0.0", "2.0.0"), ("1.0.0", "1.1.0"), ("1.0.0", "1.0.1"), ("1.0", "1.0.0.1"), ("1.0.0", "2.0")];
        return pairs.All(pair => pair.Old < pair.New && pair.New > pair.Old && pair.Old != pair.New)
            && new VersionNumber("1.0") == new VersionNumber("1.0");
    }

    public override bool Equals(object? obj) => obj is VersionNumber other && this == other;

    /// <summary>
    /// Built from the integers that Compare reads, so 1.0 and 1.00, which are equal, hash alike.
    /// </summary>
    public override int GetHashCode() => m_Components.Aggregate(0, HashCode.Combine);

    public override string ToString() => m_VersionString;

    /// <summary>
    /// Numbers decide, not characters: 1.10 is above 1.9 because 10 &gt; 9.
    /// </summary>
    private static FallbackResult Compare(VersionNumber a, VersionNumber b) =>
        !a.IsValid || !b.IsValid ? InvalidResponseMode : a.m_Components.AsSpan().SequenceCompareTo(b.m_Components) switch
        {
            < 0 => FallbackResult.LessThan,
            > 0 => FallbackResult.GreaterThan,
            _ => FallbackResult.EqualTo,
        };
}
