/*
 * Makes an outfit out of any name on demand. A CharacterData keeps only its id, and reads and
 * writes level, XP and the unlocked flag through the record in GameProgress, so two objects for
 * one name agree.
 */
namespace Zimbler.Economy;

// Stands in for the roster: any name is an outfit of five levels, and rewards reach its saved record.
public partial class CharacterManager
{
    public static CharacterManager Instance { get; } = new();

    /// <summary>
    /// Falls back to Outfits.CurrentCostume when the saved ID is null or empty.
    /// </summary>
    public CharacterData CurrentCharacter => new(GameProgress.Instance.CurrentCharacterID.Value is { Length: > 0 } worn ? worn : Outfits.CurrentCostume);

    /// <summary>
    /// Only a null name gives null; an unknown one still gets an outfit.
    /// </summary>
    public CharacterData? GetCharacter(string? name) => name == null ? null : new CharacterData(name);

    public sealed class CharacterData(string id)
    {
        private const int XPPerLevel = 75;

        public string DisplayName => LocalisationManager.Instance.GetLocalisation($"Outfit_{id}");

        public BoostID? BoostType => id switch
        {
            "GlassKnight" => BoostIDTable.BoostID("Shield"),
            "LanternDiver" => BoostIDTable.BoostID("HiddenPaths"),
            _ => null,
        };


        public bool Unlocked => Record.Unlocked;

        public int Level => Record.OutfitLevel;

        public string DefaultCostume => id;

        public string CurrentCostume => id;

        public int XPForNextLevel => XPPerLevel;

        public bool ReachedMaxLevel => Level >= 5;

        private CharacterUserData Record => GameProgress.Instance.GetCharacterUserData(id);

        public int XP => Record.XP;

        /// <summary>
        /// Whole-number division: 75 / 2 gives 37.
        /// </summary>
        public int DuplicateXP => XPPerLevel / 2;

        public int CurrentScoreBoost => Level;

        public float CurrentLevelProgress => Maths.Clamp01(GetLevelData().Completion);

        /// <summary>
        /// Derived from the length of the id, which gives 0 to 3: "GlassKnight" has 11 letters, so
        /// 12 % 4 is 0, and "LanternDiver" has 12, so it is 1.
        /// </summary>
        public OutfitRarityData.eCostumeRarity Rarity => (OutfitRarityData.eCostumeRarity)((id.Length + 1) % 4);

        public string RarityName => $"{Rarity}";

        public Sprite? CharacterIcon => Content.Load<Sprite>("ui/sprites/zimbler");

        public Sprite? SelectionIconSprite => CharacterIcon;

        public LevelData GetLevelData() => GetLevelData(Level, XP);

        /// <summary>
        /// The level plays no part, as each level costs the same. 30 XP gives 0.4 and 90 gives 1.2,
        /// which CurrentLevelProgress clamps to 1.
        /// </summary>
        public LevelData GetLevelData(int level, int xp) => new(XPPerLevel, (float)xp / XPPerLevel);

        public bool HasTag(eTags tag) => tag == eTags.Green;

        public void UnlockOutfit() => Record.Unlocked = true;

        /// <summary>
        /// Only adds XP; the level changes through RewardLevelUp alone.
        /// </summary>
        public void RewardXP(int amount) => Record.XP += amount;

        public void RewardDuplicateOutfit() => RewardXP(DuplicateXP);

        public void RewardLevelUp(int level) => (Record.Unlocked, Record.OutfitLevel) = (true, level);

        public readonly record struct LevelData(int RelativeXPToNextLevel, float Completion);
    }
}
