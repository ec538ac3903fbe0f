namespace Zimbler.Online;

/// <summary>The game time between the announced start and end of a run. The game announces neither, so it stays 0.</summary>
public sealed class StatsController : SceneSingleton<StatsController>
{
    private GameController? m_Game;

    public bool isRunning { get; private set; }

    public float runTime { get; private set; }

    public void OnRunWillStart(ThemeAsset? theme) => isRunning = true;

    public void OnRunWillEnd() => isRunning = false;

    public void OnRunReset() => runTime = 0f;

    protected override void OnFrame()
    {
        // The game controller comes with a later scene than this component.
        if (m_Game == null && GameController.Instance != null)
        {
            m_Game = GameController.Instance;
            m_Game.OnRunWillStart += OnRunWillStart;
            m_Game.OnRunWillEnd += OnRunWillEnd;
            m_Game.OnRunWillReset += OnRunReset;
        }

        if (isRunning)
        {
            runTime += Time.DeltaTime;
        }
    }

    protected override void OnDestroy()
    {
        if (m_Game != null)
        {
            m_Game.OnRunWillStart -= OnRunWillStart;
            m_Game.OnRunWillEnd -= OnRunWillEnd;
            m_Game.OnRunWillReset -= OnRunReset;
        }
    }
}
