using System.Globalization;

namespace Zimbler.Economy;

public sealed partial class CharacterManager
{
    // XP and levels. XP is never spent: a level can be bought once the total has reached its threshold.
    public sealed partial class CharacterData
    {
        public int Level => UserData.OutfitLevel;

        public int XP => UserData.XP;

        public OutfitRarityData.OutfitLevelData CurrentLevelData => RarityData.GetLevelData(Level - 1);

        public int XPForNextLevel => CurrentLevelData.XPRequired;

        public int UpgradeCost => CurrentLevelData.UpgradeCost;

        public int CurrentScoreBoost => CurrentLevelData.ScoreValue;

        public bool ReachedMaxLevel => Level >= RarityData.TotalLevels;

        public bool ReadyToLevelUp => !ReachedMaxLevel && XP >= XPForNextLevel;

        public float CurrentLevelProgress => Maths.Clamp01(GetLevelData().Completion);

        /// <summary>What winning this outfit again gives.</summary>
        public int DuplicateXP => Maths.CeilToInt(GetLevelData().RelativeXPToNextLevel * RarityData.DuplicateXPFraction);

        public int GetXPRequired(int level) => RarityData.GetLevelData(level - 1).XPRequired;

        public LevelData GetLevelData() => GetLevelData(Level, XP);

        public LevelData GetLevelData(int level, int xp)
        {
            int start = level > 1 ? GetXPRequired(level - 1) : 0;
            return new LevelData(level, xp, xp - start, GetXPRequired(level) - start);
        }

        public void RewardXP(int amount) => UserData.XP = (int)Math.Min((long)XP + amount, RarityData.MaxXP);

        public void RewardDuplicateOutfit() => RewardXP(DuplicateXP);

        public void IncrementRunsSinceLevelUp() => UserData.RunsSinceLevelUp++;

        /// <summary>A gift of levels. It unlocks their looks, but leaves the pick alone.</summary>
        public void RewardLevelUp(int level)
        {
            if (Level >= level)
            {
                return;
            }

            int looks = Enumerable.Range(Level, level - Level).Count(entry => RarityData.GetLevelData(entry).UpgradeCostume);
            UserData.Unlocked = true;
            UserData.XP = GetXPRequired(level - 1);
            UserData.OutfitLevel = level;
            UserData.CostumeLevel = Math.Min(UserData.CostumeLevel + looks, LastCostume);
        }

        /// <summary>The player's level-up. The caller has seen that it is ready, and has taken the price.</summary>
        public void LevelUpOutfit(Action? onLevelUp, Action? onCostumeUp)
        {
            if (ReachedMaxLevel)
            {
                Logger.Warning($"[CharacterData] Trying to level up {DefaultCostume} character but it is at max level.");
                return;
            }

            UserData.OutfitLevel++;
            KestraneMetrics.LogEventWithParameters("OutfitLevelUp", new()
            {
                ["OutfitXPLevel"] = Level.ToString(CultureInfo.InvariantCulture),
                ["OutfitName"] = DefaultCostume,
                ["RunsToLevelUp"] = UserData.RunsSinceLevelUp.ToString(CultureInfo.InvariantCulture),
            });
            QuestManager.Instance.OnCostumeUpgrade(this);
            UserData.RunsSinceLevelUp = 0;
            onLevelUp?.Invoke();
            if (CurrentLevelData.UpgradeCostume)
            {
                LevelUpCostume(onCostumeUp);
            }
        }

        /// <summary>What an XP bar shows. The relative figures count from the start of the level.</summary>
        public readonly record struct LevelData(int Level, int XP, int RelativeXP, int RelativeXPToNextLevel)
        {
            /// <summary>Above 1 when there is more XP than the level needs.</summary>
            public float Completion => RelativeXPToNextLevel > 0 ? (float)RelativeXP / RelativeXPToNextLevel : 1f;
        }
    }
}
