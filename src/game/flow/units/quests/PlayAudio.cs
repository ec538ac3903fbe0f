/*
 * Wraps the clip and its mixer group in a new AudioPoolClip on each run and plays it, with no
 * callback for its end.
 */
namespace Zimbler.Flow.Units;

public sealed class PlayAudio : ActionUnit
{
    public ValueInput<AudioClip?> AudioClip { get; } = new("AudioClip");

    public ValueInput<AudioMixerGroup?> AudioMixerGroup { get; } = new("AudioMixerGroup");

    protected override void Act() => new AudioPoolClip { m_Clip = AudioClip.Value, m_AudioMixerGroup = AudioMixerGroup.Value }.PlayClip();
}
