namespace Zimbler.Presentation;

/// <summary>Fades to the ambience of its scene when that starts.</summary>
public sealed class InitialAmbientPlayer : Component
{
    [Authored] private AudioClipAsset? m_AmbientSound;

    protected override void OnStart()
    {
        if (m_AmbientSound != null && LocalData.VolumeMusic > 0)
        {
            AudioControllerNew.Instance.PlayAmbient(m_AmbientSound.AudioClip);
        }
    }
}
