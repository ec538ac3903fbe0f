/*
 * Runs small flow graphs written as JSON and checks the order of their steps, the messages for
 * mistakes and the behaviour over time. GraphTest supplies the runner and the Note and Hold units,
 * so most results are one line of notes joined by spaces. The constructor adds two macros: Twice
 * notes both its inputs, and Raise sets the variable Flag and then uses Twice. A graph starts in
 * the frame after it is made, so notes are read only after a Step.
 */
namespace Tests;

public sealed class FlowTests : GraphTest
{
    public FlowTests()
    {
        // A null input counts as not given, so a Note fed from an empty "What" writes its default
        // "-". The label "end" belongs to the macro alone.
        AddFile("flow/macros/Twice.flow", """
            { "inputs": { "What": null, "Then": "z" }, "steps": [{ "Note": { "Input": "What" } }, { "Goto": "end" }, { "Label": "end" }, { "Note": { "Input": "Then" } }] }
            """);
        AddFile("flow/story/Raise.flow", """{ "inputs": { "Who": "x" }, "steps": [{ "SetVariable": "Flag", "Value": true }, { "Twice": { "Input": "Who" } }] }""");
    }

    /// <summary>
    /// In the loop case Flag is false at first, so "-" is followed by Raise with "x z" and a jump
    /// back; then Flag is true and the run ends after a second "-". In the Fork case a waiting
    /// branch holds up neither its neighbour nor the steps after it. In the last case two notes
    /// exist when Hold begins, so the list [7, 2] is written straight after "n"; the final Note
    /// would need a Release.
    /// </summary>
    [Theory]
    [InlineData(""" { "Note": "a" }, "Note", { "Note": null, "Text": "c" }, "Stop" """, "a - c")]
    [InlineData(""" { "If": true, "True": [{ "Note": "t" }], "False": [{ "Note": "f" }] }, { "Note": "on" } """, "t on")]
    [InlineData(""" { "If": { "GetVariable": "Flag" }, "True": ["Stop"] }, { "Note": "on" } """, "on")]
    [InlineData(""" { "Fork": [{ "Note": "a" }, { "Wait": 1 }, { "Note": "never" }] }, { "Fork": [{ "Note": "b" }] }, { "Note": "c" } """, "a b c")]
    [InlineData(""" { "Label": "top" }, "Note", { "If": { "Not": { "GetVariable": "Flag" } }, "True": ["Raise", { "Goto": "top" }] } """, "- x z -")]
    [InlineData(""" { "Twice": "a" }, { "Twice": null, "Then": 2 }, { "Raise": { "AtLeast": 2, "B": 2.5 } } """, "a z - 2 False z")]
    [InlineData(""" { "Note": { "And": true, "B": { "Or": false, "B": { "Equal": "a", "B": "a" } } } }, { "Note": { "HasChildren": "." } }, { "Note": { "HasChildren": "#Nest" } } """, "True True False")]
    [InlineData("""
        { "Note": { "Equal": { "$from": "h", "$out": "Day" }, "B": "Friday" } }, { "Note": { "Equal": { "$from": "h", "$out": "Count" }, "B": 1 } },
        { "Hold": null, "$id": "h", "Begun": [{ "Note": "n", "Numbers": { "List": [7, { "$from": "h", "$out": "Count" }] } }] }, "Note"
        """, "True True n72")]
    public void StepsRunInTheOrderOfTheirWiring(string steps, string notes)
    {
        MakeGraph(steps);
        // Making the graph runs none of its steps.
        Assert.Equal("", Notes);
        Step();
        Assert.Equal(notes, Notes);
    }

    [Theory]
    [InlineData(""" "Note", "Nope" """, "test.flow, steps[1]: there is no unit or macro \"Nope\"")]
    [InlineData(""" { "If": true, "True": ["Note", { "Note": 1, "Txt": 2 }] } """, "steps[0].True[1].Txt: Note has no such port")]
    [InlineData(""" { "Note": 1, "Exit": [] } """, "steps[0].Exit: Note has no such port")]
    [InlineData(""" { "Goto": "end" }, "Twice" """, "there is no label \"end\"")]
    [InlineData(""" { "Label": "a" }, { "Goto": "a" } """, "goes round")]
    [InlineData(""" { "SetVariable": "Flog" } """, "there is no variable \"Flog\"")]
    [InlineData(""" { "Note": { "Input": "What" } } """, "there is no input \"What\"")]
    [InlineData(""" { "Twice": 1, "Than": 2 } """, "steps[0].Than: Twice has no such input")]
    [InlineData(""" { "Wait": true } """, "steps[0].Wait:")]
    [InlineData(""" { "Wait": { "Not": true } } """, "a Single is needed, not a Boolean")]
    [InlineData(""" { "If": { "Nut": true } } """, "there is no unit \"Nut\"")]
    [InlineData(""" { "If": { "HasChildren": "#Nowhere" } } """, "Nowhere")]
    [InlineData(""" { "Hold": null, "$id": "h" }, { "Note": { "$from": "h" } } """, "\"$out\" must say")]
    [InlineData(""" { "Hold": null, "$id": "h" }, { "If": { "Equal": { "$from": "h", "$out": "Day" }, "B": "Fryday" } } """, "'Fryday' is no DayOfWeek")]
    [InlineData(""" "Note", "Stop", "Note" """, "steps[2]: nothing leads to this step")]
    [InlineData(""" "Again" """, "flow/macros/Again.flow, steps[0]: the macro Again uses itself")]
    public void AMistakeIsToldOnceWithItsPlace(string steps, string message)
    {
        // Used by the last case only, where the place named is the macro's file and not the test
        // graph.
        AddFile("flow/macros/Again.flow", """{ "steps": ["Again"] }""");
        MakeGraph(steps);
        Assert.Equal(1, ExpectError(message));
    }

    [Fact]
    public void LoadingEveryFileChecksMacrosAndWhatAScenesGraphNames()
    {
        // "If" is a unit already, so a macro of that name is refused.
        AddFile("flow/macros/If.flow", """{ "steps": [] }""");
        AddFile("lost.flow", """{ "steps": [{ "If": { "HasChildren": "#Nowhere" } }] }""");
        // Names such as "#Nowhere" are looked up among the objects around a runner, so the check
        // needs a scene that uses the graph.
        AddFile("lost.scene", """{ "objects": [{ "components": { "FlowRunner": { "m_Graph": "lost" } } }] }""");
        ContentCheck.LoadEverything();
        Assert.Equal((1, 1), (ExpectError("cannot bear the name of a unit"), ExpectError("Nowhere")));
    }

    [Fact]
    public void AWaitingGraphAllocatesNothingAndGoesOnWhenItsTimeHasCome()
    {
        // Count is the number of notes so far, which the forked branch can read although Hold
        // comes later. It becomes 1 when "a" is written, and only then does the wait of one second
        // begin.
        FlowRunner runner = RunGraph("""
            { "Fork": [{ "WaitUntil": { "Equal": { "$from": "h", "$out": "Count" }, "B": 1 } }, { "Wait": 1 }, { "Note": "b" }] },
            { "WaitUntil": { "GetVariable": "Flag" } }, { "Note": "a" }, { "Hold": null, "$id": "h" }
            """);
        // Lets the start and the first waiting frames pass before measuring, as these may
        // allocate.
        Step(3);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Step(10);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        runner.SetVariable("Flag", true);
        Run(0.9f);
        Assert.Equal("a", Notes);
        // Now 1.1 seconds have passed since the flag was set, just beyond the wait.
        Run(0.2f);
        Assert.Equal("a b", Notes);
    }

    [Fact]
    public void ADestroyedRunnerGoesNoFurther()
    {
        RunGraph(""" "Hold", "Note" """).SceneObject.Destroy();
        // Calls the continuation that Hold left behind, which must do nothing once its runner is
        // gone.
        Release();
        Assert.Equal("", Notes);
    }

    [Fact]
    public void ALoopWithoutAWaitIsAnErrorOfWhoeverStartedIt()
    {
        // Hold puts the loop off until Release, so the exception must come out of that call and
        // not out of a frame step.
        RunGraph(""" "Hold", { "Label": "a" }, { "Fork": [{ "Goto": "a" }] } """);
        Assert.Throws<InvalidOperationException>(Release);
        Assert.Equal(1, ExpectError("test.flow, steps[2]: more than 1000 steps"));
    }
}
