namespace Zimbler.Level;

/// <summary>The root of a round arena; the hero stands on its edge.</summary>
public sealed class BossRoot : LevelDataBase
{
    public float m_LevelRadius = 5;

    public float LevelRadius => m_LevelRadius;

    public override LevelType GetLevelType() => LevelType.Boss;
}
