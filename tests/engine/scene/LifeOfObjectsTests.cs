/*
 * Checks the life of objects and components: the order of their callbacks, when destruction takes
 * hold, who hears messages, and what searches find. Probe writes a line to its shared Journal for
 * each callback or message, and Probe.When hooks an action onto such a line to disturb the world
 * in the middle of a pass. Probe.Take returns the journal as one text and empties it, so tests
 * call it first to drop the lines from setting up. Spawned components are created and enabled at
 * once, but start only in the next step.
 */
namespace Tests;

public sealed class LifeOfObjectsTests : WorldTest
{
    private const string TwoProbes = """
        { "objects": [
            { "name": "a", "components": { "Probe": {} } },
            { "name": "b", "components": { "Probe": {} } } ] }
        """;

    [Fact]
    public void ASceneGoesThroughEachCallbackTogether()
    {
        AddFile("two.scene", TwoProbes);

        LoadScene("two");

        // Each callback goes to both objects before the next kind begins, so when a is enabled, b
        // has already been created. The prepare call comes for components loaded from a file;
        // spawned ones do not get it.
        Assert.Equal("a prepare, b prepare, a create, b create, a enable, b enable, a start, b start, a frame, b frame, a late, b late", Probe.Take());
    }

    [Fact]
    public void AnObjectSwitchedOffByAnEarlierOneIsNotCreated()
    {
        AddFile("two.scene", TwoProbes);
        Probe.When("a create", _ => SceneObject.Find("b")!.SetActive(false));

        LoadScene("two");

        Assert.Equal(["b prepare"], Probe.Journal.Where(line => line[0] == 'b'));
    }

    [Fact]
    public void AComponentThatDisablesItselfWhenCreatedHearsOnlyMessages()
    {
        Probe.When("a create", probe => probe.Enabled = false);
        Probe probe = Spawn<Probe>("a");
        Step();
        probe.SceneObject.SendMessage("Ping");
        probe.SceneObject.SetActive(false);
        probe.SceneObject.SendMessage("Ping");

        // The first message arrives although the component is disabled; the second does not, as
        // its object is inactive. Having never been enabled, the probe hears no disable either.
        Assert.Equal("a create, a ping", Probe.Take());
    }

    [Fact]
    public void FrameCallbacksKeepTheOrderOfCreationThroughSwitching()
    {
        Probe first = Spawn<Probe>("a");
        Spawn<Probe>("b");
        Step();
        first.Enabled = false;
        // This step runs without a, so a list that merely appended it on return would put it
        // behind b.
        Step();
        first.Enabled = true;
        Probe.Take();

        Step();

        Assert.Equal("a frame, b frame, a late, b late", Probe.Take());
    }

    [Fact]
    public void APassSkipsWhatDiesInItAndLeavesWhatIsBornToTheNext()
    {
        Spawn<Probe>("a");
        Probe doomed = Spawn<Probe>("b");
        Step();
        Probe.When("a frame", _ =>
        {
            doomed.SceneObject.Destroy();
            Spawn<Probe>("c");
        });
        Probe.Take();

        Step();

        // The doomed probe gets no frame callback, and its disable and destroy wait for the end of
        // the frame. The newborn is created and enabled on the spot, but gets neither start nor
        // late callback in this step.
        Assert.Equal("a frame, c create, c enable, a late, b disable, b destroy", Probe.Take());
    }

    [Fact]
    public void WhatStartedCallbacksMakeStartsBeforeAnyFrameCallback()
    {
        Probe.When("a start", _ => Spawn<Probe>("b"));
        Probe.When("b start", _ => Spawn<Probe>("c"));
        Spawn<Probe>("a");

        Step();

        // The lower bound of 0 matters: IndexOf gives -1 if c never started, which would otherwise
        // pass as being earlier.
        Assert.InRange(Probe.Journal.IndexOf("c start"), 0, Probe.Journal.IndexOf("a frame"));
    }

    [Fact]
    public void ABrokenCallbackStopsNobodyElseInAnyFrame()
    {
        Probe.When("a frame", _ => throw new InvalidOperationException("broken"));
        Spawn<Probe>("a");
        Spawn<Probe>("b");
        Spawn<Probe>("c");

        Step(3);

        // The failing callback is called again in each of the three frames and reported each time,
        // while b and c get their three frames each.
        Assert.Equal(3, ExpectError("broken"));
        Assert.Equal(6, Probe.Journal.Count(line => line is "b frame" or "c frame"));
    }

    [Fact]
    public void ADestroyedBranchIsGoneAtOnceAndHearsOfItAtTheEndOfTheFrame()
    {
        var root = new SceneObject("root");
        Probe parent = Spawn<Probe>("a", root.Transform);
        Probe child = Spawn<Probe>("b", parent.Transform);
        Probe.Take();

        // Destroying twice must bring the callbacks only once, and the calls that follow on the
        // dead child must change nothing.
        parent.SceneObject.Destroy();
        parent.SceneObject.Destroy();
        child.SceneObject.SetActive(true);
        child.Transform.LocalPosition = Vector3.One;
        root.BroadcastMessage("Ping");

        // A destroyed component equals null through its own comparison, though the reference still
        // holds an object whose name and position can be read.
        Assert.True(child == null && child!.SceneObject == null && parent == null);
        Assert.Equal(("b", Vector3.Zero, 0), (child!.Name, child.Transform.LocalPosition, root.Transform.ChildCount));
        Assert.Null(SceneObject.FindFirst<Probe>());
        Assert.Equal("", Probe.Take());
        Step();
        Assert.Equal("a disable, a destroy, b disable, b destroy", Probe.Take());
    }

    [Fact]
    public void AParkedObjectSleepsButItsDelayedCallStillComes()
    {
        var shelf = new SceneObject("shelf");
        shelf.SetActive(false);
        Probe probe = Spawn<Probe>("a");
        Step();
        Routine routine = probe.StartRoutine(Forever())!;
        probe.Invoke("Ping", 5f);
        Probe.Take();

        probe.Transform.SetParent(shelf.Transform);

        Assert.Equal("a disable", Probe.Take());
        // The routine waits for something that never comes true, so only the parking can have
        // ended it. The delayed call is not bound to the object being active and comes after its 5
        // seconds.
        Assert.True(routine.IsDone);
        Run(5f);
        Assert.Equal("a ping", Probe.Take());

        static IEnumerator<Wait> Forever()
        {
            yield return Wait.Until(() => false);
        }
    }

    [Fact]
    public void MessagesGoParentFirstAndFitTheirArgumentToEachHearer()
    {
        Probe parent = Spawn<Probe>("a");
        Probe child = Spawn<Probe>("b", parent.Transform);
        Probe.When("a ping", _ => throw new InvalidOperationException("broken"));
        Probe.Take();

        // Ping takes no argument, so the one sent is dropped. The failure in a must not keep the
        // message from b.
        parent.SceneObject.BroadcastMessage("Ping", "ignored");
        // Going upwards, the child hears first. Say is sent without an argument here and gets an
        // empty one.
        child.SceneObject.SendMessageUpwards("Say");
        child.SceneObject.SendMessage("Say", "hi");
        // OnFrame cannot be reached by message, so the journal shows no frame line.
        child.SceneObject.SendMessage("OnFrame");

        ExpectError("broken");
        Assert.Equal("a ping, b ping, b says '', a says '', b says 'hi'", Probe.Take());
    }

    [Fact]
    public void OneMessageReachesHearersWithAndWithoutAParameter()
    {
        Probe probe = Spawn<Probe>("a");
        probe.SceneObject.AddComponent<Mumbler>();
        Probe.Take();

        probe.SceneObject.SendMessage("Say", "hi");

        Assert.Equal("a says 'hi', mumbles", Probe.Take());
    }

    [Fact]
    public void SearchesOfTheWorldGoThroughScenesAsLoadedAndThenThroughWhatIsPersistent()
    {
        AddFile("two.scene", TwoProbes);
        AddFile("more.scene", """{ "objects": [{ "name": "c", "tag": "Lit", "components": { "Probe": {} } }] }""");
        LoadScene("two");
        LoadScene("more");
        SceneObject first = SceneObject.Find("a")!;
        first.Tag = "Lit";
        first.MakePersistent();
        Spawn<Probe>("off").SceneObject.SetActive(false);
        List<Probe> found = [];

        SceneObject.FindAll(found);

        // The object made persistent moves from first to last, and the inactive one is left out.
        // By the same order the tag search finds c before a, though both are tagged.
        Assert.Equal(["b", "c", "a"], found.Select(probe => probe.Name));
        Assert.Equal("c", SceneObject.FindWithTag("Lit")!.Name);
    }

    [Fact]
    public void AComponentDestroyedAloneLeavesItsObjectAndLosesItsDelayedCalls()
    {
        Probe probe = Spawn<Probe>("a");
        SceneObject host = probe.SceneObject;
        // Without the destruction this call would be due in the next step and leave a ping in the
        // journal.
        probe.Invoke("Ping", 0f);
        Probe.Take();

        probe.Destroy();

        Assert.True(probe == null && host != null && host.GetComponent<Probe>() is null);
        Step();
        Assert.Equal("a disable, a destroy", Probe.Take());
    }

    [Fact]
    public void AListenerThatFailsAtQuittingKeepsNoOtherFromSaving()
    {
        bool saved = false;
        // The failing listener is added first on purpose: raising the event in one go would stop
        // at its exception and never reach the second.
        Application.Quitting += () => throw new InvalidOperationException("broken");
        Application.Quitting += () => saved = true;

        World.Quit();

        ExpectError("broken");
        Assert.True(saved);
    }

    [Fact]
    public void LookUpsSkipBranchesThatAreOffUnlessAsked()
    {
        var root = new SceneObject("root");
        Probe off = Spawn<Probe>("same", root.Transform);
        Probe on = Spawn<Probe>("same", root.Transform);
        off.SceneObject.SetActive(false);

        Assert.Same(on.SceneObject, SceneObject.Find("/root/same"));
        root.SetActive(false);
        // With the whole root off there is no active match, and the path gives the first of that
        // name.
        Assert.Same(off.SceneObject, SceneObject.Find("/root/same"));
        // The search below root disregards that root itself is off, but still passes over the
        // child that was switched off on its own.
        Assert.Same(on, root.GetComponentInChildren<Probe>());
        Assert.Same(off, root.GetComponentInChildren<Probe>(includeInactive: true));
    }

    [Fact]
    public void TheWindowsNewsReachComponentsAndTheEndOfTheWorldDestroysThem()
    {
        Probe probe = Spawn<Probe>("a");
        Probe.Take();

        World.SetFocus(false);
        World.Quit();

        // Quitting only announces itself; the probe is destroyed when Restart ends this world.
        Assert.Equal("a focus False, a quit", Probe.Take());
        Restart();
        Assert.True(probe == null);
    }

    [Fact]
    public void ARunningSceneAllocatesNothing()
    {
        Spawn<Busy>();
        // Lists and caches may grow during these steps; after them, a hundred more must not
        // allocate a single byte on this thread.
        Step(10);

        long before = GC.GetAllocatedBytesForCurrentThread();
        Step(100);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private sealed class Mumbler : Component
    {
        [Callable]
        private void Say() => Probe.Journal.Add("mumbles");
    }

    /// <summary>
    /// Puts the engine's usual work into each frame in which it is enabled: moving, sending a
    /// message and asking for a delayed call. Its routine switches the component off and on about
    /// every 0.03 seconds, which works because a routine outlives the disabling of its component.
    /// </summary>
    private sealed class Busy : Component
    {
        private Probe? m_Seen;

        protected override void OnStart() => StartRoutine(Pace());

        protected override void OnFrame()
        {
            Transform.Position += Vector3.UnitZ;
            SceneObject.BroadcastMessage(nameof(Look));
            Invoke(nameof(Look), 0f);
        }

        /// <summary>
        /// Called by name, both by message and by delayed call. The object carries no Probe, so
        /// each call searches the whole branch and finds nothing.
        /// </summary>
        [Callable]
        private void Look() => m_Seen = m_Seen == null ? GetComponentInChildren<Probe>() : null;

        private IEnumerator<Wait> Pace()
        {
            while (true)
            {
                yield return Wait.Seconds(0.03f);
                Enabled = !Enabled;
                yield return Wait.EndOfFrame;
            }
        }
    }
}
