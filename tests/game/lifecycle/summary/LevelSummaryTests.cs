namespace Tests;

public sealed class LevelSummaryTests : WorldTest
{
    private readonly LevelSummaryManager m_Summary;
    private readonly List<string> m_Heard = [];

    public LevelSummaryTests()
    {
        LoadScene("Game_UI");
        m_Summary = Spawn<LevelSummaryManager>();
        m_Summary.OnLevelSummaryAllStatesFinished += () => Note("finished");
        m_Summary.OnLevelSummaryEnd += () => Note("end");
        m_Summary.MenuAutomatically(true);
        Step();
    }

    private float Began { get; set; }

    [Theory]
    [InlineData(true, "finished 0.5, end 1.0")]
    [InlineData(false, "")]
    public void AnEmptySummaryEndsByItselfOnlyWhenItIsAutomatic(bool automatic, string heard)
    {
        m_Summary.MenuAutomatically(automatic);

        Begin();
        Run(3f);

        Assert.Equal(heard, string.Join(", ", m_Heard));
    }

    [Fact]
    public void StepsFollowEachOtherAndOneWithNothingToShowTakesNoTime()
    {
        Begin(new DelaySummaryState(), new Empty(), new DelaySummaryState());
        Run(4f);

        Assert.Equal(["enter 0.5", "enter 1.5", "enter 1.5", "finished 2.5", "end 3.0"], m_Heard.Where(line => !line.StartsWith("exit")));
        Assert.Equal(3, m_Heard.Count(line => line.StartsWith("exit")));
    }

    [Fact]
    public void ATouchSkipsAStepOnceItHasBeenSeenAndEndsItOnlyOnce()
    {
        Begin(new DelaySummaryState());
        foreach (float wait in (float[])[0.9f, 0.2f, 0.2f])
        {
            Run(wait - FrameTime);
            InputFeed.PointerDown(0, new Vector2(100, 100));
            Step();
            InputFeed.PointerUp(0, new Vector2(100, 100));
        }

        Run(3f);

        Assert.Equal(["enter 0.5", "finished 1.1", "exit 1.1", "end 1.6"], m_Heard);
    }

    private void Note(string what) => m_Heard.Add($"{what} {Time.Now - Began:0.0}");

    private void Begin(params LevelSummaryState[] steps)
    {
        var shelf = new SceneObject();
        shelf.SetActive(false);
        LevelSummaryPanel panel = Spawn<LevelSummaryPanel>("Panel", shelf.Transform);
        Page page = Spawn<Page>();
        page.Note = Note;
        foreach (LevelSummaryState step in steps)
        {
            step.InitialiseState(panel, page);
            m_Summary.AddSummaryState(step);
        }

        Began = Time.Now;
        m_Summary.BeginSummary();
    }

    private sealed class Page : LevelSummaryUIPanel
    {
        public Action<string> Note { get; set; } = null!;

        public override void Enter() => Note("enter");

        public override void Exit() => Note("exit");
    }

    private sealed class Empty : LevelSummaryState
    {
        public override IEnumerator<Wait> StateUpdate()
        {
            EndState();
            yield break;
        }
    }
}
