namespace Zimbler.Level;

/// <summary>Marks the finish platform, so that the level knows how long it is.</summary>
public sealed class PlatformScoreTarget : Component
{
    public IntRange m_ScoreRange = new(10, 200);
    public float m_Radius = 2.5f;
}
