/*
 * Checks in which frame a routine goes on after each kind of wait, what ends it early, and how
 * time scale, drawing and delayed calls fit into a step. NoteAround records the frame number
 * before and after a wait, so m_Frames shows when the routine began and when it was let go. Host
 * counts its callbacks and offers an endless routine. A routine runs up to its first wait inside
 * StartRoutine, which is why the lists begin with frame 0.
 */
namespace Tests;

public sealed class RoutineTests : WorldTest
{
    private readonly Host m_Host;
    private readonly List<int> m_Frames = [];

    public RoutineTests() => m_Host = Spawn<Host>();

    /// <summary>
    /// Frames last a sixtieth of a second, so 0.05 is over in frame 3 and 0.051 only in frame 4.
    /// Zero seconds still wait for the next frame, and sixty added frame times must not slip to
    /// frame 61.
    /// </summary>
    [Theory]
    [InlineData(0f, 1)]
    [InlineData(0.05f, 3)]
    [InlineData(0.051f, 4)]
    [InlineData(1f, 60)]
    public void SecondsEndInTheFirstFrameInWhichTheyHavePassed(float seconds, int frame)
    {
        m_Host.StartRoutine(NoteAround(Wait.Seconds(seconds)));
        Step(70);

        Assert.Equal([0, frame], m_Frames);
    }

    /// <summary>
    /// The inner routine ends in frame 1 and the outer one has to go on in that same frame, whether
    /// it waits for a running routine or runs the enumerator itself.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NestingCostsNoFrame(bool byHandle)
    {
        IEnumerator<Wait> inner = NoteAround(Wait.NextFrame);
        m_Host.StartRoutine(NoteAround(byHandle ? m_Host.StartRoutine(inner) : Wait.For(inner)));
        Step(3);

        Assert.Equal([0, 0, 1, 1], m_Frames);
    }

    [Fact]
    public void AStoppedRoutineGoesNoFurtherAndReleasesWhoWaitsForIt()
    {
        Routine? inner = m_Host.StartRoutine(nameof(Host.Count));
        m_Host.StartRoutine(NoteAround(inner));
        Step(2);

        m_Host.StopRoutine(nameof(Host.Count));
        Step(2);

        // Count had reached 3 after two steps and stays there. The waiting routine is released in
        // frame 3, the first step after the stop.
        Assert.Equal(3, m_Host.Counted);
        Assert.Equal([0, 3], m_Frames);
    }

    [Fact]
    public void AtTimeScaleZeroOnlyRealTimeGoesOn()
    {
        Time.Scale = 0f;
        Routine scaled = m_Host.StartRoutine(NoteAround(Wait.Seconds(0.1f)))!;
        Routine real = m_Host.StartRoutine(NoteAround(Wait.RealSeconds(0.1f)))!;
        Run(1f);
        // Frame callbacks keep coming at scale zero, 60 in a second, while fixed steps stop. At
        // scale one there are 50 fixed steps a second.
        Assert.Equal((false, true, 0, 60), (scaled.IsDone, real.IsDone, m_Host.FixedSteps, m_Host.Frames));

        Time.Scale = 1f;
        Run(1f);
        Assert.Equal((true, 50), (scaled.IsDone, m_Host.FixedSteps));
    }

    [Fact]
    public void ALongHitchIsCappedAndLoadsDoNotRestartTheTime()
    {
        AddFile("void.scene", "{}");
        Step(1, dt: 5f);
        // Scaled time takes at most 0.1 from one frame, but real time keeps the full 5 seconds.
        Assert.Equal((0.1f, 5f), (Time.DeltaTime, Time.RealSeconds));

        LoadScene("void");
        // LoadScene runs one frame itself, which adds one FrameTime to the 0.1 so far.
        Assert.Equal(0.1f + FrameTime, Time.Now, 1e-6f);
    }

    [Fact]
    public void ARoutineThatNeverWaitsEndsInsideTheCallThatStartsIt()
    {
        Routine routine = m_Host.StartRoutine(NoteAround(Wait.For(Enumerable.Empty<Wait>().GetEnumerator())))!;

        Assert.True(routine.IsDone);
        Assert.Equal([0, 0], m_Frames);
    }

    [Fact]
    public void TheEndOfTheFrameComesAfterDrawingAndOnceAFrame()
    {
        // The second wait begins at the end of a frame and must not be met by that same end, so
        // "second" follows the next drawing.
        m_Host.StartRoutine(Twice());

        World.Step(() => Probe.Journal.Add("drawn"));
        World.Step(() => Probe.Journal.Add("drawn"));

        Assert.Equal("drawn, first, drawn, second", Probe.Take());

        static IEnumerator<Wait> Twice()
        {
            yield return Wait.EndOfFrame;
            Probe.Journal.Add("first");
            yield return Wait.EndOfFrame;
            Probe.Journal.Add("second");
        }
    }

    [Fact]
    public void AStepThatSkipsThePictureIsFollowedAtOnceByOneThatShows()
    {
        int skips = 1;
        World.BeforeDrawing += () =>
        {
            if (skips-- > 0)
            {
                World.SkipPicture();
            }
        };
        List<int> drawn = [];
        void Draw() => drawn.Add(Time.Frame);

        World.StepToPicture(Draw);
        World.StepToPicture(Draw);
        // The first call skips frame 1 and draws frame 2 before it returns; the second draws frame
        // 3.
        Assert.Equal([2, 3], drawn);

        // One that always asks for it does not leave the screen as it was for ever, and who draws every step gets them all.
        skips = int.MaxValue;
        World.StepToPicture(Draw);
        World.Step(Draw);
        Assert.Equal(4, drawn.Count);
    }

    [Fact]
    public void ARoutineOutlivesTheDisablingOfItsComponentButNotOfItsObject()
    {
        m_Host.StartRoutine(m_Host.Count());
        m_Host.Enabled = false;
        Step(2);
        // Switching the object off ends the routine for good, and switching it on again does not
        // revive it. The count therefore stays at the 3 it reached while only the component was
        // disabled.
        m_Host.SceneObject.SetActive(false);
        m_Host.SceneObject.SetActive(true);
        Step(2);

        Assert.Equal(3, m_Host.Counted);
    }

    [Fact]
    public void ARoutineCannotStartOnAnInactiveObject()
    {
        m_Host.SceneObject.SetActive(false);

        Assert.Null(m_Host.StartRoutine(NoteAround(Wait.NextFrame)));
        Assert.Empty(m_Frames);
        ExpectError("inactive");
    }

    [Fact]
    public void DelayedCallsComeEarliestFirstAndAreCancelledPerComponent()
    {
        Probe late = Spawn<Probe>("late"), early = Spawn<Probe>("early"), never = Spawn<Probe>("never");
        // The early call asks for itself again with no delay. It must wait for the next step, or
        // one step would never end, so it is still pending below.
        Probe.When("early ping", probe => probe.Invoke("Ping", 0f));
        late.Invoke("Ping", 0.08f);
        early.Invoke("Ping", 0.02f);
        never.Invoke("Ping", 0.01f);
        never.CancelInvoke("Ping");

        // One step of 0.1 makes the calls at 0.02 and 0.08 due together, so only their due times
        // can order them, not the order in which they were asked for.
        Step(1, dt: 0.1f);

        Assert.Equal(["early ping", "late ping"], Probe.Journal.Where(line => line.EndsWith("ping")));
        Assert.Equal((true, false), (early.IsInvoking("Ping"), late.IsInvoking("Ping")));
    }

    private IEnumerator<Wait> NoteAround(Wait wait)
    {
        m_Frames.Add(Time.Frame);
        yield return wait;
        m_Frames.Add(Time.Frame);
    }

    private sealed class Host : Component
    {
        public int Counted { get; private set; }

        public int FixedSteps { get; private set; }

        public int Frames { get; private set; }

        /// <summary>
        /// Runs until it is stopped. Counted is 1 as soon as it starts and grows by one each frame,
        /// so after n steps it is n + 1.
        /// </summary>
        [Callable]
        public IEnumerator<Wait> Count()
        {
            for (Counted = 1; ; Counted++)
            {
                yield return Wait.NextFrame;
            }
        }

        protected override void OnFixedStep() => FixedSteps++;

        protected override void OnFrame() => Frames++;
    }
}
