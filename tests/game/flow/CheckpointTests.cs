/*
 * Runs small flow graphs to check how checkpoints store progress and choose where a graph resumes,
 * how mistakes in a graph are reported, and how a parent graph waits for a child. Note steps write
 * into Notes, whose text shows which steps ran and in what order.
 */
namespace Tests;

public sealed class CheckpointTests : GraphTest
{
    /// <summary>
    /// Progress 3 resumes at Story checkpoint 2, the highest not above it. Replicator 3 is passed
    /// over as another group's, and the twin because Beat comes first.
    /// </summary>
    private const string Story = """
        { "Resume": "Story", "Flow": "." },
        { "Checkpoint": "Story", "Number": 0 }, { "Note": "a" }, "Beat",
        { "Checkpoint": "Replicator", "Number": 3, "IgnoreSave": true }, { "Note": "c" }, "Stop",
        { "Checkpoint": "Story", "Number": 2 }, { "Note": "twin" }, "Stop",
        { "Checkpoint": "Story", "Number": 5 }, { "Note": "d" }
        """;

    /// <summary>
    /// Checkpoint 2 sits inside a nested flow, so resuming has to look into Beat as well. Its
    /// Resume steps run only when the graph is entered there, which gives "back b c" instead of "a
    /// b c".
    /// </summary>
    public CheckpointTests() => AddFile("flow/story/Beat.flow", """
        { "steps": [{ "Checkpoint": "Story", "Number": 2, "Resume": [{ "Note": "back" }] }, { "Note": "b" }] }
        """);

    /// <summary>
    /// Checkpoint group 0 is the one that the graphs here call Story.
    /// </summary>
    private static float Progress
    {
        get => GameProgress.GetCheckpoint(0);
        set => GameProgress.SetCheckpoint(0, value);
    }

    [Theory]
    [InlineData(0f, "a b c", 2f)]
    [InlineData(3f, "back b c", 3f)]
    [InlineData(7f, "d", 7f)]
    public void AGraphGoesOnBehindTheLastCheckpointPassed(float progress, string notes, float afterKill)
    {
        Player.Boot();
        Progress = progress;
        KestraneSaveFile.Instance.Save();
        Run(0.5f);
        RunGraph(Story);
        Run(0.5f);
        Assert.Equal(notes, Notes);

        // The kill shows what the checkpoints themselves have saved: 0 has become 2, while 3 is
        // not lowered to 2.
        Player.Kill();
        Player.Boot();
        Assert.Equal(afterKill, Progress);
    }

    [Fact]
    public void ProgressIsOnlyRaisedByAMinimumButLoweredByACheckpoint()
    {
        Player.Boot();
        Progress = 4f;
        // From 4, a minimum of 2 changes nothing and a minimum of 6 raises it; the checkpoint with
        // IgnoreSave then sets 1.
        RunGraph("""
            { "SetMinProgress": "Story", "Number": 2 }, { "Note": { "Progress": "Story" } },
            { "SetMinProgress": "Story", "Number": 6 }, { "Note": { "Progress": "Story" } },
            { "Checkpoint": "Story", "Number": 1, "IgnoreSave": true }, { "Note": { "Progress": "Story" } }
            """);
        Assert.Equal("4 6 1", Notes);
    }

    [Theory]
    [InlineData(""" { "Checkpoint": "Stray" } """, "does not list this group")]
    [InlineData(""" { "Checkpoint": "Storey" } """, "there is no checkpoint group \"Storey\"")]
    [InlineData(""" { "RoomUnlock": "Cantine" } """, "steps[0].RoomUnlock: there is no room \"Cantine\"")]
    [InlineData(""" { "ShowTextAlertPopup": { "GetLocalisation": "Nothing_At_All" } } """, "is no LocalisationEnum")]
    [InlineData(""" { "InstantiateFlow": "mute" }, "Note" """, "has no FlowCallback")]
    public void AMistakeIsFoundBeforeTheGraphRuns(string steps, string message)
    {
        AddFile("flow/checkpoints/Stray.asset", """{ "$type": "CheckpointGroup" }""");
        AddFile("mute.object", """{ "components": { "FlowRunner": {} } }""");
        // The graph is only made, not run, and the error is expected already.
        MakeGraph(steps);
        ExpectError(message);
    }

    [Fact]
    public void AParentWaitsForItsChildGraphWhichThenLeaves()
    {
        // The child stays at Hold until Release, and only its RunFlowCallback lets the parent go
        // on.
        AddFile("child.flow", """{ "steps": [{ "Note": "child" }, "Hold", { "RunFlowCallback": "." }] }""");
        AddFile("child.object", """{ "components": { "FlowRunner": { "m_Graph": "child" }, "FlowCallback": {} } }""");
        // InstantiateFlow without a name is passed over. The child is still under Nest right after
        // its callback, and gone 0.1 seconds later.
        RunGraph("""
            "InstantiateFlow", { "InstantiateFlow": "child", "Parent": "./Nest" }, { "Note": { "HasChildren": "./Nest" } },
            { "Wait": 0.1 }, { "Note": { "HasChildren": "./Nest" } }
            """);
        Run(1f);
        Assert.Equal("child", Notes);

        Release();
        Run(0.2f);
        Assert.Equal("child True False", Notes);
    }
}
