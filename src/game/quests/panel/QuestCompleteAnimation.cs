/*
 * Moves the sector's bar in step with a mask that the HUD's animation empties, then reports back.
 * The callback is reached from the end of the timed loop, from a disable or from a direct call to
 * DoCallback, so a waiting caller is not left hanging.
 */
namespace Zimbler.Quests;

/// <summary>A collected mission drains from its slot into the sector's bar. The panel's animator empties the mask, and the bar follows that.</summary>
public sealed class QuestCompleteAnimation : Component
{
    [Authored] private NavigationHUD m_Hud = null!;
    [Authored] private Slider m_FillBar = null!;
    [Authored] private CanvasImage[] m_QuestFillMasks = [];
    [Authored] private float m_BarAnimationTime = 1.8f;

    private Action? m_Callback;

    public void DoAnimation(int slot, float progressIncrease, Action? callback)
    {
        m_Callback = callback;
        if (IsActiveAndEnabled)
        {
            StartRoutine(Drain(slot, progressIncrease));
        }
        else
        {
            DoCallback();
        }
    }

    [Callable]
    public void DoCallback() => OneShot.Run(ref m_Callback);

    protected override void OnDisable() => DoCallback();

    private IEnumerator<Wait> Drain(int slot, float increase)
    {
        CanvasImage mask = m_QuestFillMasks[slot];
        // A full mask makes the increase zero on the first frame, so the bar starts from where it
        // stands.
        mask.Fill = 1f;
        m_Hud.DoQuestComplete(slot);
        float start = m_FillBar.Value;
        for (float elapsed = 0f; elapsed < m_BarAnimationTime; elapsed += Time.DeltaTime)
        {
            // From 0.4 with an increase of 0.2, a mask at 0.25 puts the bar at 0.4 + 0.2 * 0.75 =
            // 0.55.
            m_FillBar.Value = start + increase * (1f - mask.Fill);
            yield return Wait.EndOfFrame;
        }

        DoCallback();
    }
}
