namespace Zimbler.Loading;

/// <summary>A theme's sounds by name.</summary>
public sealed class AudioAsset : Asset
{
    public ThemeCip[] m_ThemeAudio = [];

    /// <summary>Answers whether the table has the sound.</summary>
    public bool PlaySound(string? name, AudioSource? source = null) => ThemeCip.Play(m_ThemeAudio, name, source);

    /// <summary>Answers whether the table has the sound.</summary>
    public bool StopSound(string? name) => ThemeCip.Stop(m_ThemeAudio, name);
}
