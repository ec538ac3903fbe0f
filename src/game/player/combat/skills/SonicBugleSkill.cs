namespace Zimbler.Player;

/// <summary>A volley at every target just ahead, in slowed time.</summary>
public sealed class SonicBugleSkill : ZimbleSkill
{
    /// <summary>In slowed seconds, each of which lasts four.</summary>
    [Authored] private float m_zimbleStoppedTimer;

    protected override ZimbleSkillName Kind => ZimbleSkillName.SonicBungle;

    protected override int SavedLevel { get => GameProgress.Instance.SonicBungleSkillLevel; set => GameProgress.Instance.SonicBungleSkillLevel = value; }

    public override void ExecuteSkill()
    {
        if (PlayerController.SonicBugleSkill(m_zimbleStoppedTimer))
        {
            Rest(m_SkillCoolDown);
        }
    }
}
