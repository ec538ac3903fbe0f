/*
 * Spends a dash when the hero accepts it, and rests only after a set number of dashes. Levels
 * change the fields that ExecuteSkill and its callers read.
 */
namespace Zimbler.Player;

/// <summary>A leap with the jet pack, over the next row. It is the one skill that its levels improve.</summary>
public sealed class DashSkill : ZimbleSkill
{
    /// <summary>The level of the speed meter during a dash.</summary>
    [Authored] private float m_DashSpeedBoost;
    [Authored] private int m_DashRowsCount;
    [Authored] private int timesBeforeCoolDown = 1;
    [Authored] private int coinsPerUse;

    private bool gainCoinPerUse;
    private int currentCount;

    public float SpeedBoost => m_DashSpeedBoost;

    public int RowsCount => m_DashRowsCount;

    protected override ZimbleSkillName Kind => ZimbleSkillName.Jetpack;

    protected override int SavedLevel { get => GameProgress.Instance.DashSkillLevel; set => GameProgress.Instance.DashSkillLevel = value; }

    protected override bool FitsLevel => PlayerController.LevelHasRows;

    public override void ExecuteSkill()
    {
        // A refused dash ends here, so it earns no coins and counts towards no rest.
        if (!PlayerController.DashSkill())
        {
            return;
        }

        JetPack.Instance.ActivateJetPack();
        if (gainCoinPerUse)
        {
            GameController.Instance.DashGainCoin(coinsPerUse);
        }

        // With timesBeforeCoolDown at 2, the first dash leaves the count at 1 without a rest; the
        // second resets it to 0 and rests.
        if (++currentCount >= timesBeforeCoolDown)
        {
            currentCount = 0;
            Rest(GameProgress.Instance.HasPlayedFirstLevel ? m_SkillCoolDown : 0f);
        }
    }

    /// <summary>
    /// Runs once for each level gained, also while a saved level is loaded, so the steps add up: an
    /// authored cool-down of 6 is 5.5 from level 2 and 5 from level 4.
    /// </summary>
    protected override void OnLevelReached(int level)
    {
        switch (level)
        {
            case 1:
                m_DashSpeedBoost = 10f;
                break;
            case 2 or 4:
                m_SkillCoolDown -= 0.5f;
                break;
            case 3:
                gainCoinPerUse = true;
                break;
            case 5:
                timesBeforeCoolDown++;
                break;
        }
    }
}
