namespace Zimbler.Presentation;

/// <summary>An ambience that several scenes share.</summary>
public sealed class AudioClipAsset : Asset
{
    [Authored] private AudioControllerNew.AmbientClip m_AmbientClip = new();

    public AudioControllerNew.AmbientClip AudioClip => m_AmbientClip;
}
