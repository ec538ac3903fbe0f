using System.Text.Json;

namespace Engine;

/// <summary>Makes the units of a graph and wires their control. A mistake is logged with its place, and the rest is still built.</summary>
internal sealed partial class GraphBuilder
{
    private readonly UnitGraph m_Graph;
    private readonly List<(Written Step, Junction At)> m_Steps = [];

    /// <summary>What may name something further down in its file.</summary>
    private readonly List<(Written Where, Action Work)> m_Later = [];
    private readonly List<(Written Where, Action Work)> m_Checks = [];
    private bool m_HasMistakes;

    private GraphBuilder(UnitGraph graph) => m_Graph = graph;

    /// <param name="roots">The objects among which references are looked up. Without a runner, they are left empty.</param>
    public static UnitGraph Build(FlowGraph? graph, FlowRunner? runner = null, IEnumerable<Transform>? roots = null)
    {
        var builder = new GraphBuilder(new UnitGraph(runner, knowsVariables: graph is not { IsMacro: true }));
        if (graph != null)
        {
            builder.m_Surroundings.Roots.AddRange(roots ?? []);
            builder.BuildWhole(new GraphScope(graph, null));
        }

        return builder.m_Graph;
    }

    private static Type? FindUnit(string? name) => name != null && ContentTypes.Find(name, typeof(Unit)) is { IsAbstract: false } type ? type : null;

    private void BuildWhole(GraphScope scope)
    {
        foreach ((string name, JsonElement value) in scope.Graph.Variables)
        {
            Guard(new Written(value, scope, $"variables.{name}"), () => m_Graph.Variables[name] = Untyped(value));
        }

        if (scope.Graph.IsMacro && FindUnit(scope.Graph.Name) != null)
        {
            Report(scope.Graph.File, "a macro cannot bear the name of a unit");
        }

        BuildFile(scope, m_Graph.Start, null);
        m_Later.Concat(m_Checks).ToList().ForEach(later => Guard(later.Where, later.Work));
        if (!m_HasMistakes)
        {
            ReportUnreached();
        }
    }

    private void BuildFile(GraphScope scope, Junction entry, Junction? after) =>
        BuildSteps(scope.Graph.Steps.Select((step, index) => new Written(step, scope, $"steps[{index}]")), entry, after);

    private void BuildSteps(IEnumerable<Written> steps, Junction at, Junction? after)
    {
        foreach (Written step in steps)
        {
            (Junction here, Junction next) = (at, new Junction());
            if (!Guard(step, () => BuildStep(step, here, next)))
            {
                here.LeadTo(next);
            }

            at = next;
        }

        at.LeadTo(after);
    }

    private void BuildStep(Written step, Junction at, Junction next)
    {
        m_Steps.Add((step, step.Name == "Label" ? next : at));
        switch (step.Name)
        {
            case "Stop":
                break;
            case "Label":
                ContentException.Unless(step.Scope.Labels.TryAdd(step.Subject, next), $"the label \"{step.Subject}\" stands twice");
                at.LeadTo(next);
                break;
            case "Goto":
                m_Later.Add((step, () => ContentException.Unless(
                    at.LeadTo(step.Scope.Labels.GetValueOrDefault(step.Subject) ?? throw new ContentException($"there is no label \"{step.Subject}\"")),
                    "this goes round without a step in between")));
                break;
            case var name when FindUnit(name) is { } type:
                ContentException.Unless(type.IsAssignableTo(typeof(ControlUnit)), $"{name} is a value, not a step");
                at.Unit = (ControlUnit)BuildUnit(type, step, next);
                break;
            case var name:
                BuildMacro(FlowGraph.FindMacro(name ?? "") ?? throw new ContentException($"there is no unit or macro \"{name}\""), step, at, next);
                break;
        }
    }

    private void BuildMacro(FlowGraph macro, Written step, Junction at, Junction next)
    {
        ContentException.Unless(!step.Scope.IsInside(macro), $"the macro {macro.Name} uses itself");
        var scope = new GraphScope(macro, step.Scope);
        foreach ((string key, Written value) in step.Entries.Where(entry => entry.Value.Json.ValueKind != JsonValueKind.Null))
        {
            Guard(value, () => scope.Arguments[(key == step.Name ? macro.Inputs.Keys.FirstOrDefault() : macro.Inputs.ContainsKey(key) ? key : null)
                ?? throw new ContentException($"{macro.Name} has no such input")] = value);
        }

        BuildFile(scope, at, next);
    }

    private Unit BuildUnit(Type type, Written written, Junction? next)
    {
        var unit = (Unit)Activator.CreateInstance(type)!;
        (unit.Graph, unit.Place) = (m_Graph, written.Place);
        m_Graph.Units.Add(unit);

        Port[] ports = [.. unit.Ports];
        foreach (ControlOutput output in ports.OfType<ControlOutput>().Where(output => output.Kind != ControlOutput.Role.Beside))
        {
            output.Junction.Next = next;
        }

        foreach ((int index, (string key, Written value)) in written.Entries.Index())
        {
            Guard(value, () =>
            {
                if (key == "$id")
                {
                    ContentException.Unless(written.Scope.Lenders.TryAdd(value.Text, unit), $"the id \"{value.Text}\" stands twice");
                }
                else if (key != "$out" && value.Json.ValueKind != JsonValueKind.Null)
                {
                    Fill(index == 0 ? FirstPort(ports) : Array.Find(ports, port => port.Key == key && IsWritten(port)), value, unit, next);
                }
            });
        }

        m_Checks.Add((written, unit.Check));
        return unit;

        static bool IsWritten(Port port) => port is ValueInput or ControlOutput { Kind: not ControlOutput.Role.Main };

        // A unit without value inputs, such as Fork, takes steps in that place.
        static Port? FirstPort(Port[] ports) =>
            Array.Find(ports, port => port is ValueInput) ?? Array.Find(ports, port => port is ControlOutput { Kind: ControlOutput.Role.Beside });
    }

    private void Fill(Port? port, Written value, Unit unit, Junction? next)
    {
        switch (port)
        {
            case ValueInput input:
                Fill(input, value);
                break;
            case ControlOutput output:
                BuildSteps(value.Elements, output.Junction, output.Kind == ControlOutput.Role.Beside ? null : next);
                break;
            default:
                throw new ContentException($"{unit.GetType().Name} has no such port");
        }
    }

    private void ReportUnreached()
    {
        HashSet<Junction> reached = [];
        Stack<Junction?> open = new([m_Graph.Start, .. m_Steps.Select(step => step.At).Where(at => at.Unit is { IsControlRoot: true })]);
        while (open.TryPop(out Junction? at))
        {
            if (at != null && reached.Add(at))
            {
                open.Push(at.Next);
                at.Unit?.Ports.OfType<ControlOutput>().ToList().ForEach(output => open.Push(output.Junction));
            }
        }

        if (m_Steps.Find(step => !reached.Contains(step.At)) is { At: not null } lost)
        {
            Report(lost.Step.Place, "nothing leads to this step");
        }
    }

    private bool Guard(Written where, Action work)
    {
        bool done = false;
        ValueReader.Guard(problem => Report(where.Place, problem), "", () =>
        {
            work();
            done = true;
        });
        m_HasMistakes |= !done;
        return done;
    }

    private void Report(string place, string problem)
    {
        m_HasMistakes = true;
        Content.Report(place, problem);
    }
}
