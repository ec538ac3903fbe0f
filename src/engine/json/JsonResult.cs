namespace Engine;

/// <summary>How a read or a write ended. Only <see cref="Succeeded"/> yields a value: a warning fails it too.</summary>
public readonly record struct JsonResult(JsonOutcome Outcome, string Message, string Path = "")
{
    public static JsonResult Success => new(JsonOutcome.Success, "");

    public bool Succeeded => Outcome == JsonOutcome.Success;

    public static JsonResult Warning(string message) => new(JsonOutcome.Warning, message);

    public static JsonResult Error(string message) => new(JsonOutcome.Error, message);

    /// <summary>The error for a value of the wrong kind, such as "Expected int in 7.0".</summary>
    public static JsonResult Expected(string kind, object? json) => Error($"Expected {kind} in {JsonDictionary.Write(json)}");

    public override string ToString() => Path.Length == 0 ? Message : $"{Message} (at {Path})";
}
