namespace Zimbler.Lifecycle;

public sealed partial class GameController : SceneSingleton<GameController>
{
    [Authored] private LevelDefinition m_enableSagaSystem;

    /// <summary>Whether levels have missions and stars yet.</summary>
    public bool SagaEnable => WasPlayed(m_enableSagaSystem);

    private static bool WasPlayed(LevelDefinition level) => level.FindLevel(LevelManager.Instance) is { PersistentData.LevelPlayed: true };
}
