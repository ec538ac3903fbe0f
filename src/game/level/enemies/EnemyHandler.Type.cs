namespace Zimbler.Level;

public partial class EnemyHandler : TargetHandler
{
    /// <summary>The kinds of toy gone wild.</summary>
    public enum eEnemyType
    {
        UNDEFINED, Bat, Biclops, Cactus, Cyclops, Earthworm, HoleMonster, RedBall, Spider, SuckerMine, UFO,
    }
}
