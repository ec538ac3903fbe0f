namespace Zimbler.Level;

/// <summary>The music that a live event wants to hear in levels.</summary>
public sealed class LevelMusicProvider : Component
{
    public AudioControllerNew.AmbientClip m_LevelMusic = new();
    public bool m_EventLevelSpecific = true;
    public int m_Priority = 100;

    public AudioControllerNew.AmbientClip LevelMusic => m_LevelMusic;

    public bool EventLevelSpecific => m_EventLevelSpecific;

    public int ShipMusicPriority => m_Priority;
}
