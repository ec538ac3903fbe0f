/*
 * Plays the one-shot sounds of the beam, loads its music and moves its mixer between snapshots.
 * PrepareSound runs whenever a sequence opens and leaves the mix calm. While the hero is being
 * aligned, the routines call MixAlignment once a frame, and CalmSound when that is over. Both go
 * through Mix, which keeps the snapshot and the edge sparks in step.
 */
namespace Zimbler.Lifecycle;

// The music opens up inside the beam, and its edge crackles. The mixer is the beam's own, so none of this colours the level.
public sealed partial class ControlAlignmentManager
{
    [Authored] private float m_AudioTransitionTime;
    [Authored] private AudioMixer m_AudioMixer = null!;
    [Authored] private string m_AligningSnapshot = "";
    [Authored] private string m_FallingSnapshot = "";
    [Authored] private string m_EdgeSnapshot = "";
    [Authored] private string m_NoLivesSnapshot = "";
    [Authored] private AudioSource m_EdgeSparksSource = null!;
    [Authored] private AudioSource m_SequenceStartSource = null!;
    [Authored] private AudioSource m_SequenceEndSource = null!;
    [Authored] private AudioSource m_TeleportMusic = null!;
    [Authored] private AudioClip? m_DescendStartSound;
    [Authored] private AudioClip? m_AscendStartSound;
    [Authored] private AudioClip? m_SequenceEndDescend;
    [Authored] private AudioClip? m_SequenceEndAscend;
    [Authored] private AudioClip? m_MusicDescend;
    [Authored] private AudioClip? m_MusicAscend;
    [Authored] private AudioClip? m_MusicNoLives;

    /// <summary>
    /// With no clip or no ambient volume nothing starts, but the source still takes the new clip.
    /// </summary>
    private static void Play(AudioSource source, AudioClip? clip)
    {
        source.Clip = clip;
        if (clip != null && LocalData.VolumeAmbient > 0f)
        {
            source.Play();
        }
    }

    /// <summary>The music starts by itself with the camera.</summary>
    private void PrepareSound(AudioClip? music)
    {
        (m_TeleportMusic.Clip, m_TeleportMusic.Volume) = (music, LocalData.VolumeAmbient);
        // Also switches off sparks that an earlier sequence, closed while the hero was on the
        // edge, left on.
        CalmSound();
    }

    /// <summary>
    /// The edge is tested first, so it wins even if ShouldEnterBeam is true as well.
    /// </summary>
    private void MixAlignment() => Mix(
        m_Player.IsOnEdge ? m_EdgeSnapshot : m_Player.ShouldEnterBeam ? m_AligningSnapshot : m_FallingSnapshot, crackles: m_Player.IsOnEdge);

    private void CalmSound() => Mix(m_AligningSnapshot, crackles: false);

    private void Mix(string snapshot, bool crackles)
    {
        // If no snapshot is found the mix stays as it is, yet the sparks are still switched.
        m_AudioMixer.FindSnapshot(snapshot)?.TransitionTo(m_AudioTransitionTime);
        m_EdgeSparksSource.Enabled = crackles;
    }
}
