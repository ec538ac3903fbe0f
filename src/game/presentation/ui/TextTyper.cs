namespace Zimbler.Presentation;

/// <summary>Shows the text of the label beside it letter by letter. An audio source beside it sounds meanwhile.</summary>
public sealed class TextTyper : Component
{
    [Authored] private float m_TimeBetweenTyping = 0.05f;

    // Only the newest typing goes on; an older one ends without its callback.
    private int m_Run;

    public bool IsTyping { get; private set; }

    public float TypingTime => UIText.LetterCount * m_TimeBetweenTyping;

    private Label UIText => GetComponent<Label>()!;

    /// <summary>The label is laid out for the whole text at once, and shows none of it yet.</summary>
    public void SetText(string lString)
    {
        EndTyping();
        (UIText.Text, UIText.VisibleLetters) = (lString, 0);
    }

    public void StartTyping(Action? lPostTypingCallback) => StartRoutine(Typing(lPostTypingCallback));

    public IEnumerator<Wait> Typing(Action? lPostTypingCallback)
    {
        int run = ++m_Run;
        IsTyping = true;
        if (GetComponent<AudioSource>() is { Clip: not null } sound)
        {
            sound.Play();
        }

        Label label = UIText;
        int letters = label.LetterCount;

        // By time and not by steps: in long frames several letters are due at once. The last one has its interval too.
        float end = letters > 0 ? (letters + 1) * m_TimeBetweenTyping : 0f;
        for (float elapsed = 0f; elapsed < end && label.VisibleLetters <= letters; elapsed += Time.DeltaTime)
        {
            label.VisibleLetters = (int)(elapsed / m_TimeBetweenTyping);
            yield return Wait.NextFrame;
            if (run != m_Run)
            {
                yield break;
            }
        }

        SpeedUpTyping();
        EndTyping();
        lPostTypingCallback?.Invoke();
    }

    /// <summary>Shows the whole text; the typing ends at its next step.</summary>
    public void SpeedUpTyping() => UIText.VisibleLetters = int.MaxValue;

    protected override void OnDisable() => EndTyping();

    private void EndTyping()
    {
        m_Run++;
        IsTyping = false;
        GetComponent<AudioSource>()?.Stop();
    }
}
