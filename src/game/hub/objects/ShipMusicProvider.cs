namespace Zimbler.Hub;

/// <summary>The music that a live event wants to hear on the ship.</summary>
public sealed class ShipMusicProvider : Component
{
    [Authored] private AudioControllerNew.AmbientClip m_ShipMusic = new();
    [Authored] private int m_Priority = 100;

    public AudioControllerNew.AmbientClip ShipMusic => m_ShipMusic;

    public int ShipMusicPriority => m_Priority;
}
