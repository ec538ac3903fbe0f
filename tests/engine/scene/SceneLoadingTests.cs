/*
 * Checks how scenes load, wait for activation and unload, by stepping frames by hand and reading
 * what happened in them. The constructor registers two scenes of one Probe object each, "a" in the
 * first and "b" in the second. A Probe writes each callback into a static journal and then runs
 * the plan stored for that exact line, so a test can act from inside a callback. Other objects are
 * made in the tests themselves.
 */
namespace Tests;

public sealed class SceneLoadingTests : WorldTest
{
    public SceneLoadingTests()
    {
        AddFile("places/first.scene", """{ "objects": [{ "name": "a", "components": { "Probe": {} } }] }""");
        AddFile("places/second.scene", """{ "objects": [{ "name": "b", "components": { "Probe": {} } }] }""");
    }

    [Fact]
    public void AWaitingRoutineHearsOfALoadBeforeTheSceneStartsAndAPollingOneAfter()
    {
        Transform host = new SceneObject().Transform;
        SceneLoad load = Scenes.Load("first");
        // The polling routine starts first and still hears last: the order comes from what is
        // waited for. Yielding the load itself resumes between enable and start, while a condition
        // is looked at only after the frame callbacks.
        host.StartRoutine(Note(Wait.Until(() => load.IsDone), "polled"));
        host.StartRoutine(Note(load, "waited"));
        Assert.False(load.IsDone);

        Step();

        Assert.Equal("a prepare, a create, a enable, waited, a start, a frame, polled, a late", Probe.Take());

        static IEnumerator<Wait> Note(Wait wait, string line)
        {
            yield return wait;
            Probe.Journal.Add(line);
        }
    }

    [Fact]
    public void WhatStartedCallbacksMakeHasStartedWhenAPollingRoutineSeesTheLoadDone()
    {
        // Each start makes another object whose own start must run in the same step, so the chain
        // is two deep when the load reports that it is done.
        Probe.When("a start", _ => Spawn<Probe>("made"));
        Probe.When("made start", _ => Spawn<Probe>("made by that"));
        SceneLoad load = Scenes.Load("first");
        string[] seen = [];
        new SceneObject().Transform.StartRoutine(Poll());

        Step();

        Assert.Equal(["a start", "made start", "made by that start"], seen.Where(line => line.EndsWith("start")));

        IEnumerator<Wait> Poll()
        {
            yield return Wait.Until(() => load.IsDone);
            // Copies the journal at this moment, since lines written later in the step would blur
            // what the routine saw.
            seen = [.. Probe.Journal];
        }
    }

    [Fact]
    public void AnUnloadedSceneLivesToTheEndOfItsFrameAndCanComeAgain()
    {
        LoadScene("first");
        Operation? unload = null;
        bool foundAfterAsking = false;
        // Only the first frame asks, because the plan runs again in each frame that "a" lives. The
        // object is still found in the late callback and gone after the step, but the operation
        // reports done one step later.
        Probe.When("a frame", _ => unload ??= Scenes.Unload("first"));
        Probe.When("a late", _ => foundAfterAsking = SceneObject.Find("/a") != null);

        Step();
        Assert.True(foundAfterAsking);
        Assert.Null(SceneObject.Find("/a"));
        Assert.False(unload!.IsDone);
        Step();
        Assert.True(unload.IsDone);

        LoadScene("places/first");
        Assert.NotNull(SceneObject.Find("/a"));
    }

    [Fact]
    public void AHeldSceneBlocksNoOther()
    {
        SceneLoad held = Scenes.Load("first");
        held.AllowActivation = false;

        LoadScene("second");
        Operation unload = Scenes.Unload("second");
        Step(2);
        // A load that may not activate rests at 0.9 and its scene does not count as loaded, while
        // another scene comes and goes.
        Assert.Equal((true, 0.9f, false), (unload.IsDone, held.Progress, Scenes.IsLoaded("first")));

        held.AllowActivation = true;
        Step();
        Assert.Equal(["first"], Scenes.Loaded.Select(scene => scene.Name));
    }

    [Theory]
    [InlineData("b start")]
    [InlineData("b frame")]
    [InlineData("b late")]
    public void NewObjectsLeaveWithTheSceneThatMadeThemAndBorrowedOnesStay(string callback)
    {
        Transform pool = LoadScene("first").Roots[0].Transform;
        Probe pooled = Spawn<Probe>("pooled", pool);
        SceneObject? made = null;
        Probe.When(callback, _ =>
        {
            // A call into another scene's component in between changes nothing.
            pooled.SceneObject.SendMessage("Ping");
            // Frame and late callbacks come again with each step; the assignment keeps the first
            // object made.
            made ??= new SceneObject();
            pooled.Transform.SetParent(null);
        });
        LoadScene("second");

        Scenes.Unload("second");
        Step();

        // The pattern looks at the bare reference, the operator at the engine's idea of a living
        // object. Both together say that an object was made and has since been destroyed.
        Assert.True(made is not null && made == null);
        Assert.True(pooled != null);
    }

    [Fact]
    public void AMissingSceneEndsItsOperationWithAnError()
    {
        SceneLoad load = Scenes.Load("nowhere");
        Step();

        ExpectError("nowhere");
        Assert.True(load.IsDone && load.Error != null);
    }
}
