namespace Zimbler.Online;

/// <summary>A few seconds of advert from somewhere in this galaxy. It can be left at any time, and rewards once it has run out.</summary>
public sealed class LocalAdvertPanel : UIPanel, IBackButtonHandler
{
    private const string TurnKey = "AdvertTurn";

    [Authored] private float m_Seconds = 5f;
    [Authored] private SceneObject[] m_Adverts = [];
    [Authored] private Transform m_Screen = null!;
    [Authored] private Slider m_Progress = null!;
    [Authored] private Label m_Countdown = null!;
    [Authored] private SceneObject m_WhileRunning = null!;
    [Authored] private SceneObject m_WhenWatched = null!;

    private Action<AdResult>? m_Done;
    private float m_SecondsLeft;

    /// <summary>The callback runs once, however the panel leaves the stack.</summary>
    public void Play(Action<AdResult> done)
    {
        m_Done = done;

        // They take turns, also from one run of the game to the next.
        int turn = Preferences.GetInt(TurnKey) % m_Adverts.Length;
        Preferences.SetInt(TurnKey, turn + 1);
        m_Screen.HoldOnly(m_Adverts[turn]);

        ShowTimeLeft(m_Seconds);
    }

    [Callable]
    public void OnBack()
    {
        if (OnStack && UIManager.Instance.TopPanel == this)
        {
            UIManager.Instance.Pop();
        }
    }

    public override void OnPoppedFromStack() => Report(m_SecondsLeft > 0f ? AdResult.Skipped : AdResult.Finished);

    protected override void OnFrame() => ShowTimeLeft(Math.Max(m_SecondsLeft - Time.UnscaledDeltaTime, 0f));

    protected override void OnDestroy() => Report(AdResult.Failed);

    private void ShowTimeLeft(float seconds)
    {
        m_SecondsLeft = seconds;
        m_Progress.Value = 1f - seconds / m_Seconds;
        m_Countdown.SetNumber((int)MathF.Ceiling(seconds));
        m_WhileRunning.SetActive(seconds > 0f);
        m_WhenWatched.SetActive(seconds <= 0f);
    }

    private void Report(AdResult result)
    {
        Action<AdResult>? done = m_Done;
        m_Done = null;
        done?.Invoke(result);
    }
}
