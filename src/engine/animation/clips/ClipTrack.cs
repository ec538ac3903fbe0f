/*
 * Turns the text of a track into timed keys of four numbers and works out the value between them.
 * The constructor reads each piece through ReadKey and insists on rising times, which Sample and
 * Secant rely on when they divide by the gap between keys. Sample picks the two keys around a time
 * and lets the later one's ease shape the way. Text that cannot be read ends in a ContentException
 * that names the track.
 */
using System.Globalization;

namespace Engine;

/// <summary>The keys of one animated value, written as <c>"0: 1 | 0.1 out: 1.2 0.8 1.2 | 0.4 back: 1"</c>.</summary>
internal sealed class ClipTrack
{
    /// <summary>
    /// Holds at least one key, as Split yields at least one piece and ReadKey rejects an empty one.
    /// </summary>
    private readonly Keyframe[] m_Keys;

    /// <exception cref="ContentException">The keys cannot be read.</exception>
    public ClipTrack(string target, string keys)
    {
        // Set before anything can fail, because Fault puts it in the message.
        Target = target;
        if (!target.Contains(':'))
        {
            throw Fault("a track is named \"Child/Path:property\"");
        }

        m_Keys = Array.ConvertAll(keys.Split('|'), ReadKey);
        if (m_Keys.Zip(m_Keys.Skip(1)).Any(pair => pair.Second.Time <= pair.First.Time))
        {
            throw Fault("the times of its keys must rise");
        }
    }

    /// <summary>The path of an object and what moves there: "Child/Path:property".</summary>
    public string Target { get; }

    public float End => m_Keys[^1].Time;

    public static (string Path, string Property) Split(string target)
    {
        int colon = target.IndexOf(':');
        return (target[..colon], target[(colon + 1)..]);
    }

    public Vector4 Sample(float time)
    {
        int next = 0;
        // A key counts as passed at its exact time, which is when a Step changes value.
        while (next < m_Keys.Length && m_Keys[next].Time <= time)
        {
            next++;
        }

        // Before the first key and from the last one on, the nearest value holds.
        if (next == 0 || next == m_Keys.Length)
        {
            return m_Keys[Math.Max(0, next - 1)].Value;
        }

        var (from, to) = (m_Keys[next - 1], m_Keys[next]);
        float span = to.Time - from.Time;
        float t = (time - from.Time) / span;
        var value = from.Value + (to.Value - from.Value) * Progress(to.Ease, t);
        // Progress alone would make Smooth rest at each key; the added term bends the curve to the
        // slopes there. With values 0, 1, 2 at seconds 0, 1, 2, the slopes of the first two keys
        // are 0 and 1, so time 0.5 gives 0.5 - 0.125 = 0.375.
        return to.Ease == Ease.Smooth ? value + span * t * (1f - t) * ((1f - t) * Slope(next - 1) - t * Slope(next)) : value;
    }

    /// <summary>
    /// Maps 0 to 0 and, but for Step, 1 to 1. Back and Spring pass 1 on the way: Back is at 1.0875
    /// halfway.
    /// </summary>
    private static float Progress(Ease ease, float t) => ease switch
    {
        Ease.Smooth => t * t * (3f - 2f * t),
        Ease.Step => 0f,
        Ease.In => t * t,
        Ease.Out => 1f - MathF.Pow(1f - t, 3f),
        Ease.Back => 1f + 2.7f * MathF.Pow(t - 1f, 3f) + 1.7f * MathF.Pow(t - 1f, 2f),
        Ease.Spring => 1f - MathF.Pow(1f - t, 3f) * MathF.Cos(t * 4.5f * MathF.PI),
        _ => t,
    };

    // The harmonic mean of the slopes on both sides, and flat at a turning point, keeps the curve between its keys.
    private Vector4 Slope(int key)
    {
        if (key == 0 || key == m_Keys.Length - 1)
        {
            return Vector4.Zero;
        }

        var (before, after) = (Secant(key - 1), Secant(key));
        var slope = Vector4.Zero;
        for (int i = 0; i < 4; i++)
        {
            // Secants of 1 and 3 give 1.5. The sign test also keeps the divisor from being 0.
            slope[i] = before[i] * after[i] > 0f ? 2f * before[i] * after[i] / (before[i] + after[i]) : 0f;
        }

        return slope;
    }

    private Vector4 Secant(int key) => (m_Keys[key + 1].Value - m_Keys[key].Value) / (m_Keys[key + 1].Time - m_Keys[key].Time);

    private Keyframe ReadKey(string key)
    {
        if (key.Split(':') is not [var head, var tail] || Words(head) is not { Length: 1 or 2 } when)
        {
            throw Fault($"\"{key.Trim()}\" is not \"time [ease]: value\"");
        }

        var ease = Ease.Smooth;
        if (when.Length == 2 && !Enum.TryParse(when[1], ignoreCase: true, out ease))
        {
            throw Fault($"there is no ease \"{when[1]}\"");
        }

        float time = Number(when[0]);
        // The order matters: a lone word is tried as a colour before it is read as a number. One
        // number fills all four places, while "1 2" becomes 1, 2, 0, 0. Keys with on or off always
        // step, whatever ease is written.
        return Words(tail) switch
        {
            ["on"] => new(time, Vector4.One, Ease.Step),
            ["off"] => new(time, Vector4.Zero, Ease.Step),
            [var text] when Colour.TryParse(text, out var colour) => new(time, colour.ToVector(), ease),
            [var all] => new(time, new Vector4(Number(all)), ease),
            { Length: >= 2 and <= 4 } numbers => new(time, new Vector4([.. numbers.Select(Number), 0f, 0f]), ease),
            _ => throw Fault($"the key at {when[0]} needs one to four numbers, a colour, on or off"),
        };
    }

    private static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// The invariant culture keeps the point as decimal sign on every machine.
    /// </summary>
    private float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : throw Fault($"\"{text}\" is not a number");

    private ContentException Fault(string what) => new($"track \"{Target}\": {what}");

    private readonly record struct Keyframe(float Time, Vector4 Value, Ease Ease);
}
