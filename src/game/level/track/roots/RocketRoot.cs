namespace Zimbler.Level;

/// <summary>The root of a level that is flown through.</summary>
public sealed class RocketRoot : LevelDataBase
{
    public float m_WorldWidth;

    public float WorldWidth => m_WorldWidth;

    public override LevelType GetLevelType() => LevelType.Rocket;
}
