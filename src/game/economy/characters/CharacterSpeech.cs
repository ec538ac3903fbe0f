/*
 * Plays random-length babble by starting one syllable after another until the time of the line is
 * up. PlaySpeech replaces whatever is running, while StopSpeech ends the babble and lets
 * FallSilent wait for the syllable still sounding. Both routines share the one audio source.
 */
namespace Zimbler.Economy;

/// <summary>Babbles syllables for as long as a character's line is shown.</summary>
public sealed class CharacterSpeech : Component
{
    [Authored] private CharacterEmotionData m_EmotionData = null!;
    [Authored] private CharacterVoiceData m_VoiceData = null!;
    [Authored] private AudioSource m_SpeechSource = null!;

    private ShuffleBag<AudioClip> m_VoiceClips = null!;
    private Routine? m_SpeechRoutine;
    private Routine? m_PostSpeechRoutine;

    /// <summary>The last syllable is not cut when the time is up.</summary>
    public void PlaySpeech(float seconds, eVoiceEmotion emotion, Action? after)
    {
        // Both are stopped, or an earlier FallSilent could still call back in the middle of the
        // new line. The callback of a speech stopped here does not run.
        m_SpeechRoutine?.Stop();
        m_PostSpeechRoutine?.Stop();
        m_SpeechRoutine = StartRoutine(Speak(seconds, m_EmotionData.GetCharacterEmotion(emotion), after));
    }

    /// <summary>Calls back when the last syllable has died away.</summary>
    public void StopSpeech(Action? after)
    {
        // True only before the first PlaySpeech, as the field is not cleared when a speech ends.
        if (m_SpeechRoutine == null)
        {
            after?.Invoke();
            return;
        }

        m_SpeechRoutine.Stop();
        m_PostSpeechRoutine = StartRoutine(FallSilent(after));
    }

    protected override void OnCreate() => m_VoiceClips = new(m_VoiceData.GetVoiceClips);

    private IEnumerator<Wait> Speak(float seconds, CharacterEmotionData.CharacterEmotion emotion, Action? after)
    {
        bool mayPause = true;
        // The time is checked between waits, so a gap begun just before the end runs its full
        // length.
        for (float start = Time.Now; Time.Now < start + seconds;)
        {
            if (m_SpeechSource.IsPlaying)
            {
                // Both curves run from the start of the line, not of the syllable: an emotion at 1
                // and a voice at 0.1 give a pitch of 1.1.
                m_SpeechSource.Pitch = emotion.m_EmotionCurve.Evaluate(Time.Now - start) + m_VoiceData.GetVoiceCurve.Evaluate(Time.Now - start);
            }
            else if (mayPause && Chance.Range(0f, 1f) < emotion.m_VoiceGapChance)
            {
                // No two gaps in a row: a syllable has to come before the next chance of one.
                mayPause = false;
                yield return Wait.Seconds(emotion.m_VoiceGapLength);
            }
            else
            {
                m_SpeechSource.PlayOneShot(m_VoiceClips.Next());
                mayPause = true;
            }

            yield return Wait.NextFrame;
        }

        after?.Invoke();
    }

    private IEnumerator<Wait> FallSilent(Action? after)
    {
        // Without a callback there is nothing to wait for, and the routine ends at once.
        while (after != null && m_SpeechSource.IsPlaying)
        {
            yield return Wait.NextFrame;
        }

        after?.Invoke();
    }
}
