/*
 * Shows a sector's token as locked, unlocked or completed, and a star bar on request. Init picks
 * the state from the saved record, tints the token, writes the number and leaves the bar hidden
 * until ShowStarBar fills it in. The unlock clip is only started here; a caller waits for
 * AnimationLength.
 */
namespace Zimbler.Hub;

/// <summary>The token above a sector, with a bar of the stars won in it or, while it is locked, of those it asks for.</summary>
public sealed class SectorCounter : Component
{
    private const string UnlockClip = "SectorUnlock";

    [Authored] private ClipPlayer m_TokenAnimation = null!;
    [Authored] private SceneObject m_CounterLocked = null!, m_CounterUnlocked = null!, m_CounterCompleted = null!;
    [Authored] private SceneObject m_ClosedPadlock = null!, m_OpenPadlock = null!, m_NumberParent = null!;
    [Authored] private Transform _fillBarTransform = null!;
    [Authored] private Label _starText = null!;
    [Authored] private SceneObject _starSceneObject = null!;

    public enum State
    {
        Locked,
        Unlocked,
        Completed,
    }

    public float AnimationLength => m_TokenAnimation[UnlockClip]?.Length ?? 0f;

    public void Init(Sector sector)
    {
        // The lock is asked first, so a locked sector never shows as completed.
        SetState(!sector.PersistentData.SectorUnlocked ? State.Locked : sector.SectorComplete ? State.Completed : State.Unlocked);
        m_CounterUnlocked.GetComponent<Renderer>()!.Tint = GetComponentInParent<PlanetInstance>()!.Accent;
        // Each call adds another copy of the number, so Init should run once for a token.
        CounterNumber.Write(sector.Index, m_NumberParent.Transform);
        HideStarBar();
    }

    public void SetState(State state)
    {
        m_CounterLocked.SetActive(state == State.Locked);
        m_CounterUnlocked.SetActive(state == State.Unlocked);
        m_CounterCompleted.SetActive(state == State.Completed);
        m_ClosedPadlock.SetActive(state == State.Locked);
        m_OpenPadlock.SetActive(false);
        m_NumberParent.SetActive(state != State.Locked);
    }

    public void SetToComplete() => SetState(State.Completed);

    /// <summary>The clip itself leaves the token unlocked.</summary>
    public void PlayUnlockAnimation() => m_TokenAnimation.Play(UnlockClip);

    /// <summary>
    /// While the sector is locked, the player's stars are capped at the price: 7 stars against a
    /// price of 5 read as 5 of 5, and the bar never grows past its full width.
    /// </summary>
    public void ShowStarBar(Sector sector)
    {
        (int collected, int total) = (Math.Min(Wallet.Stars, sector.GetNumMissionsToUnlock), sector.GetNumMissionsToUnlock);
        if (sector.PersistentData.SectorUnlocked)
        {
            Quest[] missions = [.. sector.SelectMany(QuestManager.Instance.GetAllQuestsForLevel)];
            total = missions.Sum(mission => mission.GetStarsAward);
            // A finished mission counts only once its reward is collected. With three one-star
            // missions, two finished and one of those collected, the bar shows 1 of 3.
            collected = missions.Where(mission => mission.IsComplete && mission.RewardCollected).Sum(mission => mission.GetStarsAward);
        }

        // With no stars to count the bar is not shown, which also avoids a division by zero.
        if (total > 0)
        {
            _starText.Text = Texts.OutOf(collected, total);
            _fillBarTransform.LocalScale = _fillBarTransform.LocalScale with { X = (float)collected / total };
            _starSceneObject.SetActive(true);
        }
    }

    public void HideStarBar() => _starSceneObject.SetActive(false);
}
