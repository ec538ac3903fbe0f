using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Counts every sound by real seconds, with or without a window. A window only follows <see cref="Voices"/>,
/// so tests hear what a player hears.
/// </summary>
public static class Audio
{
    private static readonly List<AudioVoice> s_Voices = new(64);
    private static readonly Stack<AudioVoice> s_Spare = new(64);
    private static long s_LastSerial;

    static Audio() => World.OnReset(() =>
    {
        s_Voices.Clear();
        Now = 0;
    });

    /// <summary>The audio clock: real seconds at the beginning of this frame.</summary>
    public static double Now { get; private set; }

    /// <summary>Everything that sounds, is paused or waits for its start, oldest first.</summary>
    public static ReadOnlySpan<AudioVoice> Voices => CollectionsMarshal.AsSpan(s_Voices);

    /// <summary>The factors for left and right. Panning only turns the far side down, so the middle is at full level.</summary>
    internal static Vector2 SidesOf(float pan) => new(Maths.Clamp01(1 - pan), Maths.Clamp01(1 + pan));

    internal static void Step()
    {
        double before = Now;
        Now = Time.PreciseRealSeconds;
        for (int i = s_Voices.Count - 1; i >= 0; i--)
        {
            if (!s_Voices[i].Advance(before, Now))
            {
                RemoveAt(i);
            }
        }
    }

    internal static void Begin(AudioSource source, AudioClip clip, double startTime, float volumeScale, bool isOneShot)
    {
        AudioVoice voice = s_Spare.Count > 0 ? s_Spare.Pop() : new AudioVoice();
        voice.Begin(++s_LastSerial, source, clip, startTime, volumeScale, isOneShot);
        s_Voices.Add(voice);
    }

    internal static void End(AudioSource source, bool oneShotsToo)
    {
        for (int i = s_Voices.Count - 1; i >= 0; i--)
        {
            if (ReferenceEquals(s_Voices[i].Source, source) && (oneShotsToo || !s_Voices[i].IsOneShot))
            {
                RemoveAt(i);
            }
        }
    }

    internal static bool HasVoice(AudioSource source)
    {
        foreach (AudioVoice voice in Voices)
        {
            if (ReferenceEquals(voice.Source, source))
            {
                return true;
            }
        }

        return false;
    }

    private static void RemoveAt(int index)
    {
        s_Spare.Push(s_Voices[index]);
        s_Voices.RemoveAt(index);
    }
}
