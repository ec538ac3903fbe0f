/*
 * Gives flow tests a runner for a few lines of steps and two units whose effects can be read back.
 * MakeGraph writes the steps to a file and builds an object that runs it, and RunGraph also passes
 * the first frame. The units are made by the graph and not by the test, so they share static
 * fields with it, which the constructor resets for each test.
 */
namespace Tests;

/// <summary>Runs small graphs. Their "Note" steps write into <see cref="Notes"/>, and "Hold" waits for <see cref="Release"/>.</summary>
public abstract class GraphTest : ShipTest
{
    private static readonly List<string> s_Notes = [];
    private static Action? s_Held;

    protected GraphTest()
    {
        ContentTypes.Register(typeof(GraphTest).Assembly);
        s_Notes.Clear();
        s_Held = null;
    }

    protected static string Notes => string.Join(' ', s_Notes);

    /// <summary>
    /// Needs a Hold that has already run, or the field is null and this throws. Only the latest
    /// Hold is remembered.
    /// </summary>
    protected static void Release() => s_Held!();

    /// <summary>Copies a runner with these steps, which have the variable "Flag". They start in the next frame.</summary>
    protected FlowRunner MakeGraph(string steps)
    {
        AddFile("test.flow", $$"""{ "variables": { "Flag": false }, "steps": [{{steps}}] }""");
        return MakeObject("""{ "components": { "FlowRunner": { "m_Graph": "test" } }, "children": [{ "name": "Nest" }] }""").GetComponent<FlowRunner>()!;
    }

    protected FlowRunner RunGraph(string steps)
    {
        FlowRunner runner = MakeGraph(steps);
        Step();
        return runner;
    }

    public sealed class Note : StepUnit
    {
        public ValueInput<object?> Text { get; } = new("Text", "-");

        public ValueInput<int[]> Numbers { get; } = new("Numbers", []);

        protected override void Run(GraphFlow flow)
        {
            // The numbers follow the text without a gap: "n" with 7 and 2 becomes "n72".
            s_Notes.Add(Text.Value + string.Concat(Numbers.Value));
            flow.Invoke(Exit);
        }
    }

    public sealed class Hold : StepUnit
    {
        public ControlOutput Begun { get; } = new("Begun", ControlOutput.Role.Beside);

        /// <summary>
        /// Counted at each reading, so a condition that waits on it sees later notes.
        /// </summary>
        public ValueOutput<int> Count => field ??= new("Count", () => s_Notes.Count);

        public ValueOutput<DayOfWeek> Day { get; } = new("Day", () => DayOfWeek.Friday);

        protected override void Run(GraphFlow flow)
        {
            // Exit is only stored here, so the steps behind it wait while those at Begun run at
            // once.
            s_Held = Later(Exit);
            flow.Invoke(Begun);
        }
    }
}
