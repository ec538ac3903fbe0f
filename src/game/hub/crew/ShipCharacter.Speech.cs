/*
 * Times a figure's spoken lines and picks his catchphrases. StartTalking hands the line to
 * m_Speech or, without one or while he is hidden, to a timer; both finish in EndOfLine.
 * StopTalking ends a line early, and FallSilent then clears the flag and returns him to Idle.
 */
namespace Zimbler.Hub;

// His voice, and what he says when he has no task to give.
public abstract partial class ShipCharacter
{
    [Authored] private CharacterSpeech? m_SpeechTemplate;
    [Authored] private CharacterCatchphrase[] m_CharacterCatchphrases = [];
    [Authored] private CharacterCatchphrase[] m_NoBeanCatchphrases = [];

    private CharacterSpeech? m_Speech;
    /// <summary>
    /// Kept apart from m_CurrentState, since a walk or a feeling can replace Talking while the line
    /// is still running.
    /// </summary>
    private bool m_IsTalking;

    public bool IsTalking => m_IsTalking;

    public void StartTalking(float seconds, eVoiceEmotion emotion)
    {
        if (m_Speech != null && SceneObject.ActiveInHierarchy)
        {
            m_Speech.PlaySpeech(seconds, emotion, EndOfLine);
        }
        else
        {
            // Otherwise the timer of an earlier line would end this one too soon.
            CancelInvoke(nameof(EndOfLine));
            Invoke(nameof(EndOfLine), seconds);
        }

        m_IsTalking = true;
        SetCharacterState(States.Talking, null);
    }

    public void StopTalking()
    {
        // A feeling or a walk that has taken over is not interrupted.
        if (m_CurrentState != States.Talking)
        {
            return;
        }

        if (m_Speech != null)
        {
            m_Speech.StopSpeech(FallSilent);
        }
        else
        {
            FallSilent();
        }
    }

    public void SayCatchphrase(NarrativePopup.Position position) => SayOneOf(m_CharacterCatchphrases, position);

    public void SayNoBeansCatchphrase(NarrativePopup.Position position) =>
        SayOneOf(m_NoBeanCatchphrases.Length > 0 ? m_NoBeanCatchphrases : m_CharacterCatchphrases, position);

    private void SayOneOf(CharacterCatchphrase[] phrases, NarrativePopup.Position position)
    {
        // An empty list shows no popup, and keeps the index below within the array.
        if (phrases.Length > 0)
        {
            CharacterCatchphrase phrase = phrases[Chance.Range(0, phrases.Length)];
            UIManager.Instance.Push<NarrativePopup>()?.InitialSetup(phrase.Catchphrase, this, phrase.m_Emotion, position, ShipHubController.Instance.PopToHoveredRoom);
        }
    }

    private void CreateSpeech()
    {
        if (m_SpeechTemplate != null)
        {
            // Without a template m_Speech stays null, and StartTalking uses its timer.
            m_Speech = m_SpeechTemplate.Copy(Transform);
            m_Speech.SceneObject.SetActive(true);
        }
    }

    /// <summary>The line is over, even if he has gone on to a feeling meanwhile.</summary>
    [Callable]
    private void EndOfLine()
    {
        StopTalking();
        // If he has gone on to Happy, StopTalking returned without doing anything, and this clears
        // the flag. If he is still in Talking because m_Speech has not yet called FallSilent, the
        // flag stays until it does.
        m_IsTalking &= m_CurrentState == States.Talking;
    }

    private void FallSilent()
    {
        m_IsTalking = false;

        // A feeling that began during his last syllable plays on.
        if (m_CurrentState == States.Talking)
        {
            SetCharacterState(States.Idle, null);
        }
    }

    public sealed class CharacterCatchphrase
    {
        public LocalisationEnum m_Catchphrase;
        public eVoiceEmotion m_Emotion = eVoiceEmotion.Default;

        public string Catchphrase => Texts.Of(m_Catchphrase);
    }
}
