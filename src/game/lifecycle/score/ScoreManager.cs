/*
 * Keeps the score of the current run and the level of the speed meter, which in turn decides the
 * hero's speed and the multiplier on his points. The hero's actions drive it: a level start resets
 * everything, a checkpoint takes a snapshot of score and shot tiers, and a revive restores that
 * snapshot. Ordinary gains go through SetSpeedMeter, which respects the allowed maximum, while a
 * dash moves the meter past that check and later returns it. Every move of the meter is passed on
 * to the SpeedLevelEffects found at creation.
 */
namespace Zimbler.Lifecycle;

/// <summary>The level score and the speed meter: playing well makes the hero faster, and his points count more.</summary>
public sealed class ScoreManager : Component
{
    private const int LockOnTiers = 3;

    private readonly List<SpeedLevelEffect> m_SpeedEffects = [];
    /// <summary>
    /// Hits for each lock-on tier, with tier 1 at index 0.
    /// </summary>
    private readonly int[] m_EnemyShotTiers = new int[LockOnTiers];
    private readonly int[] m_EnemyShotTiersCheckpoint = new int[LockOnTiers];

    [Authored] private DefaultScoreValues m_DefaultScoreValues = null!;
    [Authored] private SpeedIncrementData m_SpeedMeterData = null!;
    [Authored] private SceneObject? m_SpeedEffectsRoot;

    /// <summary>Below 0: as high as the table goes.</summary>
    [Authored] private int m_MaxMultiplierLevel = -1;

    /// <summary>The level that the meter returns to after a dash.</summary>
    private int m_OldSpeedMeter;
    private int m_ScoreAtCheckpoint;

    public int LevelScore { get; private set; }

    /// <summary>The saved high score as it was when the level started.</summary>
    public int LevelHighScore { get; set; }

    public int SpeedMeterLevel { get; private set; }

    public int Multiplier => m_SpeedMeterData[SpeedMeterLevel].Multiplier;

    /// <summary>The hero's speed is the level's least speed times this.</summary>
    public float SpeedScalar => m_SpeedMeterData[SpeedMeterLevel].SpeedFraction;

    public SpeedIncrementData SpeedMeterData => m_SpeedMeterData;

    public IReadOnlyList<int> EnemyShotTiers => m_EnemyShotTiers;

    public int MaxMultiplier
    {
        // An active ComboIncrease replaces the level's own limit without overwriting it, so that
        // limit applies again once the boost is gone.
        get => BoostManager.Active<ComboIncrease>() is { } boost ? boost.MaxMultiplierLevel : m_MaxMultiplierLevel;
        set
        {
            m_MaxMultiplierLevel = WithinTable(value);
            Game.HudSetMaxMultiplierShown(m_MaxMultiplierLevel);
        }
    }

    /// <summary>The highest "X" that the hero reaches without a boost.</summary>
    public int HighestUnboostedFactor => WithinTable(m_MaxMultiplierLevel) + 1;

    /// <summary>The last level of the meter whose multiplier is allowed.</summary>
    public int MaxSpeedMeter
    {
        // Climbs while the next level's multiplier is still allowed, which expects multipliers
        // that do not fall along the table. With multipliers 0, 0, 1, 1, 2 and a maximum of 1 the
        // answer is level 3. Level 0 is allowed without a check.
        get
        {
            int level = 0;
            while (level < m_SpeedMeterData.Count - 1 && m_SpeedMeterData[level + 1].Multiplier <= MaxMultiplier)
            {
                level++;
            }

            return level;
        }
    }

    private static GameController Game => GameController.Instance;

    /// <summary>Answers the points that were added.</summary>
    public int AddScore(float percentage)
    {
        int outfitValue = CharacterManager.Instance.CurrentCharacter.CurrentScoreBoost;
        // Multiplier is a level, which the table turns into a factor. Fractions round up: an
        // outfit value of 25 at 50 percent and factor 1.5 gives 18.75, so 19 points.
        int points = Maths.CeilToInt(outfitValue * (percentage * 0.01f * m_SpeedMeterData.GetMultiplierLevelValue(Multiplier)));
        SetScore(LevelScore + points);
        QuestManager.LevelQuestLog.LogScorePoints(points);
        return points;
    }

    public int AddCategoryDefaultScore(ScoreAwarder.eCategory category, int tier) => AddScore(m_DefaultScoreValues.GetPercentage(category, tier));

    public void AddSpeedMeter(int value)
    {
        if (value != 0)
        {
            SetSpeedMeter(SpeedMeterLevel + value);
            QuestManager.LevelQuestLog.LogMultiplierReached(Multiplier + 1);
        }
    }

    public void AddCategoryDefaultSpeedMeter(ScoreAwarder.eCategory category) => AddSpeedMeter(m_DefaultScoreValues.GetSpeedBoost(category));

    public void SetScore(int score)
    {
        LevelScore = score;
        Game.HudSetScore(score);
    }

    public void SetSpeedMeter(int level)
    {
        // A dash holds the meter above its maximum; what is gained meanwhile is added to the level that it returns to.
        if (level > MaxSpeedMeter)
        {
            // Adds one step, whatever the size of the gain, and leaves the meter and the HUD as
            // they are. Outside a dash this has no lasting effect, as SetDashSpeed overwrites the
            // field.
            m_OldSpeedMeter++;
            return;
        }

        MoveMeter(Math.Max(level, 0));
        Game.HudSetSpeed(SpeedMeterLevel);
        Game.HudSetMultiplier(Multiplier);
    }

    public void SetDashSpeed(int level)
    {
        // The present level must be stored before the meter moves. The dash level is limited only
        // by the table, not by MaxSpeedMeter, and the HUD is not told.
        m_OldSpeedMeter = SpeedMeterLevel;
        MoveMeter(Maths.Clamp(level, 0, m_SpeedMeterData.Count - 1));
    }

    public void SetOldSpeedMeterLevel()
    {
        ResetSpeedEffects();
        // The cap keeps SetSpeedMeter out of its branch for levels above the maximum, which would
        // leave the meter at dash speed. Entering at 4 with two gains on the way makes 6; with a
        // maximum of 5 the meter returns to 5.
        SetSpeedMeter(Math.Min(m_OldSpeedMeter, MaxSpeedMeter));
    }

    public void AddEnemyShotTier(int tier)
    {
        // Tiers outside 1 to 3 are ignored, among them the -1 of an award without a tier.
        if (tier is >= 1 and <= LockOnTiers)
        {
            m_EnemyShotTiers[tier - 1]++;
        }
    }

    public void ResetScore()
    {
        m_ScoreAtCheckpoint = 0;
        SetScore(0);
    }

    public void ResetSpeedMeter(bool startOfLevel)
    {
        Game.HudSetMaxMultiplierShown(MaxMultiplier);
        SetSpeedMeter(startOfLevel && BoostManager.Active<SpeedBoost>() != null ? m_MaxMultiplierLevel + 1 : 0);
    }

    public void ResetEnemyShotTiers()
    {
        Array.Clear(m_EnemyShotTiers);
        Array.Clear(m_EnemyShotTiersCheckpoint);
    }

    public void ResetSpeedEffects() => m_SpeedEffects.ForEach(static effect => effect.ResetEffects());

    protected override void OnCreate()
    {
        GetComponentInParent<PlayerController>()!.CharacterActionCallback += OnHeroAction;
        // Replaces the authored -1 with the real top of the table.
        m_MaxMultiplierLevel = WithinTable(m_MaxMultiplierLevel);
        if (m_SpeedEffectsRoot != null)
        {
            m_SpeedEffectsRoot.GetComponentsInChildren(m_SpeedEffects);
        }
    }

    /// <summary>
    /// Negative values and values above the last row's multiplier become that top: with a top of 4,
    /// both -1 and 7 give 4, while 0 and 2 stay.
    /// </summary>
    private int WithinTable(int multiplier)
    {
        int top = m_SpeedMeterData[m_SpeedMeterData.Count - 1].Multiplier;
        return multiplier >= 0 && multiplier <= top ? multiplier : top;
    }

    private void MoveMeter(int level)
    {
        int old = SpeedMeterLevel;
        SpeedMeterLevel = level;
        foreach (SpeedLevelEffect effect in m_SpeedEffects)
        {
            // At the maximum the effects are told to react even if the level is unchanged, so a
            // restarting effect plays again there.
            effect.OnLevelChanged(old, level, reactivateOnSameLevel: level == MaxSpeedMeter);
        }
    }

    private void OnHeroAction(PlayerController.eAction action)
    {
        switch (action)
        {
            case PlayerController.eAction.StartLevel:
                // Read before the run can change the record, so the summary compares against the
                // best from before this run.
                LevelHighScore = Game.CurrentLevelField?.PersistentData.HighScore ?? 0;
                ResetScore();
                ResetSpeedMeter(startOfLevel: true);
                ResetEnemyShotTiers();
                break;
            case PlayerController.eAction.Checkpoint:
                m_ScoreAtCheckpoint = LevelScore;
                // Copies the counts into the second array. Sharing one array would let later hits
                // change the snapshot.
                m_EnemyShotTiers.CopyTo(m_EnemyShotTiersCheckpoint, 0);
                break;
            case PlayerController.eAction.Revive:
                // Without a checkpoint in this run the stored score is 0, as ResetScore left it.
                SetScore(m_ScoreAtCheckpoint);

                // A restart too ends with a revive, but it begins the level anew.
                ResetSpeedMeter(startOfLevel: Game.state == GameController.State.Intro);
                m_EnemyShotTiersCheckpoint.CopyTo(m_EnemyShotTiers, 0);
                break;
            case PlayerController.eAction.Death or PlayerController.eAction.LevelComplete or PlayerController.eAction.LevelExit:
                ResetSpeedEffects();
                break;
        }
    }
}
