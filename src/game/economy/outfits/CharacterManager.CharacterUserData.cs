/*
 * Stores how far the player has come with one outfit: ownership, level, XP and looks. Each
 * property hands its field by reference to the base class's Set, so new code should write through
 * the properties and not the fields. No range is checked here; CharacterData keeps XP and the
 * looks within their limits.
 */
namespace Zimbler.Economy;

public sealed partial class CharacterManager
{
    /// <summary>The player's progress with one outfit.</summary>
    [Version(0, 0, 6)]
    public sealed class CharacterUserData : ProgressRecord
    {
        [Saved, Version(0, 0, 1)] private bool m_Unlocked;
        /// <summary>
        /// Levels count from 1, while CharacterData asks for level data with Level - 1, so the
        /// first level reads entry 0.
        /// </summary>
        [Saved, Version(0, 0, 4)] private int m_OutfitLevel = 1;
        [Saved, Version(0, 0, 2)] private int m_XP;
        [Saved, Version(0, 0, 4)] private int m_CostumeLevel;
        [Saved, Version(0, 0, 4)] private int m_CurrentCostume;
        [Saved, Version(0, 0, 5)] private int m_RunsSinceLevelUp;
        [Saved, Version(0, 0, 6)] private bool m_EverSelected;

        public bool Unlocked
        {
            get => m_Unlocked;
            set => Set(ref m_Unlocked, value);
        }

        public int OutfitLevel
        {
            get => m_OutfitLevel;
            set => Set(ref m_OutfitLevel, value);
        }

        public int XP
        {
            get => m_XP;
            set => Set(ref m_XP, value);
        }

        /// <summary>The index of the highest costume variant that is unlocked.</summary>
        public int CostumeLevel
        {
            get => m_CostumeLevel;
            set => Set(ref m_CostumeLevel, value);
        }

        /// <summary>The index of the variant that the player has picked.</summary>
        public int CurrentCostume
        {
            get => m_CurrentCostume;
            set => Set(ref m_CurrentCostume, value);
        }

        /// <summary>
        /// Goes up by one in IncrementRunsSinceLevelUp; LevelUpOutfit logs it before setting it
        /// back to 0.
        /// </summary>
        public int RunsSinceLevelUp
        {
            get => m_RunsSinceLevelUp;
            set => Set(ref m_RunsSinceLevelUp, value);
        }

        public bool EverSelected
        {
            get => m_EverSelected;
            set => Set(ref m_EverSelected, value);
        }
    }
}
