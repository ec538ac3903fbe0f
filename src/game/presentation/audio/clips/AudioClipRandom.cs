/*
 * Picks one entry of an authored list at each request and asks it for its own clip, so an entry
 * may itself be a random or pitch-shifting sound.
 */
namespace Zimbler.Presentation;

/// <summary>One of several sounds, drawn anew each time.</summary>
public sealed class AudioClipRandom : AudioClipBase
{
    [Authored, MinSize(1)] private AudioClipBase?[]? m_Clips;

    public override Clip clip
    {
        get
        {
            if (m_Clips is not { Length: > 0 })
            {
                Logger.Error("AudioClipRandom: Tried to retrieve audio clip but clip list was empty.");
                return Clip.Empty;
            }

            AudioClipBase? drawn = m_Clips[Chance.Range(0, m_Clips.Length)];
            // An empty slot can be drawn; it yields Clip.Empty, not a second draw.
            if (drawn == null)
            {
                Logger.Error("AudioClipRandom: Tried to retrieve audio clip but found null clip.");
                return Clip.Empty;
            }

            return drawn.clip;
        }
    }
}
