/*
 * Shows the missions of the map's current sector and opens or closes their list. OnFrame polls the
 * map and calls RefreshQuests when the sector, view or lock state differs from what was last
 * shown; OnEnable forgets the sector, so that the next poll finds a change. RefreshQuests goes on
 * to ShowMissions or ShowWhyLocked, which drive the HUD and fill the rows. It also stores in
 * m_Leads whether a click on the icon leads anywhere, and ShowPopup picks the destination. While
 * the list is open the map's swiping is off, and whatever closes the list must turn it on again.
 */
using View = Zimbler.Hub.PlanetMenuController.View;

namespace Zimbler.Quests;

/// <summary>The missions of the sector that the map shows: a line beside the quest icon, and the list that the icon opens.</summary>
public sealed partial class LevelSelectQuestsUI : Component
{
    private readonly List<QuestListItem> m_QuestListItems = [];

    [Authored] private NavigationHUD m_NavigationHUD = null!;

    /// <summary>The quest icon and its guide.</summary>
    [Authored] private Button[] m_Icons = [];
    [Authored] private QuestProgressPopup m_ProgressPopup = null!;
    [Authored] private Label m_QuestInfoText = null!;
    [Authored] private Label m_MoreInfoText = null!;
    [Authored] private QuestListItem m_ListItemTemplate = null!;
    [Authored] private Transform[] m_ListItemParents = [];
    [Authored] private SceneObject m_InputBlocker = null!;

    private Sector? m_Sector;
    private View m_View;
    /// <summary>
    /// The lock state at the last refresh, so that an unlock redraws the panel even while the map
    /// stays put.
    /// </summary>
    private bool m_WasLocked;
    private int m_TotalQuests;
    private int m_QuestCount;

    /// <summary>Since the map came to this sector.</summary>
    private bool m_HasListed;

    /// <summary>A click on the icon opens something.</summary>
    private bool m_Leads;

    public bool HasUncollectedQuests { get; set; }

    /// <summary>The icon also calls for prizes that were left behind when the map moved on.</summary>
    public bool IconCalls => HasUncollectedQuests || SectorLeftBehind != null;

    public bool IsOpen { get; private set; }

    public bool CurrentPlanetIsUnlocked => m_Sector is { Planet.PersistentData.PlanetUnlocked: true };

    public bool CurrentSectorIsUnlocked => CurrentPlanetIsUnlocked && m_Sector!.PersistentData.SectorUnlocked;

    private static bool IsNarrow => Screen.Orientation == ScreenOrientation.Portrait;

    private bool HasMissionsToList => CurrentSectorIsUnlocked && !m_Sector!.AllBonusMissionsRewardCollected;

    private static PlanetMenuController Map => PlanetMenuController.Instance;

    /// <summary>
    /// Searched anew at each read, through the sectors of every planet in the system; the first
    /// with a complete current mission wins. The sector on show is not left out, so ShowPopup
    /// checks HasUncollectedQuests before it travels.
    /// </summary>
    private static Sector? SectorLeftBehind => Map.CurrentSector.Planet.SolarSystem.SelectMany(planet => planet).FirstOrDefault(
        sector => sector.PersistentData.SectorUnlocked && QuestManager.Instance.GetCurrentQuestsForSector(sector).Exists(mission => mission.IsComplete));

    public QuestListItem GetQuestListItem(int slot) => m_QuestListItems[slot];

    public void SetQuestInfoTextBig(string text) => m_MoreInfoText.Text = text;

    public void SetQuestInfoTextSmall(string text) => m_QuestInfoText.Text = text;

    public void RefreshQuests(bool unlockInput)
    {
        m_InputBlocker.SetActive(!unlockInput);
        if (m_Sector == null)
        {
            return;
        }

        m_WasLocked = !CurrentSectorIsUnlocked;
        if (m_WasLocked)
        {
            ShowWhyLocked(m_Sector);
        }
        else
        {
            ShowMissions(m_Sector);
        }

        // Keep these conditions in step with the cases in ShowPopup: one that is added only there
        // would leave the icon without a response to clicks.
        m_Leads = HasMissionsToList || SectorLeftBehind != null || LevelManager.Instance.SectorIsForceLocked(m_Sector);
    }

    public void RefreshQuests(Action? callback)
    {
        RefreshQuests(unlockInput: false);
        // Only a count equal to CurrentSectorMissions plays the new-quest step; with any other
        // count the callback still runs.
        if (m_QuestCount == QuestManager.CurrentSectorMissions)
        {
            m_NavigationHUD.DoNewQuest();
        }

        callback?.Invoke();
    }

    [Callable]
    public void ShowPopup()
    {
        if (m_NavigationHUD.TryQuestIconClickOverride() || m_Sector == null)
        {
            return;
        }

        // The force lock is tested first, so its notice wins even when prizes wait in another
        // sector. Swiping stays off until the popup calls back.
        if (LevelManager.Instance.SectorIsForceLocked(m_Sector))
        {
            Map.AllowSwiping = false;
            UIManager.Instance.Push<ComingSoonPopup>()?.InitialSetup(lShowWellDone: false, () => Map.AllowSwiping = true);
        }
        else if (!HasUncollectedQuests && (m_HasListed || !HasMissionsToList) && SectorLeftBehind is { } left)
        {
            // The first click shows what this sector asks for. The next follows the call.
            Map.TravelTo(left, ShowPopup);
        }
        else if (HasMissionsToList)
        {
            (IsOpen, m_HasListed, Map.AllowSwiping) = (true, true, false);
            if (IsNarrow)
            {
                Map.OnClickCloseInfo();
            }

            m_NavigationHUD.DoQuestIn();
        }
    }

    [Callable]
    public void HidePopup()
    {
        (IsOpen, Map.AllowSwiping) = (false, true);
        m_NavigationHUD.DoQuestOut();
    }

    /// <summary>A tall window has no room for the list and a level's card.</summary>
    public void GiveWayToACard()
    {
        if (IsOpen && IsNarrow)
        {
            HidePopup();
        }
    }

    protected override void OnCreate() => m_QuestListItems.AddRange(m_ListItemParents.Select(slot => m_ListItemTemplate.Copy(slot)));

    protected override void OnEnable() => (m_Sector, m_View) = (null, View.None);

    /// <summary>
    /// A disable closes the list without HidePopup, so the swiping that ShowPopup turned off is
    /// given back here. The test of Map covers a teardown in which the map went first.
    /// </summary>
    protected override void OnDisable()
    {
        if (m_IsWaiting)
        {
            EndSequence();
        }

        // The animator forgets that the list was in.
        if (IsOpen && Map != null)
        {
            Map.AllowSwiping = true;
        }

        IsOpen = false;
    }

    protected override void OnFrame()
    {
        // The last comparison is true on a change, because m_WasLocked holds the opposite sense:
        // locked before and unlocked now is true == true and refreshes, while still locked is true
        // == false and does not.
        if (Map != null && (Map.CurrentSector != m_Sector || Map.CurrentView != m_View || m_WasLocked == CurrentSectorIsUnlocked))
        {
            // Must come before m_Sector is overwritten, or the comparison would always hold. A
            // change of view alone keeps the flag; a new sector clears it.
            m_HasListed &= Map.CurrentSector == m_Sector;
            (m_Sector, m_View) = (Map.CurrentSector, Map.CurrentView);
            RefreshQuests(unlockInput: !IsCollecting);
        }

        bool leads = m_Leads || m_NavigationHUD.WaitsForQuestIcon;
        foreach (Button icon in m_Icons)
        {
            icon.Interactable = leads;
        }
    }

    private void ShowMissions(Sector sector)
    {
        IReadOnlyList<Quest> all = QuestManager.Instance.GetAllQuestsForSector(sector);
        HasUncollectedQuests = all.Any(mission => mission is { IsComplete: true, RewardCollected: false });
        m_NavigationHUD.PlayUncollectedQuests(IconCalls);

        (int collected, int need) = (sector.NumSectorMissionsRewardCollected, sector.NumMissionsToUnlockNext);
        bool bonus = collected >= need;
        if (bonus)
        {
            m_ProgressPopup.SetAsBonusQuests();
        }
        else
        {
            m_ProgressPopup.SetAsNormalQuests(sector.Index);
        }

        // With 5 missions and 3 needed, 2 collected shows as 2 of 3. The third switches to bonus
        // and shows 0 of 2, the fourth 1 of 2.
        m_TotalQuests = bonus ? all.Count - need : need;
        m_ProgressPopup.SetProgress(bonus ? collected - need : collected, m_TotalQuests);
        SetQuestInfoTextSmall(m_ProgressPopup.CountLine);

        List<Quest> current = QuestManager.Instance.GetCurrentQuestsForSector(sector);
        m_QuestCount = current.Count;
        if (m_QuestCount == 0 || m_View == View.Galaxy || Map.ForceNoInfo)
        {
            m_NavigationHUD.DoNoInfo();
        }
        else
        {
            m_NavigationHUD.DoQuestInfo();
        }

        foreach ((int slot, QuestListItem row) in m_QuestListItems.Index())
        {
            row.SceneObject.SetActive(slot < m_QuestCount);
            if (slot < m_QuestCount)
            {
                row.Initialize(current[slot], this, slot, bonus);
            }
        }
    }

    private void ShowWhyLocked(Sector sector)
    {
        // The argument is also an assignment: it clears the flag, and the icon does not call from
        // a locked sector even if another one holds prizes.
        m_NavigationHUD.PlayUncollectedQuests(HasUncollectedQuests = false);
        // In the galaxy view a locked planet still says why, but a locked sector on an unlocked
        // planet shows nothing.
        if (Map.ForceNoInfo || (CurrentPlanetIsUnlocked && m_View == View.Galaxy))
        {
            m_NavigationHUD.DoNoInfo();
            return;
        }

        m_NavigationHUD.DoMoreInfo();
        SetQuestInfoTextBig(Texts.Of(LevelManager.Instance.SectorIsForceLocked(sector) ? LocalisationEnum.ComingSoon : LocalisationEnum.CompletePreviousSectorMissions));
    }
}
