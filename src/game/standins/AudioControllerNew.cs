/*
 * Accepts requests for music and ambience and does nothing with them. PlayAmbientNow stores no
 * clip, so CurrentAmbientClip stays at its default, with a null m_Clip.
 */
namespace Zimbler.Presentation;

/// <summary>Stands in for music and ambience: all is quiet.</summary>
public sealed class AudioControllerNew
{
    public static AudioControllerNew Instance { get; } = new();

    public AmbientClip CurrentAmbientClip => default;

    public void SetVolumesToSavedValues()
    {
    }

    public void PlayMusic(AmbientClip clip)
    {
    }

    public void StopMusic()
    {
    }

    public void PlayAmbientNow(AmbientClip clip)
    {
    }

    public void StopAmbient()
    {
    }

    public struct AmbientClip
    {
        public AudioClip? m_Clip;
    }
}
