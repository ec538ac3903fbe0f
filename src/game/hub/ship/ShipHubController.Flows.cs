namespace Zimbler.Hub;

// The story that runs aboard, and the events, which wait for it and for a clock that can be trusted.
public sealed partial class ShipHubController
{
    private const float FirstTimeCheck = 1f;
    private const float TimeCheckInterval = 10f;

    public FlowRunner ShipFlow = null!;
    public SceneObject? EventsFlow;

    /// <summary>The parent of the flows that run beside the main one.</summary>
    public Transform? MainFlows;

    private bool m_WasOnline;

    /// <summary>It only ever turns on.</summary>
    public bool MainFlowFinished { get; set => field |= value; }

    public void RedoLevelCheckFlow()
    {
        MainFlows?.DestroyChildren();
        ShipFlow.SetVariable("RedoLevelCheck", true);
    }

    private static IEnumerator<Wait> PollServerTime()
    {
        yield return Wait.Seconds(FirstTimeCheck);
        while (true)
        {
            ServerTimeCheck.GetServerTime();
            yield return Wait.RealSeconds(TimeCheckInterval);
        }
    }

    private void OnServerTimeReturned(bool lTimeCorrect)
    {
        if (lTimeCorrect && !m_WasOnline && MainFlowFinished && EventsFlow != null && MainFlows is { ChildCount: 0 })
        {
            EventsFlow.Copy(MainFlows);
        }

        m_WasOnline = lTimeCorrect;
    }
}
