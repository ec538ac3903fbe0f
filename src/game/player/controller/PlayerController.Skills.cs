/*
 * Holds the hero's skills, the chosen one and the state of the two shooting skills. CreateSkills
 * must run first, since it fills the array that the other members index. A shooting skill goes
 * through BeginShootingSkill, which refuses while either is under way, then runs as a routine that
 * finishes in EndShootingSkill. Leaving the Running state calls EndSkills, which cuts that routine
 * short and does the same cleanup.
 */
namespace Zimbler.Player;

// Which skill is chosen, paying for it, and the timers of the two that shoot. The skills decide when.
public sealed partial class PlayerController
{
    private const float BugleTimeScale = 0.25f;

    private readonly List<SpeedLevelEffect> m_SpeedEffects = [];

    // Switched on for as long as the skill lasts.
    [Authored] private SceneObject m_BugleEffect = null!;
    [Authored] private SceneObject m_ChannelingEffect = null!;

    private ZimbleSkill[] skillsDetails = [];
    private ZimbleSkill activatedSkill = null!;
    private ShootingSystem m_Shooting = null!;
    /// <summary>
    /// Kept so that EndSkills can stop a routine that is still waiting.
    /// </summary>
    private Routine? m_SkillTimer;
    private bool m_InSingleBugleSkill;
    private bool m_ChannelingSunBlasterSkill;

    public int SkillQuantity => skillsDetails.Length;

    public ZimbleSkill ActivatedSkill => activatedSkill;

    public int UpgradeCost => activatedSkill.UpgradeCost;

    public string UpgradeDetails => activatedSkill.UpgradeDetail;

    /// <summary>0 the dash, 1 the Sonic Bugle, 2 the Sun Blaster.</summary>
    public ZimbleSkill ZimbleSkills(int index) => skillsDetails[Maths.Clamp(index, 0, SkillQuantity - 1)];

    /// <summary>
    /// An index out of range picks the nearest end: 7 gives skill 2, -1 gives skill 0. SkillEnable
    /// is written on all of them, so the skill chosen before is switched off.
    /// </summary>
    public void SetActivatedSkill(int index)
    {
        activatedSkill = ZimbleSkills(index);
        foreach (ZimbleSkill skill in skillsDetails)
        {
            skill.SkillEnable = skill == activatedSkill;
        }
    }

    /// <summary>The caller has made sure that the coins suffice.</summary>
    public void UpgradeSkill() => KestraneSaveFile.Instance.ChangeAsOne(() =>
    {
        // Paid before the upgrade, because UpgradeCost is read from the very skill that the next
        // call changes.
        Wallet.CurrencyCoins -= UpgradeCost;
        activatedSkill.UpgradeSkill();
        KestraneSaveFile.Instance.Save();
    });

    /// <summary>
    /// HandleSonicBugle is an iterator, so calling it here runs none of its body. When the start is
    /// refused, nothing has been shot or slowed.
    /// </summary>
    public bool SonicBugleSkill(float slowTime) => BeginShootingSkill(ref m_InSingleBugleSkill, m_BugleEffect, HandleSonicBugle(slowTime));

    public bool SunBlasterSkill(float channelTime) =>
        BeginShootingSkill(ref m_ChannelingSunBlasterSkill, m_ChannelingEffect, HandleSunBlaster(channelTime));

    /// <summary>Analytics know a skill's use as a "Death" that has a skill's name.</summary>
    public void SkillEvents(string skillName) => LogAtPlace(new() { ["SkillName"] = skillName }, collisionObject: null, withRowNumber: true);

    private void CreateSkills()
    {
        m_Shooting = GetComponent<ShootingSystem>()!;
        m_DashSkill = GetComponent<DashSkill>()!;
        // The order is the index that SetActivatedSkill takes and that LastSkillActivated is read
        // as; reordering would select a different skill from saved progress.
        skillsDetails = [m_DashSkill, GetComponent<SonicBugleSkill>()!, GetComponent<SunBlasterSkill>()!];
        GetComponentsInChildren(m_SpeedEffects);
        SetActivatedSkill(GameProgress.Instance.LastSkillActivated);
    }

    private bool BeginShootingSkill(ref bool underWay, SceneObject effect, IEnumerator<Wait> steps)
    {
        if (m_InSingleBugleSkill || m_ChannelingSunBlasterSkill)
        {
            return false;
        }

        underWay = true;
        effect.SetActive(true);
        // Index 1 depends on the order in which CreateSkills found the children, and needs at
        // least two of them.
        m_SpeedEffects[1].OnLevelChanged(0, 1, reactivateOnSameLevel: true);
        m_SkillTimer = StartRoutine(steps);
        return true;
    }

    private IEnumerator<Wait> HandleSonicBugle(float slowTime)
    {
        m_Shooting.SonicBugleShoot();
        Time.Scale = BugleTimeScale;
        yield return Wait.Seconds(slowTime);
        EndShootingSkill();
    }

    private IEnumerator<Wait> HandleSunBlaster(float channelTime)
    {
        m_Shooting.ChannelingSkill = true;
        // The bugle shoots at once and then waits; here the wait comes first, so a run that ends
        // while channeling fires no shot.
        yield return Wait.Seconds(channelTime);
        m_Shooting.SunBlasterShoot();
        Cameras.DoCameraShake(0.3f, 0.35f);
        EndShootingSkill();
    }

    private void EndShootingSkill()
    {
        // Only the bugle changes Time.Scale. Without this test, ending a run would also overwrite
        // a pause or a slow motion that has nothing to do with skills. The flag is therefore read
        // before it is cleared below.
        if (m_InSingleBugleSkill)
        {
            Time.Scale = 1f;
        }

        m_InSingleBugleSkill = m_ChannelingSunBlasterSkill = m_Shooting.ChannelingSkill = false;
        m_BugleEffect.SetActive(false);
        m_ChannelingEffect.SetActive(false);
    }

    /// <summary>No skill outlasts the run: neither a death, nor the finish, nor quitting.</summary>
    private void EndSkills()
    {
        // Stopped first, or the routine could wake in a later run and shoot or end a newer skill.
        StopRoutine(m_SkillTimer);
        EndShootingSkill();
        EndDash();
        JetPack.Instance.Remove();
    }
}
