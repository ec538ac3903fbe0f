/*
 * Cross-fades looping clips on sources borrowed from the controller's pool. FadeTo moves the
 * current source onto a list of retiring ones and begins the new clip silently; Step, which must
 * run every frame, then lowers the retired volumes and raises the new one. CutTo and Stop skip the
 * fades and hand the sources back at once.
 */
using static Zimbler.Presentation.AudioControllerNew;

namespace Zimbler.Presentation;

/// <summary>One looping clip at a time, and those before it while they fade out. Fades count game time.</summary>
internal sealed class CrossFader(AudioControllerNew controller, AudioMixerGroup? defaultGroup)
{
    private readonly List<FadingAudioSource> m_FadingSources = new(8);
    private AudioSource? m_CurrentSource;
    private float m_DelayTime;
    private float m_FadeInTime;

    public AmbientClip LastClip { get; private set; }

    public AudioClip? Playing => m_CurrentSource != null ? m_CurrentSource.Clip : null;

    public void FadeTo(AmbientClip clip)
    {
        if (m_CurrentSource != null)
        {
            m_FadingSources.Add(new FadingAudioSource(m_CurrentSource, m_CurrentSource.Volume, 0));
        }

        m_CurrentSource = null;
        // Without a valid clip the delay is not restarted, so a retired source need not wait for a
        // successor before it fades.
        if (clip.IsValid)
        {
            Begin(clip, 0);
            m_DelayTime = m_FadeInTime = 0;
        }
    }

    public void CutTo(AmbientClip clip)
    {
        Stop();
        if (clip.IsValid)
        {
            Begin(clip, clip.m_Volume);
        }
    }

    public void Stop()
    {
        controller.ReturnSource(m_CurrentSource);
        (m_CurrentSource, LastClip) = (null, default);
        foreach (FadingAudioSource fading in m_FadingSources)
        {
            controller.ReturnSource(fading.Source);
        }

        m_FadingSources.Clear();
    }

    public void Step(float fadeTime)
    {
        m_DelayTime += m_DelayTime < PLAY_DELAY ? Time.DeltaTime : 0;
        bool waiting = m_DelayTime < PLAY_DELAY;

        // The clip that was retired last holds its volume until its successor begins.
        for (int i = m_FadingSources.Count - (waiting ? 2 : 1); i >= 0; i--)
        {
            FadingAudioSource fading = m_FadingSources[i];
            // Zero volume means that the fade is over, or that the source was retired before it
            // became audible. Running the loop backwards keeps RemoveAt from shifting entries
            // still to be visited.
            if (fading.Source == null || fading.Source.Volume == 0)
            {
                controller.ReturnSource(fading.Source);
                m_FadingSources.RemoveAt(i);
            }
            else
            {
                // The entries are structs, so the advanced time has to be written back into the
                // list.
                m_FadingSources[i] = fading = fading with { Seconds = fading.Seconds + Time.DeltaTime };
                // From a start volume of 0.8 and a fade time of 1, 0.25 seconds leave 0.6.
                fading.Source.Volume = fading.StartVolume * (1 - Progress(fading.Seconds, fadeTime));
            }
        }

        // After CutTo the volume is already at its target, so no fade-in runs.
        if (!waiting && m_CurrentSource != null && m_CurrentSource.Volume < LastClip.m_Volume)
        {
            m_FadeInTime += Time.DeltaTime;
            m_CurrentSource.Volume = LastClip.m_Volume * Progress(m_FadeInTime, fadeTime);
        }
    }

    /// <summary>
    /// A fade time of zero gives 1 at once and avoids dividing by zero.
    /// </summary>
    private static float Progress(float seconds, float fadeTime) => seconds < fadeTime ? seconds / fadeTime : 1;

    private void Begin(AmbientClip clip, float volume)
    {
        LastClip = clip;
        m_CurrentSource = controller.TakeSource();
        m_CurrentSource.Clip = clip.m_Clip;
        m_CurrentSource.Volume = volume;
        m_CurrentSource.Pitch = clip.m_Pitch;
        m_CurrentSource.Group = clip.m_MixerGroup != null ? clip.m_MixerGroup : defaultGroup;
        m_CurrentSource.PlayDelayed(PLAY_DELAY);
    }

    private readonly record struct FadingAudioSource(AudioSource Source, float StartVolume, float Seconds);
}
