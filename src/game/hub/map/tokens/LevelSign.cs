namespace Zimbler.Hub;

/// <summary>Marks a rescue, rocket, boss or night level beside its token; for a plain level it shows nothing.</summary>
public sealed class LevelSign : Component
{
    [Authored] private SceneObject m_Board = null!;
    [Authored] private CanvasImage m_Icon = null!;
    [Authored] private Sprite m_Rescue = null!, m_Rocket = null!, m_Boss = null!, m_Night = null!;

    protected override void OnStart()
    {
        m_Icon.Sprite = GetComponentInParent<LevelInstance>()?.LevelData.Meta switch
        {
            { RescueCharacter: not null } => m_Rescue,
            { LevelType: LevelType.Rocket } => m_Rocket,
            { LevelType: LevelType.Boss } => m_Boss,
            { IsNightLevel: true } => m_Night,
            _ => null,
        };
        m_Board.SetActive(m_Icon.Sprite != null);
    }
}
