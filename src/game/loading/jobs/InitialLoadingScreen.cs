namespace Zimbler.Loading;

/// <summary>The loading screen of the boot: a bar that follows a job graph, and a line that says what is being done.</summary>
public sealed class InitialLoadingScreen : UIPanel
{
    [Authored] private Label m_LoadingText = null!;
    [Authored] private Slider m_LoadingBar = null!;
    [Authored] private Label m_PercentText = null!;

    private LocalisationEnum m_Hint;

    static InitialLoadingScreen() => World.OnReset(() => Instance = null);

    public static InitialLoadingScreen? Instance { get; set; }

    public LoadingService? LoadingService { get; set; }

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

    public void SetLoadingText(string text) => m_LoadingText.Text = text;

    public void SetPercentText(int percent) => m_PercentText.Text = $"{percent}%";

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

        // The bar never goes back, and a graph without jobs, whose completion is not a number, leaves it alone.
        Instance = this;
        float completion = LoadingService.Completion;
        if (completion > m_LoadingBar.Value)
        {
            m_LoadingBar.Value = Maths.Lerp(m_LoadingBar.Value, completion, Time.DeltaTime);
        }

        Hint = LoadingService.Current?.Hint ?? Hint;
    }
}
