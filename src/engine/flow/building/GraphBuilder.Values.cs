using System.Collections;
using System.Text.Json;

namespace Engine;

// What a value input is given: a constant, a unit written in place, a lent value, a macro's input, or a list of any of these.
internal sealed partial class GraphBuilder
{
    private readonly ReferenceScope m_Surroundings = new("");

    private static object? Untyped(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.Null => null,
        JsonValueKind.True or JsonValueKind.False => json.GetBoolean(),
        JsonValueKind.Number => json.GetSingle(),
        JsonValueKind.String => json.GetString(),
        _ => throw new ContentException("a flag, a number or a text is needed"),
    };

    private static ValueOutput OutputOf(Unit unit, Written reader)
    {
        string? key = reader["$out"]?.Text;
        return unit.Ports.OfType<ValueOutput>().Where(output => key == null || output.Key == key).ToArray() switch
        {
            [var only] => only,
            [] => throw new ContentException($"{unit.GetType().Name} has no {(key == null ? "value to give" : $"output \"{key}\"")}"),
            _ => throw new ContentException($"\"$out\" must say which value of {unit.GetType().Name} is meant"),
        };
    }

    private static Written InputOf(GraphScope scope, string name) =>
        scope.Arguments.TryGetValue(name, out Written given) ? given
        : scope.Graph.Inputs.TryGetValue(name, out JsonElement usual) ? new Written(usual, scope, $"inputs.{name}")
        : throw new ContentException($"there is no input \"{name}\"");

    private void Fill(ValueInput input, Written value)
    {
        switch (value.Json.ValueKind == JsonValueKind.Object ? value.Name : null)
        {
            case "Input":
                Written given = InputOf(value.Scope, value.Subject);
                Guard(given, () => Fill(input, given));
                break;
            case "$from":
                string id = value["$from"]!.Value.Text;
                m_Later.Add((value, () => input.Connect(
                    OutputOf(value.Scope.Lenders.GetValueOrDefault(id) ?? throw new ContentException($"no step has the id \"{id}\""), value))));
                break;
            case "List":
                input.Connect(ListOf(input.Type, value["List"]!.Value));
                break;
            case var name when FindUnit(name) is { } type:
                ContentException.Unless(!type.IsAssignableTo(typeof(ControlUnit)), $"{name} is a step: give it an \"$id\" to read its value");
                input.Connect(OutputOf(BuildUnit(type, value, null), value));
                break;
            case { } name when input.Type.IsValueType || input.Type == typeof(string) || input.Type == typeof(object):
                throw new ContentException($"there is no unit \"{name}\"");
            case null when value.Json.ValueKind == JsonValueKind.Null || IsReferenceWithoutRunner(input, value):
                break;
            default:
                input.Hold(input.Type == typeof(object) ? Untyped(value.Json) : ReadConstant(input.Type, value));
                break;
        }
    }

    private bool IsReferenceWithoutRunner(ValueInput input, Written value) => m_Graph.Runner is null
        && input.Type.IsAssignableTo(typeof(EngineObject)) && value.Json.ValueKind == JsonValueKind.String && ReferenceScope.IsLocal(value.Text);

    private object? ReadConstant(Type type, Written value) =>
        new ValueReader(problem => Report(value.Place, problem), m_Surroundings, m_Graph.Runner?.Transform).Read(value.Json, type, null, "");

    private ValueOutput<object> ListOf(Type type, Written elements)
    {
        ContentException.Unless(type.IsAssignableTo(typeof(IList)), $"a {type.Name} is needed, not a list");
        List<ValueInput> items = [];
        foreach (Written element in elements.Elements)
        {
            items.Add(ValueInput.Of(ValueReader.ElementOf(type)));
            Guard(element, () => Fill(items[^1], element));
        }

        return new ValueOutput<object>("List", () => ValueReader.MakeList(type, [.. items.Select(item => item.Boxed)]));
    }
}
