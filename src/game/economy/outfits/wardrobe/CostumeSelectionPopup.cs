/*
 * Puts the unlocked outfits on a rail and keeps track of three places on it: the one worn on
 * entry, the one under the cursor and the one the figure last put on. Initialise has to fill the
 * rail before the buttons mean anything. Turning a page moves the cursor and the card at once
 * through OnPageChanged, while OnSettled dresses the figure. Accept makes the choice final with
 * SetCharacter, Cancel dresses the figure as on entry, and both end in LeaveRoom. SetForced
 * narrows all this to a single upgrade.
 */
namespace Zimbler.Economy;

/// <summary>The wardrobe. The hero on the plinth tries on whatever the player leafs to; what he wears changes only on Accept.</summary>
public sealed partial class CostumeSelectionPopup : IntroOutroPanel
{
    [Authored] private CostumeSelectionItem m_CostumeDisplayTemplate = null!;
    [Authored] private UIAudioSource m_OpenMenuAudioSource = null!;
    [Authored] private UIAudioSource m_CloseMenuAudioSource = null!;
    [Authored] private UIAudioSource m_MoveClickerAudioSource = null!;
    [Authored] private UIAudioSource m_ConfirmAudioSource = null!;
    [Authored] private UIAudioSource m_LockedAudioSource = null!;
    [Authored] private Animator m_PopupAnimator = null!;
    [Authored] private PageList m_HorizontalPageList = null!;
    [Authored] private Button[] m_ForcedAway = [];
    [Authored] private float m_ItemDisplayDelay = 0.1f;
    [Authored] private float m_InitialiseDelay = 1f;

    /// <summary>
    /// Places in this list are not roster indices, since locked outfits are left out. With outfit 1
    /// of 0 to 3 locked, places 0, 1 and 2 hold roster indices 0, 2 and 3.
    /// </summary>
    private readonly List<CostumeSelectionItem> m_DisplayItems = [];
    private CostumeRoom? m_CostumeRoom;
    private Action? m_InteractionCallback;
    private Action? m_CompleteCallback;
    private int m_EntryOutfit;
    private int m_CurrentOutfit;
    /// <summary>
    /// The place whose outfit the figure last put on. OnSettled compares it with m_CurrentOutfit to
    /// see whether there is anything to change.
    /// </summary>
    private int m_LastOutfit;
    private bool m_ForceOutfitUpgrade;

    /// <summary>
    /// Null when the rail is empty or the place lies outside it, so callers have to allow for that.
    /// </summary>
    private CharacterManager.CharacterData? Outfit => m_DisplayItems.ElementAtOrDefault(m_CurrentOutfit)?.Character;

    /// <summary>
    /// AttemptLock stands last, so a press that the first two tests refuse never reaches it. Read
    /// this once per press.
    /// </summary>
    private bool TakesChoice => CurrentState == PanelStates.Active && !m_ForceOutfitUpgrade && UserInputLock.AttemptLock();

    public void Initialise(CostumeRoom? room, Action? onComplete)
    {
        (m_CostumeRoom, m_CompleteCallback) = (room, onComplete);
        m_HorizontalPageList.Clear();
        m_DisplayItems.Clear();
        // Numbered before the filter, so each item keeps its roster index.
        foreach ((int index, var outfit) in CharacterManager.Instance.Characters.Index().Where(entry => entry.Item.Unlocked))
        {
            m_DisplayItems.Add(m_CostumeDisplayTemplate.Copy(m_HorizontalPageList.Transform));
            m_DisplayItems[^1].Initialise(outfit, index);
        }

        // ItemOf gives -1 when the worn outfit is not on the rail, and the first place is taken
        // instead. Both fields start equal, so settling on the entry place changes nothing.
        m_EntryOutfit = m_LastOutfit = Math.Max(ItemOf(CharacterManager.Instance.CharacterIndex), 0);
        SelectItem(m_EntryOutfit);
        foreach ((int place, CostumeSelectionItem item) in m_DisplayItems.Index())
        {
            // The items appear outwards from the entry place. With the default values, that place
            // waits 1 second and one two places away 1.2 seconds.
            item.ActivateDelay(m_InitialiseDelay + (m_ItemDisplayDelay * Math.Abs(place - m_EntryOutfit)));
        }
    }

    /// <summary>It runs once, after the next thing that the player does here.</summary>
    public void SetInteractionCallback(Action? callback) => m_InteractionCallback = callback;

    [Callable]
    public void RunInteractionCallback() => OneShot.Run(ref m_InteractionCallback);

    /// <summary>Turns to an outfit that is ready to level up, and allows nothing but that.</summary>
    public void ForceOutfitUpgrade()
    {
        // Nothing is forced when no outfit on the rail is ready, as the player would then be
        // locked in without a way out.
        if (ItemOf(CharacterManager.Instance.ReadyToUpgradeCharacterIndex) is var place and >= 0)
        {
            m_HorizontalPageList.JumpTo(place);
            SetForced(true);
        }
    }

    /// <summary>
    /// Clears what an earlier visit left behind. SetInteractionCallback and ForceOutfitUpgrade
    /// therefore have to come after the push, or their effect is lost.
    /// </summary>
    public override void OnPushedToStack()
    {
        m_InteractionCallback = null;
        SetForced(false);
        ResetShowCostumeAdNotice();
    }

    public override void OnShow()
    {
        base.OnShow();
        // Trigger drops its calls while the panel is not showing, so the animator gets its whole
        // state again here.
        AnimEvent_UpdateUI();
    }

    [Callable]
    public void ButtonEvent_AcceptButton()
    {
        if (!TakesChoice)
        {
            return;
        }

        if (Outfit is { Unlocked: true })
        {
            // SetCharacter takes the roster index, not the place on the rail.
            CharacterManager.Instance.SetCharacter(m_DisplayItems[m_CurrentOutfit].Index);
            m_ConfirmAudioSource.Play();
            LeaveRoom();
        }
        else
        {
            m_LockedAudioSource.Play();
            UIManager.Instance.Push<TextAlertPopup>()?.InitialSetup(Texts.Of(LocalisationEnum.Wardrobe_Locked), null);
        }

        RunInteractionCallback();
    }

    [Callable]
    public void ButtonEvent_CancelButton()
    {
        if (TakesChoice)
        {
            m_CloseMenuAudioSource.Play();
            // Only the figure has tried on other outfits, so dressing it again is enough to take
            // them back.
            DressFigure(m_DisplayItems.ElementAtOrDefault(m_EntryOutfit)?.Character, upgrade: false);
            DressHeroInPickedLook();
            LeaveRoom();
            RunInteractionCallback();
        }
    }

    [Callable]
    public void ButtonEvent_IncreaseCostume() => TurnLook(shown => Outfit?.IncreaseCurrentCostume(shown));

    [Callable]
    public void ButtonEvent_DecreaseCostume() => TurnLook(shown => Outfit?.DecreaseCurrentCostume(shown));

    protected override void ActiveStateStart() => m_OpenMenuAudioSource.Play();

    protected override void InactiveStateStart() => m_HorizontalPageList.Clear();

    private static void DressFigure(CharacterManager.CharacterData? outfit, bool upgrade)
    {
        if (outfit != null && ShipHubController.Instance != null)
        {
            ShipHubController.Instance.SetZimblerToOutfit(outfit.CurrentCostume, upgrade);
        }
    }

    // A look that was picked or won stays, so the hero of the levels has to put it on like the figure aboard.
    private static void DressHeroInPickedLook()
    {
        CharacterManager outfits = CharacterManager.Instance;
        // Without a loaded handler the left side is null, which also counts as a difference.
        if (outfits.CurrentCharacterHandler?.LoadedOutfitName != outfits.CurrentCharacter.CurrentCostume)
        {
            outfits.SetCharacter(outfits.CharacterIndex);
        }
    }

    private int ItemOf(int rosterIndex) => m_DisplayItems.FindIndex(item => item.Index == rosterIndex);

    /// <summary>
    /// Each start and end of the force passes through here, so the flag, the scrolling and the
    /// buttons cannot drift apart.
    /// </summary>
    private void SetForced(bool forced)
    {
        (m_ForceOutfitUpgrade, m_HorizontalPageList.ManualScrolling) = (forced, !forced);
        Array.ForEach(m_ForcedAway, button => button.Interactable = !forced);
    }

    private void SelectItem(int place)
    {
        m_HorizontalPageList.StartPage = m_CurrentOutfit = place;
        // All are deselected first, so at most one item is selected, and none when the place is
        // outside the rail.
        m_DisplayItems.ForEach(item => item.Deselect());
        m_DisplayItems.ElementAtOrDefault(place)?.Select();
    }

    [Callable]
    private void OnPageChanged(int page)
    {
        m_MoveClickerAudioSource.Play();
        SelectItem(page);

        // At once, and not only when the rail has settled: the price on the button must be that of the outfit which it would buy for.
        AnimEvent_UpdateUI();
        RunInteractionCallback();
    }

    [Callable]
    private void OnSettled()
    {
        // Leafing away and back needs no change of clothes. During the outro a late settling would
        // undo what Cancel has just put on.
        if (m_LastOutfit != m_CurrentOutfit && CurrentState != PanelStates.Outro)
        {
            ChangeOutfit(upgrade: false, refresh: true);
        }
    }

    private void TurnLook(Action<Action> turn)
    {
        if (TakesChoice)
        {
            // The figure and the card change only when the outfit calls this back, not at the
            // press.
            turn(() => ChangeOutfit(upgrade: false, refresh: true));
            RunInteractionCallback();
        }
    }

    private void ChangeOutfit(bool upgrade, bool refresh)
    {
        m_LastOutfit = m_CurrentOutfit;
        Outfit?.OnSelect();
        DressFigure(Outfit, upgrade);
        if (refresh)
        {
            AnimEvent_UpdateUI();
        }
    }

    /// <summary>
    /// The choice has to be made before this call, because the save comes first. With a room, the
    /// completion callback is handed to it; without one, it runs here at once.
    /// </summary>
    private void LeaveRoom()
    {
        KestraneSaveFile.Instance.Save();
        m_HorizontalPageList.ManualScrolling = false;
        if (m_CostumeRoom != null)
        {
            m_CostumeRoom.DeactivateRoom(m_CompleteCallback);
        }
        else
        {
            m_CompleteCallback?.Invoke();
        }

        PanelOutro();
    }
}
