namespace Zimbler.Foundation;

/// <summary>
/// Holds a routine for a duration and calls an action each frame, the last time with a progress of exactly 1.
/// Nothing in the game uses it.
/// </summary>
public sealed class WaitForTimedAction(float duration, bool ignoreTimeScale, WaitForTimedAction.ActionOverTimeCallback? action)
    : IWaitable
{
    private readonly double m_StartTime = ignoreTimeScale ? Time.UnscaledNow : Time.Now;

    public delegate void ActionOverTimeCallback(float elapsed, float progress);

    public bool IsDone
    {
        get
        {
            if (action == null)
            {
                return true;
            }

            float passed = (float)((ignoreTimeScale ? Time.UnscaledNow : Time.Now) - m_StartTime);
            float elapsed = Math.Max(Math.Min(passed, duration), 0f);
            float progress = duration > 0f ? elapsed / duration : 1f;
            action(elapsed, progress);
            return progress >= 1f;
        }
    }
}
