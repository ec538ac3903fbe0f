namespace Zimbler.Player;

/// <summary>Gathers light for a moment, then sends a beam through all that stands in line.</summary>
public sealed class SunBlasterSkill : ZimbleSkill
{
    [Authored] private float m_channelingTime;

    protected override ZimbleSkillName Kind => ZimbleSkillName.SunBlaster;

    protected override int SavedLevel { get => GameProgress.Instance.SunBlasterSkillLevel; set => GameProgress.Instance.SunBlasterSkillLevel = value; }

    public override void ExecuteSkill()
    {
        if (PlayerController.SunBlasterSkill(m_channelingTime))
        {
            Rest(m_SkillCoolDown);
        }
    }
}
