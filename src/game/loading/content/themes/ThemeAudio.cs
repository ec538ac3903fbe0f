namespace Zimbler.Loading;

/// <summary>The sounds of a <see cref="Theme"/> by name. Both calls answer whether it has the sound.</summary>
public sealed class ThemeAudio : Component
{
    public ThemeCip[] m_ThemeAudio = [];

    public bool PlaySound(string? name, AudioSource? source = null) => ThemeCip.Play(m_ThemeAudio, name, source);

    public bool StopSound(string? name) => ThemeCip.Stop(m_ThemeAudio, name);
}
