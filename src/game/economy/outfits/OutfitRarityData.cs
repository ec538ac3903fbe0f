namespace Zimbler.Economy;

/// <summary>A rarity of outfits, with the table of levels that they climb.</summary>
public sealed class OutfitRarityData : Asset
{
    [Authored] private eCostumeRarity m_Rarity;
    [Authored] private InspectorLocalisation m_RarityName;
    [Authored] private int m_DuplicateXPPercentage;
    [Authored] private OutfitLevelData[] m_Levels = [];

    /// <summary>How hard an outfit is to come by.</summary>
    public enum eCostumeRarity
    {
        Common,
        Uncommon,
        Rare,
        Epic,
    }

    public eCostumeRarity Rarity => m_Rarity;

    public string RarityName => m_RarityName.LocalisedText;

    public float DuplicateXPFraction => m_DuplicateXPPercentage / 100f;

    public int TotalLevels => m_Levels.Length;

    /// <summary>What the last level-up asks for: more would be of no use.</summary>
    public int MaxXP => TotalLevels < 2 ? 0 : m_Levels[^2].XPRequired;

    public static string GetRarityLocalisation(eCostumeRarity rarity) => rarity switch
    {
        eCostumeRarity.Common => Texts.Of(LocalisationEnum.Rarity_D),
        eCostumeRarity.Uncommon => Texts.Of(LocalisationEnum.Rarity_C),
        eCostumeRarity.Rare => Texts.Of(LocalisationEnum.Rarity_B),
        eCostumeRarity.Epic => Texts.Of(LocalisationEnum.Rarity_A),
        _ => "",
    };

    /// <param name="index">One less than the level.</param>
    public OutfitLevelData GetLevelData(int index)
    {
        if (index >= 0 && index < TotalLevels)
        {
            return m_Levels[index];
        }

        Logger.Warning($"[OutfitRarityData] Index {index} is out of range returning blank OutfitLevelData.");
        return default;
    }

    public int GetLevelFromXP(int xp) => Array.FindIndex(m_Levels, level => level.XPRequired > xp) is var index and >= 0 ? index + 1 : TotalLevels;

    public struct OutfitLevelData
    {
        [Authored] private int m_ScoreValue;
        [Authored] private int m_UpgradeCost;
        [Authored] private int m_XPRequired;
        [Authored] private bool m_UpgradeCostume;

        /// <summary>What every award of a run is multiplied by.</summary>
        public readonly int ScoreValue => m_ScoreValue;

        /// <summary>The coins that the step to the next level costs.</summary>
        public readonly int UpgradeCost => m_UpgradeCost;

        /// <summary>The XP, counted from level 1, at which that step can be taken.</summary>
        public readonly int XPRequired => m_XPRequired;

        /// <summary>Whether reaching this level unlocks the next look.</summary>
        public readonly bool UpgradeCostume => m_UpgradeCostume;
    }
}
