/*
 * Pins down how LoadingService runs a graph of jobs that name the ids they depend on: when a job
 * starts, how progress is weighed, and what failure and cancelling do to the rest. TestJob stands
 * in for real work, with a chosen number of frames and an ending in success or error. The
 * constructor counts the service's events in two fields, which the tests compare after stepping
 * the world by hand.
 */
namespace Tests;

public sealed class JobGraphTests : WorldTest
{
    private readonly LoadingService m_Service = new();
    private int m_Completions;
    private int m_Errors;

    public JobGraphTests()
    {
        m_Service.OnComplete += () => m_Completions++;
        m_Service.OnError += () => m_Errors++;
    }

    /// <summary>
    /// The last job waits for 8 and 3, and 8 takes longest. Starting twice must not run anything
    /// twice, which the single run of the quick job shows.
    /// </summary>
    [Fact]
    public void AJobStartsWhenItsLastDependencyCompletesAndWorksAFrameLater()
    {
        TestJob slow = new(8, frames: 5), quick = new(3), last = new(1, 0, false, 8, 3);
        m_Service.AddJobs(last, slow, quick);
        m_Service.Start();
        m_Service.Start();

        RunUntil(() => slow.IsComplete);
        Assert.Equal((true, 0, 1), (last.HasStarted, last.Runs, quick.Runs));
        Assert.Same(last, m_Service.Current);
        // The weight of a job is its id here, so with 8 and 3 done and 1 open the graph stands at
        // (8 + 3) / 12. Asked about ids 1 and 3 alone, it is 3 / 4.
        Assert.Equal(11 / 12f, m_Service.Completion, 4);
        Assert.Equal(0.75f, m_Service.CompletionJobByIds(1, 3), 4);

        Step(1);
        Assert.Equal(1, m_Completions);
    }

    [Fact]
    public void AnEmptyGraphIsCompleteAndTakesUpJobsWhileItRuns()
    {
        m_Service.Start();
        // Without jobs the completion is NaN, not 0 or 1, so whoever shows it has to cope with
        // that.
        Assert.True(m_Service.IsComplete && m_Service.IsJobComplete(5) && float.IsNaN(m_Service.Completion));

        TestJob free = new(1), orphan = new(2, 0, false, 99);
        m_Service.AddJobs(free, orphan);
        // No frame passes between adding and this check: a running graph starts a free job at
        // once. The orphan waits for id 99, which is not in the graph, and stays back.
        Assert.Equal((true, false), (free.HasStarted, orphan.HasStarted));
    }

    /// <summary>
    /// Two jobs fail but OnError comes once, and OnComplete not at all. Job 3 depends on a failed
    /// one and never starts, while job 4 runs to its end.
    /// </summary>
    [Fact]
    public void FailuresAreToldOnceAndHoldBackOnlyTheirDependents()
    {
        TestJob dependent = new(3, 0, false, 1), bystander = new(4, frames: 3);
        m_Service.AddJobs(new TestJob(1, fails: true), new TestJob(2, fails: true), dependent, bystander);
        m_Service.Start();
        Step(10);

        Assert.Equal((1, 0, false, true), (m_Errors, m_Completions, dependent.HasStarted, bystander.IsComplete));
    }

    [Fact]
    public void CancellingStopsEveryGraphAndARestartInTheSameFrameGetsANewHost()
    {
        var other = new LoadingService();
        other.AddJob(new TestJob(1, frames: 3));
        other.Start();
        m_Service.AddJobs(new TestJob(1, frames: 3), new TestJob(2, 0, false, 1));
        m_Service.Start();
        Step(2);

        // Cancelling one service also stops the graph of the other, which is therefore still
        // incomplete ten frames on. The restart follows without a frame between and must still
        // complete, once.
        m_Service.Cancel();
        m_Service.Start();
        Step(10);
        Assert.Equal((false, 1), (other.IsComplete, m_Completions));
    }

    [Fact]
    public void TheDownloaderHoldsTwoJobsAndAFailedOneKeepsItsPlace()
    {
        var downloads = new DownloadingService();
        Service.Provide(m_Service);
        Service.Provide(downloads);
        // Providing the downloader second must not displace the plain service.
        Assert.Same(m_Service, LoadingService.Instance);

        // Select hands the jobs over in order as ToArray runs: two are taken and the third is
        // refused. After three frames just one place has come free, so 4 is taken and 5 refused.
        Assert.Equal([true, true, false], new[] { new TestJob(1, fails: true), new TestJob(2, 0, false, 99), new(3) }.Select(downloads.AddJob).ToArray());
        downloads.Start();
        Step(3);
        Assert.Equal([true, false], new[] { new TestJob(4), new(5) }.Select(downloads.AddJob).ToArray());
    }

    private sealed class TestJob(int id, int frames = 0, bool fails = false, params int[] after) : Job(id, LocalisationEnum.Loading, after)
    {
        public int Runs { get; private set; }

        public override float Weight => ID;

        public override IEnumerator<Wait> Run()
        {
            // The base routine is waited for first, so a job can have started while Runs is still
            // 0.
            yield return Wait.For(base.Run());
            Runs++;
            for (int i = 0; i < frames; i++)
            {
                yield return Wait.NextFrame;
            }

            (fails ? (Action)ThrowJobError : CompleteJob)();
        }
    }
}
