namespace Zimbler.Hub;

/// <summary>Plays its sound as one note of a scale, and the clip of its object if that has one.</summary>
public sealed class ShipObjectMusicalNote : InRoomObject
{
    [Authored] private AudioSource? m_AudioSource;
    [Authored] private MusicalNotes.Pitch m_Note = MusicalNotes.Pitch.C3;

    public override void ShipClick()
    {
        base.ShipClick();
        GetComponent<ClipPlayer>()?.PlayFromStart();
        if (m_AudioSource != null)
        {
            m_AudioSource.Pitch = PitchConverter.PitchToFraction(m_Note);
            m_AudioSource.Play();
        }
    }
}
