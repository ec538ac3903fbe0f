namespace Zimbler.Presentation;

/// <summary>An interface element that plays a note when it is pressed.</summary>
public sealed class UIMusicalNote : Component, IPointerHandler
{
    [Authored] private AudioSource? m_AudioSource;
    [Authored] private MusicalNotes.Pitch m_Note = MusicalNotes.Pitch.C3;

    void IPointerHandler.OnPointerDown(PointerEvent pointer)
    {
        if (m_AudioSource != null)
        {
            m_AudioSource.Pitch = PitchConverter.PitchToFraction(m_Note);
            m_AudioSource.Play();
        }
    }
}
