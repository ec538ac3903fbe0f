namespace Zimbler.DevTools;

/// <summary>Plays the owner of a sound that is named by its collection.</summary>
public sealed class SoundMarkerExhibit : Component
{
    [Authored] private QzSoundMarker m_Marker = new();

    [Callable]
    private void Play() => m_Marker.Play();
}
