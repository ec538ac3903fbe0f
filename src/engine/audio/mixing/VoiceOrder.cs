namespace Engine;

/// <summary>What one voice should do, as of one frame: a copy that another thread can read in peace.</summary>
/// <param name="Frames">More than it has samples, if it loops and its end is silent.</param>
/// <param name="Position">Seconds into the clip.</param>
/// <param name="Wait">Seconds until it begins.</param>
/// <param name="EndTime">When the clip runs out by itself, on <see cref="Audio.Now"/>'s clock.</param>
/// <param name="Rate">0 while it stands still.</param>
/// <param name="Gain">Left and right.</param>
internal readonly record struct VoiceOrder(
    long Serial, short[] Samples, int Channels, int Frames, bool Loops, double Position, double Wait, double EndTime, float Rate, Vector2 Gain)
{
    public static VoiceOrder Of(AudioVoice voice, short[] samples)
    {
        float rate = voice.IsPaused ? 0 : voice.Rate;
        double wait = Math.Max(0, voice.StartTime - Audio.Now);
        double end = voice.Loops || rate == 0 ? double.PositiveInfinity : Audio.Now + wait + (voice.Clip.Length - voice.Position) / rate;
        int channels = voice.Clip.Channels;
        int frames = Math.Max(samples.Length / channels, voice.Loops ? AudioClip.FramesIn(voice.Clip.Length) : 0);
        return new VoiceOrder(
            voice.Serial, samples, channels, frames, voice.Loops, voice.Position, wait, end, rate, voice.Gain * Audio.SidesOf(voice.Pan));
    }
}
