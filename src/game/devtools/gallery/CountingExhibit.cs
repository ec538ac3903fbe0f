namespace Zimbler.DevTools;

/// <summary>Plays the owner of a countdown, or of a number that counts, beside the label of its object.</summary>
public sealed class CountingExhibit : Component
{
    private readonly UIUtil.TimedIntScoreUpdate m_Score = new(1f, 0);

    [Callable]
    private void Add(int points) => m_Score.IncrementScore(points);

    [Callable]
    private void ShowMinutesLeft(float minutes) => GetComponent<CountdownTimer>()!.SetTime(TimeSpan.FromMinutes(minutes));

    protected override void OnFrame()
    {
        if (!m_Score.IsComplete)
        {
            m_Score.Update();
            GetComponent<Label>()!.Text = $"{m_Score.GetCurrentValue()}";
        }
    }
}
