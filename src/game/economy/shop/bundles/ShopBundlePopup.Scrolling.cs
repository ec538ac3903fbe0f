/*
 * Moves the reward row a little each frame, as a position from 0 to 1, once m_AutoScrollTimer has
 * passed the delay. Reaching an end or letting go of a drag sets the timer back to 0, which makes
 * the pause. The list stays hidden until the animator is in its loop state, though the timer
 * already runs.
 */
namespace Zimbler.Economy;

// A row of rewards that is wider than the popup wanders to and fro by itself, and rests at each end.
public sealed partial class ShopBundlePopup
{
    [Authored] private ScrollView m_ScrollRect = null!;
    [Authored] private SceneObject m_RewardList = null!;
    [Authored] private float m_AutoScrollSpeed;
    [Authored] private float m_AutoScrollDelay = 1f;

    private int m_AutoScrollDirection = 1;
    private float m_AutoScrollTimer;
    private bool m_AutoScroll = true;

    public override void OnPushedToStack()
    {
        (m_ScrollRect.Position, m_AutoScrollDirection, m_AutoScrollTimer) = (0f, 1, 0f);
        m_RewardList.SetActive(false);
    }

    public override void OnShow() => m_AutoScroll = true;

    protected override void OnFrame()
    {
        m_RewardList.SetActive(HasArrived);
        if (m_AutoScroll)
        {
            AutoScroll(Time.UnscaledDeltaTime);
        }
    }

    [Callable]
    private void OnBeginDrag() => m_AutoScroll = false;

    [Callable]
    private void OnEndDrag() => (m_AutoScroll, m_AutoScrollTimer) = (true, 0f);

    private void AutoScroll(float seconds)
    {
        if (m_AutoScrollTimer > m_AutoScrollDelay && m_ScrollRect.ContentSize.X is > 0f and float width)
        {
            // At a speed of 100 and a content width of 2000, the position changes by 0.05 a
            // second.
            float position = m_ScrollRect.Position + (seconds * m_AutoScrollDirection * m_AutoScrollSpeed / width);
            // A step past the end is dropped, not clamped, and the next one goes the other way.
            if (position is < 0f or > 1f)
            {
                (m_AutoScrollDirection, m_AutoScrollTimer) = (-m_AutoScrollDirection, 0f);
                return;
            }

            m_ScrollRect.Position = position;
        }

        m_AutoScrollTimer += seconds;
    }
}
