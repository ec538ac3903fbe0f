/*
 * Shows a level's token in one of four states, with its number or play arrow, its mission stars
 * and its clips. Init has to come before selection, since it stores the level whose saved record
 * decides between active and complete. SetState goes through Show, which switches the objects, and
 * also draws a new delay for the fidget that OnFrame counts down while the active token is
 * showing.
 */
namespace Zimbler.Hub;

/// <summary>The token of a level, with the stars of its missions. The one to play next fidgets.</summary>
public sealed class LevelCounter : Component
{
    private const string InClip = "Token_In";

    [Authored] private SceneObject m_ActiveToken = null!, m_InactiveToken = null!, m_CompleteToken = null!, m_SelectedToken = null!;
    [Authored] private CounterNumber m_Number = null!;
    [Authored] private ClipPlayer m_CounterAnimation = null!;
    [Authored] private string[] m_TweakAnimations = [];
    [Authored] private float m_MinTimeBetweenTweaks, m_MaxTimeBetweenTweaks;
    [Authored] private CanvasImage[] _stars = [];
    [Authored] private Sprite _starCompleteSprite = null!, _starUnlockSprite = null!, _starIncompleteSprite = null!;

    private LevelField m_LevelField = null!;
    private float m_TimeToWaitForTweak;

    public enum State
    {
        Active,
        Inactive,
        Complete,
        Selected,
    }

    public CounterNumber Number => m_Number;

    public bool IsActiveTokenEnabled => m_ActiveToken.ActiveSelf;

    /// <summary>
    /// Zero when the player has no such clip, so a caller that waits for it does not wait at all.
    /// </summary>
    public float AnimationInLength => m_CounterAnimation[InClip]?.Length ?? 0f;

    private State OpenState => m_LevelField.PersistentData.LevelPlayed ? State.Complete : State.Active;

    public void Init(bool locked, LevelField level)
    {
        m_LevelField = level;
        // The accent comes from the planet above, so the token must already hang below a
        // PlanetInstance when this runs.
        m_ActiveToken.GetComponent<Renderer>()!.Tint = m_SelectedToken.GetComponent<Renderer>()!.Tint = GetComponentInParent<PlanetInstance>()!.Accent;
        SetState(locked ? State.Inactive : OpenState);
        ShowStars(level, QuestManager.Instance);
    }

    public void SetState(State state)
    {
        Show(state);
        // A fresh random delay for each change of state keeps tokens that were set up together
        // from fidgeting in step.
        m_TimeToWaitForTweak = Chance.Range(m_MinTimeBetweenTweaks, m_MaxTimeBetweenTweaks);
        if (state == State.Selected)
        {
            m_Number.SetToPlay();
        }
        else
        {
            m_Number.SetToNumber();
        }
    }

    /// <summary>A single mission takes the middle star.</summary>
    public void ShowStars(LevelField level, QuestManager quests)
    {
        HideStars();
        // With the saga switched off the list is empty, and the stars hidden above stay hidden.
        IReadOnlyList<Quest> missions = GameController.Instance.SagaEnable ? quests.GetAllQuestsForLevel(level) : [];
        // Zip stops at the shorter list. One mission skips the first star and takes the second;
        // two missions take the first and second; missions beyond the last star are not shown.
        foreach ((Quest mission, CanvasImage star) in missions.Zip(_stars.Skip(missions.Count == 1 ? 1 : 0)))
        {
            star.Sprite = GetStarSprite(mission);
            star.SceneObject.SetActive(true);
        }
    }

    public Sprite GetStarSprite(Quest mission) =>
        mission.IsComplete ? _starCompleteSprite : mission.QuestIsAvailable ? _starUnlockSprite : _starIncompleteSprite;

    public void HideStars() => Array.ForEach(_stars, star => star.SceneObject.SetActive(false));

    public void HideLevelToken()
    {
        // Null matches no state, so all four tokens and the number go dark.
        Show(null);
        HideStars();
    }

    public void SetAsSelected(bool selected)
    {
        // Deselecting goes back to what the saved record says: complete for a level that has been
        // played, active for one that has not.
        SetState(selected ? State.Selected : OpenState);
        if (selected)
        {
            m_CounterAnimation.Queue("Selected");
        }
        else
        {
            m_CounterAnimation.Play("Default");
        }
    }

    public void PlayUnlockAnimation() => m_CounterAnimation.Play(InClip);

    public void OnPlayLevel() => m_CounterAnimation.Play("Token_Pressed");

    protected override void OnFrame()
    {
        // The countdown stands on the right of the condition, so time is only taken off while the
        // active token is showing.
        if (IsActiveTokenEnabled && (m_TimeToWaitForTweak -= Time.DeltaTime) <= 0f)
        {
            m_CounterAnimation.Play(m_TweakAnimations[Chance.Range(0, m_TweakAnimations.Length)]);
            m_TimeToWaitForTweak = Chance.Range(m_MinTimeBetweenTweaks, m_MaxTimeBetweenTweaks);
        }
    }

    private void Show(State? state)
    {
        m_ActiveToken.SetActive(state == State.Active);
        m_InactiveToken.SetActive(state == State.Inactive);
        m_CompleteToken.SetActive(state == State.Complete);
        m_SelectedToken.SetActive(state == State.Selected);
        m_Number.SceneObject.SetActive(state != null);
    }
}
