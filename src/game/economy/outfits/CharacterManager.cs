/*
 * Keeps the list of outfits and switches the hero between them. Each switch ends in
 * ChangeCharacter, which stores the choice in the progress and calls Dress. Dress raises
 * m_CharacterChangePending, and OnCharacterChangeComplete lowers it and runs what waits in
 * m_ChangeOutfitCallback. While it is up, SetCharacter waits in that field, and NextCharacter and
 * PreviousCharacter return false.
 */
namespace Zimbler.Economy;

/// <summary>The roster of outfits, and which of them the hero wears.</summary>
public sealed partial class CharacterManager : SceneSingleton<CharacterManager>
{
    [Authored] private string m_DefaultCharacterID = "";
    [Authored] private CharacterData[] m_CharacterList = [];

    private int m_CharacterIndex;
    private bool m_CharacterChangePending;
    /// <summary>
    /// One slot, for a waiting switch as well as for the callback of ChangeOutfit: a later
    /// assignment replaces the earlier one.
    /// </summary>
    private Action? m_ChangeOutfitCallback;

    public IReadOnlyList<CharacterData> Characters => m_CharacterList;

    public string DefaultCharacterID => m_DefaultCharacterID;

    public CharacterData CurrentCharacter => m_CharacterList[m_CharacterIndex];

    public int CharacterIndex => m_CharacterIndex;

    public int CharacterListLength => m_CharacterList.Length;

    /// <summary>-1 when none is ready.</summary>
    public int ReadyToUpgradeCharacterIndex => Array.FindIndex(m_CharacterList, outfit => outfit.ReadyToLevelUp);

    public bool AnyNewCostumes => Array.Exists(m_CharacterList, outfit => outfit.Unlocked && outfit.IsNew);

    /// <summary>
    /// An unknown name becomes index -1 and so null, without the error that the overload below
    /// logs.
    /// </summary>
    public CharacterData? GetCharacter(string? name) => m_CharacterList.ElementAtOrDefault(IndexOf(name));

    public CharacterData? GetCharacter(int index)
    {
        CharacterData? outfit = m_CharacterList.ElementAtOrDefault(index);
        if (outfit == null)
        {
            Logger.Error("[CharacterManager] Invalid Index to get character from list.");
        }

        return outfit;
    }

    /// <summary>Locked or not. While clothing is loading, the last switch that was asked for waits for it.</summary>
    public void SetCharacter(int index)
    {
        if (GetCharacter(index) == null)
        {
            return;
        }

        if (m_CharacterChangePending)
        {
            m_ChangeOutfitCallback = () => ChangeCharacter(index);
        }
        else
        {
            ChangeCharacter(index);
        }
    }

    public void SetCharacter(string name)
    {
        // Passes over unknown names and the outfit that is already current; the overload that
        // takes an index dresses the current one again.
        if (IndexOf(name) is var index and >= 0 && index != m_CharacterIndex)
        {
            SetCharacter(index);
        }
    }

    /// <summary>Whether a switch to the next unlocked outfit has begun.</summary>
    public bool NextCharacter() => SwitchToNearestUnlocked(step: 1);

    public bool PreviousCharacter() => SwitchToNearestUnlocked(step: -1);

    /// <summary>Puts on the look that is picked for an outfit, without making that outfit the current one.</summary>
    public void ChangeOutfit(int index, Action? callback)
    {
        if (GetCharacter(index) is { } outfit)
        {
            // Stored before Dress, which completes at once when there is no model and would
            // otherwise find no callback to run.
            m_ChangeOutfitCallback = callback;
            Dress(outfit);
        }
    }

    /// <summary>
    /// Leaves EverSelected alone, so outfits never worn show up in AnyNewCostumes afterwards.
    /// </summary>
    public void UnlockAllCharacters() => Array.ForEach(m_CharacterList, outfit => outfit.UnlockOutfit());

    public void UnlockAllCostumes() => ForEachUnlocked(outfit => outfit.SetCostumeLevelToMax());

    /// <summary>
    /// Adds the whole threshold on top of the XP there is, up to MaxXP: 30 XP with a threshold of
    /// 100 becomes 130. The level itself stays, and has still to be bought.
    /// </summary>
    public void CompleteCurrentOutfitLevel() => ForEachUnlocked(outfit => outfit.RewardXP(outfit.XPForNextLevel));

    protected override void OnCreate()
    {
        base.OnCreate();
        Array.ForEach(m_CharacterList, outfit => GameProgress.Instance.GetCharacterUserData(outfit.DefaultCostume));
    }

    protected override void OnStart()
    {
        UnlockDefaultCharacter();
        if (m_AvatarCamera != null)
        {
            m_AvatarCamera.Enabled = false;
        }
    }

    private int IndexOf(string? name) => Array.FindIndex(m_CharacterList, outfit => outfit.DefaultCostume == name);

    private void ForEachUnlocked(Action<CharacterData> action) => Array.ForEach(Array.FindAll(m_CharacterList, outfit => outfit.Unlocked), action);

    private void UnlockDefaultCharacter()
    {
        // Does nothing when the outfit is unlocked already or the id is not in the list, so both
        // OnStart and BootCharacter can call it. OnSelect keeps the default from counting as new.
        if (GetCharacter(m_DefaultCharacterID) is { Unlocked: false } outfit)
        {
            outfit.UnlockOutfit();
            outfit.OnSelect();
        }
    }

    private bool SwitchToNearestUnlocked(int step)
    {
        // Stops at the ends of the list and doesn't go round. From index 1 of 4 with 2 locked, a
        // step of 1 reaches 3; from 3 it returns false.
        for (int index = m_CharacterIndex + step; !m_CharacterChangePending && index >= 0 && index < CharacterListLength; index += step)
        {
            if (m_CharacterList[index].Unlocked)
            {
                ChangeCharacter(index);
                return true;
            }
        }

        return false;
    }

    private void ChangeCharacter(int index)
    {
        // Set first, because CurrentCharacter reads it in the lines below. Dress comes last, since
        // it can run a waiting callback at once, which should find the index and the stored id
        // already changed.
        m_CharacterIndex = index;
        GameProgress.Instance.CurrentCharacterID = CurrentCharacter.DefaultCostume;
        CurrentCharacter.OnSelect();
        Dress(CurrentCharacter);
    }

    /// <summary>How an outfit is framed in a portrait.</summary>
    public sealed class WindowDisplayData
    {
        [Authored] private Vector2 m_FocalPoint;
        [Authored] private float m_Scale;
        [Authored] private float m_Rotation;

        public Vector2 FocalPoint => m_FocalPoint;

        public float Scale => m_Scale;

        public float Rotation => m_Rotation;
    }
}
