/*
 * Shows one level with its collected count, the current outfit and the boost buttons, and turns a
 * press into a start, an outfit swap, another popup or a retreat. Initialize hands in the level
 * and two callbacks; being pushed clears what an earlier start left on the play button and sets up
 * the boost buttons. Play, back, swap and ability info first ask TakesChoice, which refuses while
 * the button block is up. The play and hide callbacks are taken out of their fields before they
 * run, so each runs at most once for one Initialize.
 */
namespace Zimbler.Lifecycle;

/// <summary>Presents a level before it is played: its beans, the outfit to wear and the boosts to take along. No road opens it.</summary>
public sealed class StartLevelPopup : UIPanel, IBackButtonHandler
{
    private const float NightFadeSeconds = 1f;

    private static readonly Type[] s_OfferedBoosts = [typeof(CheckpointFlag), typeof(ConstantMagnet), typeof(CoinMultiplier), typeof(Shield)];

    /// <summary>
    /// Optional. Without it ButtonEvent_Play starts the level at once; with it, the level waits for
    /// the animation of a copy.
    /// </summary>
    [Authored] private SceneObject? m_JetpackUsedTemplate;
    [Authored] private SceneObject m_Popup = null!;
    [Authored] private Label m_LevelName = null!;
    [Authored] private CanvasImage m_ZimbleBeanImage = null!;
    [Authored] private Label m_ZimbleBeanCountText = null!;
    [Authored] private Label m_CharacterNameText = null!;
    [Authored] private CanvasImage m_CharacterImage = null!;
    [Authored] private CanvasImage m_CharacterPowerImage = null!;

    /// <summary>The place on the play button from which the jet pack takes off.</summary>
    [Authored] private Transform m_PlayButton = null!;

    /// <summary>Shown once the level is on its way. It stops the back key as well.</summary>
    [Authored] private SceneObject m_ButtonBlock = null!;
    [Authored] private SceneObject m_NightButton = null!;

    private LevelField? m_LevelField;
    private Action? m_PlayGameAction;
    private Action? m_HidePopupAction;
    private Action? m_BoostCallback;
    /// <summary>
    /// While this is set TakesChoice answers false, which stops play, back, outfit swap and ability
    /// info.
    /// </summary>
    private bool m_BoostsOnly;

    /// <summary>The boost buttons get it when they are next set up.</summary>
    public Action? BoostCallback { set => m_BoostCallback = value; }

    private static CharacterManager Outfits => CharacterManager.Instance;

    public void Initialize(LevelField level, Action? play, Action? hide)
    {
        (m_LevelField, m_PlayGameAction, m_HidePopupAction) = (level, play, hide);
        m_LevelName.Text = level.Meta?.LocalisedName ?? "";
        // Hides the parent of the count on a boss level, and so whatever else hangs there. A level
        // without Meta compares as not a boss and keeps its count.
        m_ZimbleBeanCountText.Transform.Parent!.SceneObject.SetActive(level.Meta?.LevelType != LevelType.Boss);
        m_ZimbleBeanImage.Sprite = level.Sector.Planet.CurrencyBType?.UIImage;
        m_ZimbleBeanCountText.Text = Texts.OutOf(level.PersistentData.ZimbleBeansCollectedCount, level.ZimbleBeansInLevel);
        ShowOutfit();
    }

    public void ToggleBoostsOnly(bool boostsOnly) => m_BoostsOnly = boostsOnly;

    public void SetupBoostButton(BoostButton button) => button.SetupButton(m_BoostCallback);

    public override void OnPushedToStack()
    {
        // A start leaves the block up and a jet pack copy under the play button; both must go
        // before the popup can be used again.
        m_ButtonBlock.SetActive(false);
        Generic.DestroyChildren(m_PlayButton);
        OnGainedFocus();
    }

    public override void OnShow() => m_NightButton.SetActive(PlanetMenuController.Instance != null);

    public override void OnGainedFocus()
    {
        m_Popup.SetActive(true);
        List<BoostButton> buttons = [];
        GetComponentsInChildren(buttons, includeInactive: true);
        buttons.ForEach(SetupBoostButton);
        // The callback serves one setup only. When focus returns, after a popup on top has closed
        // for instance, the buttons are set up with null unless BoostCallback was set again.
        m_BoostCallback = null;
    }

    public override void OnLostFocus() => m_Popup.SetActive(false);

    public void OnBack() => ButtonEvent_HidePopup();

    [Callable]
    public void ButtonEvent_Play()
    {
        if (!TakesChoice())
        {
            return;
        }

        // Lives are checked before the jet pack takes off, so a player without any gets the lives
        // popup while the play callback stays in place for another try.
        if (!LivesManager.Instance.HasLives)
        {
            UIManager.Instance.Push<LivesPopup>();
        }
        else if (m_JetpackUsedTemplate == null)
        {
            PlayLevel();
        }
        else
        {
            // The block goes up before the animation starts. From then on TakesChoice refuses, so
            // a second press cannot launch another jet pack, nor can the back key hide the popup
            // during the wait.
            m_ButtonBlock.SetActive(true);
            StartRoutine(PlayAfter(m_JetpackUsedTemplate.Copy(m_PlayButton).GetComponent<Animator>()!));
        }
    }

    /// <summary>The night asks for no life.</summary>
    [Callable]
    public void ButtonEvent_PlayNight()
    {
        // Blocks the other choices during the fade. The level scene is set before the fade, and
        // the game starts only in the callback that the fade is given.
        m_ButtonBlock.SetActive(true);
        GeneratedTrackManager.Instance.SetLevelScene(m_LevelField);
        UIManager.Instance.FadeColour = Colour.White;
        UIManager.Instance.FadeIn(NightFadeSeconds, () => UI.Instance.PlayGame(day: false));
    }

    /// <summary>There is no backing out of the very first level.</summary>
    [Callable]
    public void ButtonEvent_HidePopup()
    {
        if (!TakesChoice() || !GameController.Instance.CheckComplete(0, 0, 0))
        {
            return;
        }

        // Leaving takes back the boosts chosen here: those of the offered types that are active
        // are switched off. OfType drops the nulls of types with no active boost. HidePopup alone
        // does not do this.
        foreach (BoostBase boost in s_OfferedBoosts.Select(BoostManager.Instance.GetActiveBoost).OfType<BoostBase>())
        {
            BoostManager.Instance.ToggleBoost(boost, false);
        }

        HidePopup();
    }

    [Callable]
    public void ButtonEvent_SwapCharacter(bool forward)
    {
        // The outfit is drawn again only when the manager reports a change.
        if (TakesChoice() && (forward ? Outfits.NextCharacter() : Outfits.PreviousCharacter()))
        {
            ShowOutfit();
        }
    }

    [Callable]
    public void ButtonEvent_ShowAbilityInfo()
    {
        if (!TakesChoice())
        {
            return;
        }

        if (Outfits.CurrentCharacter.BoostType is not { } power)
        {
            Logger.Error("[LevelSelectedPopup] Ability Icon is available but no power has been assigned to the outfit.");
        }
        else if (BoostManager.Instance.GetBoost(power) is { } boost)
        {
            UIManager.Instance.Push<AbilityPopup>()?.InitialSetup(boost);
        }
    }

    /// <summary>
    /// Emptying the field before the call means that a repeated or re-entrant call finds null and
    /// cannot start the level twice.
    /// </summary>
    public void PlayLevel()
    {
        (Action? play, m_PlayGameAction) = (m_PlayGameAction, null);
        if (play == null)
        {
            Logger.Error("[StartLevelPopup] Unable to start next level as callback is null.");
            // Nothing will start, so the buttons are freed again; otherwise the popup would stay
            // stuck behind its block.
            m_ButtonBlock.SetActive(false);
        }

        play?.Invoke();
    }

    public void HidePopup()
    {
        (Action? hide, m_HidePopupAction) = (m_HidePopupAction, null);
        PopThen(hide);
    }

    /// <summary>
    /// The order matters: with the block up no input lock is attempted, but in boosts-only mode the
    /// attempt is still made before the answer is false.
    /// </summary>
    private bool TakesChoice() => !m_ButtonBlock.ActiveSelf && UserInputLock.AttemptLock() && !m_BoostsOnly;

    private IEnumerator<Wait> PlayAfter(Animator jetpack)
    {
        // The animator is evaluated first so that GetState describes the state now playing, whose
        // length sets the wait.
        jetpack.Evaluate();
        yield return Wait.RealSeconds(jetpack.GetState().Length);
        PlayLevel();
    }

    private void ShowOutfit()
    {
        CharacterManager.CharacterData outfit = Outfits.CurrentCharacter;
        m_CharacterNameText.Text = outfit.DisplayName;
        m_CharacterImage.Sprite = outfit.CharacterIcon;
        m_CharacterPowerImage.Sprite = outfit.PowerIcon;
        // An outfit without a power icon hides the icon's parent too, and does not leave an empty
        // frame.
        m_CharacterPowerImage.Transform.Parent!.SceneObject.SetActive(outfit.PowerIcon != null);
    }
}
