namespace Zimbler.Loading;

/// <summary>The loading screen of the boot: a bar that follows a job graph, and a line that says what is being done.</summary>
public sealed class InitialLoadingScreen : UIPanel
{
    private static readonly int[] s_DownloadJobs = [InitialJobIDs.LoadWorld1, InitialJobIDs.LoadWorld2, InitialJobIDs.LoadEventLevels];

    [Authored] private Label m_LoadingText = null!;
    [Authored] private Slider m_LoadingBar = null!;
    [Authored] private Label m_PercentText = null!;
    [Authored] private Slider m_downloadBar = null!;
    [Authored] private Label m_downloadText = null!;

    private LocalisationEnum m_Hint;

    static InitialLoadingScreen() => World.OnReset(() => Instance = null);

    public static InitialLoadingScreen? Instance { get; set; }

    public LoadingService? LoadingService { get; set; }

    /// <summary>The whole screen, with its camera and popups.</summary>
    public SceneObject Root => Transform.Parent!.SceneObject;

    public LocalisationEnum Hint
    {
        get => m_Hint;
        set
        {
            if (value != m_Hint)
            {
                m_Hint = value;
                SetLoadingText(LocalisationManager.Instance.GetLocalisation(value));
            }
        }
    }

    public static InitialLoadingScreen Create() =>
        Content.Load<SceneObject>("ui/loading-screen")!.Copy().GetComponentInChildren<InitialLoadingScreen>()!;

    public void SetLoadingText(string text) => m_LoadingText.Text = text;

    public void SetPercentText(int percent) => m_PercentText.Text = $"{percent}%";

    public void SetDownloadText(int percent) => m_downloadText.Text = $"{percent}%";

    [Callable]
    public void OnValueChanged_DownlaodBar() => SetDownloadText((int)(m_downloadBar.Value * 100f));

    [Callable]
    public void OnValueChanged_LoadingBar() => SetPercentText((int)(m_LoadingBar.Value * 100f));

    public override void OnPushedToStack()
    {
        Hint = LocalisationEnum.Loading;
        m_LoadingBar.Value = 0f;
        Instance = this;
    }

    public override void OnPoppedFromStack() => Instance = Instance == this ? null : Instance;

    // The landing scene shows it without the stack.
    protected override void OnStart() => Hint = LocalisationEnum.Loading;

    protected override void OnFrame()
    {
        if (LoadingService == null)
        {
            return;
        }

        Instance = this;
        CloseIn(m_LoadingBar, LoadingService.Completion);
        CloseIn(m_downloadBar, LoadingService.CompletionJobByIds(s_DownloadJobs));
        Hint = LoadingService.Current?.Hint ?? Hint;
    }

    // A bar never goes back. Without jobs the completion is not a number, which leaves it alone too.
    private static void CloseIn(Slider bar, float completion)
    {
        if (completion > bar.Value)
        {
            bar.Value = Maths.Lerp(bar.Value, completion, Time.DeltaTime);
        }
    }
}
