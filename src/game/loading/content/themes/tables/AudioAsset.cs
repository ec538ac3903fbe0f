namespace Zimbler.Loading;

/// <summary>A theme's sounds by name.</summary>
public sealed class AudioAsset : Asset
{
    public ThemeCip[] m_ThemeAudio = [];

    /// <summary>Answers whether the table has the sound.</summary>
    public bool PlaySound(string? name, AudioSource? source = null)
    {
        ThemeCip? sound = ThemeCip.Find(m_ThemeAudio, name);
        sound?.m_AudioPoolRandomClip.PlayClip(source);
        return sound != null;
    }

    /// <summary>Answers whether the table has the sound.</summary>
    public bool StopSound(string? name)
    {
        ThemeCip? sound = ThemeCip.Find(m_ThemeAudio, name);
        sound?.m_AudioPoolRandomClip.Stop();
        return sound != null;
    }
}
