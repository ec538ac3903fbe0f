/*
 * Looks a sound up by name in the table that the caller passes, then plays or stops its clip.
 */
namespace Zimbler.Loading;

/// <summary>A sound that a theme offers by name.</summary>
public sealed class ThemeCip
{
    public string m_Name = "";
    public AudioPoolRandomClip m_AudioPoolRandomClip = new();

    internal static bool Play(ThemeCip[] sounds, string? name, AudioSource? source)
    {
        ThemeCip? sound = Find(sounds, name);
        sound?.m_AudioPoolRandomClip.PlayClip(source);
        return sound != null;
    }

    internal static bool Stop(ThemeCip[] sounds, string? name)
    {
        ThemeCip? sound = Find(sounds, name);
        sound?.m_AudioPoolRandomClip.Stop();
        return sound != null;
    }

    /// <summary>
    /// The first entry with exactly this name wins. An empty name finds nothing, even among entries
    /// left with the default name.
    /// </summary>
    internal static ThemeCip? Find(ThemeCip[] sounds, string? name)
    {
        foreach (ThemeCip sound in sounds)
        {
            if (sound.m_Name == name && name.Length > 0)
            {
                return sound;
            }
        }

        return null;
    }
}
