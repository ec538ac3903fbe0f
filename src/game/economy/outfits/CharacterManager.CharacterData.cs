/*
 * Describes one outfit and steps through its looks. The authored fields are only read here; what
 * changes is kept in the CharacterUserData that UserData finds under the first look's name. Two
 * indices into m_Costumes matter there: CostumeLevel, the highest look unlocked, and
 * CurrentCostume, the one picked. The methods here change only that record; the model changes when
 * CharacterManager dresses it in CurrentCostume.
 */
namespace Zimbler.Economy;

public sealed partial class CharacterManager
{
    /// <summary>One outfit: what it is, and which of its looks (costumes) the player has and wears.</summary>
    public sealed partial class CharacterData
    {
        [Authored] private CharacterHandler m_CharacterBase = null!;
        [Authored] private AnimationManager m_AnimationManager = null!;
        [Authored] private Transform? m_CharacterWindowPosition;
        [Authored] private InspectorLocalisation m_LocalisedName;

        /// <summary>In the order in which they are unlocked.</summary>
        [Authored] private CostumeData[] m_Costumes = [];
        [Authored] private Sprite? m_CharacterIcon;

        /// <summary>Left out: the outfit's own icon.</summary>
        [Authored] private Sprite? m_SelectionIconSprite;
        [Authored] private BoostID? m_BoostType;
        [Authored] private Sprite? m_PowerIcon;
        [Authored] private string m_ProjectileUsed = "";
        [Authored] private OutfitRarityData m_OutfitRarityData = null!;

        public CharacterHandler CharacterBase => m_CharacterBase;

        public AnimationManager AnimationManager => m_AnimationManager;

        public Transform? CharacterWindowPosition => m_CharacterWindowPosition;

        public string DisplayName => m_LocalisedName.LocalisedText;

        public Sprite? CharacterIcon => m_CharacterIcon;

        public Sprite? SelectionIconSprite => m_SelectionIconSprite ?? m_CharacterIcon;

        public BoostID? BoostType => m_BoostType;

        public Sprite? PowerIcon => m_PowerIcon;

        public string ProjectileUsed => m_ProjectileUsed;

        public OutfitRarityData RarityData => m_OutfitRarityData;

        public OutfitRarityData.eCostumeRarity Rarity => RarityData.Rarity;

        public string RarityName => RarityData.RarityName;

        public bool Unlocked => UserData.Unlocked;

        /// <summary>
        /// True until OnSelect has run once, whether the outfit is unlocked or not.
        /// </summary>
        public bool IsNew => !UserData.EverSelected;

        public IReadOnlyList<CostumeData> Costumes => m_Costumes;

        /// <summary>The first look's name, which is also the outfit's id.</summary>
        public string DefaultCostume => GetCostumeName(0);

        public string CurrentMaxCostume => GetCostumeName(UserData.CostumeLevel);

        public string FinalCostume => GetCostumeName(LastCostume);

        public string CurrentCostume
        {
            get
            {
                // Reading can write: with 3 looks, a stored pick of 5 becomes 2 in the progress. A
                // negative pick is read as 0 but stays stored as it is. With no looks at all
                // nothing is written.
                if (LastCostume >= 0 && UserData.CurrentCostume > LastCostume)
                {
                    UserData.CurrentCostume = LastCostume;
                }

                return GetCostumeName(Math.Max(UserData.CurrentCostume, 0));
            }
        }

        /// <summary>Looked up at each use, because a reload of the saves replaces it.</summary>
        public CharacterUserData UserData => GameProgress.Instance.GetCharacterUserData(DefaultCostume);

        /// <summary>
        /// With no looks this is -1, so the range check in GetCostumeName then rejects every index.
        /// </summary>
        private int LastCostume => m_Costumes.Length - 1;

        /// <summary>
        /// An index outside the list and a look without a name both give an empty string, so
        /// callers need no check of their own.
        /// </summary>
        public string GetCostumeName(int index) => index >= 0 && index <= LastCostume ? m_Costumes[index].Costume ?? "" : "";

        /// <summary>
        /// Uses the stored pick directly, without the correction in CurrentCostume. A pick outside
        /// the list, or a look without tags, counts as not having the tag.
        /// </summary>
        public bool HasTag(eTags tag) => m_Costumes.ElementAtOrDefault(UserData.CurrentCostume)?.Tags?.Contains(tag) == true;

        public void UnlockOutfit()
        {
            if (!Unlocked)
            {
                UserData.Unlocked = true;
            }
        }

        public void OnSelect() => UserData.EverSelected = true;

        public void SetCostumeLevelToMax() => UserData.CostumeLevel = LastCostume;

        /// <summary>Unlocks the next look and picks it.</summary>
        public void LevelUpCostume(Action? callback)
        {
            // At the last look nothing changes and nothing is called back.
            if (UserData.CostumeLevel < LastCostume)
            {
                // The pick jumps to the new look whatever was worn before: with CostumeLevel 1 and
                // pick 0, both become 2.
                UserData.CurrentCostume = ++UserData.CostumeLevel;
                callback?.Invoke();
            }
        }

        /// <summary>Picks the next unlocked look, round and round. With only one, nothing is called back.</summary>
        public void IncreaseCurrentCostume(Action? callback) =>
            Pick(UserData.CurrentCostume < Math.Min(UserData.CostumeLevel, LastCostume) ? UserData.CurrentCostume + 1 : 0, callback);

        /// <summary>
        /// Steps down, and from the first look goes round to the highest unlocked: with
        /// CostumeLevel 2 the picks run 2, 1, 0, 2.
        /// </summary>
        public void DecreaseCurrentCostume(Action? callback) =>
            Pick(UserData.CurrentCostume > 0 ? UserData.CurrentCostume - 1 : UserData.CostumeLevel, callback);

        public override string ToString() => DefaultCostume;

        /// <summary>
        /// With one look unlocked, both directions arrive at 0 again, so there is no write and no
        /// callback that would dress the hero for nothing.
        /// </summary>
        private void Pick(int costume, Action? callback)
        {
            if (costume != UserData.CurrentCostume)
            {
                UserData.CurrentCostume = costume;
                callback?.Invoke();
            }
        }

        public sealed class CostumeData
        {
            /// <summary>Also the name of the bundle that holds the clothing.</summary>
            public string? Costume;
            public List<eTags>? Tags;
        }
    }
}
