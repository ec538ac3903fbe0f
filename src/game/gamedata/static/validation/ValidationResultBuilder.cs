namespace Zimbler.Data;

/// <summary>Collects the messages of one validation run, each under the path that was being examined.</summary>
public sealed class ValidationResultBuilder
{
    private readonly Stack<string> m_Path = new();
    private readonly List<Error> m_Errors = [];

    public string Path => m_Path.TryPeek(out var path) ? path : "";

    public bool Valid => m_Errors.Count == 0;

    public IReadOnlyList<Error> Errors => m_Errors;

    public void PushPath(string path) => m_Path.Push(path);

    public void PopPath() => m_Path.Pop();

    /// <param name="culprit">The record at fault, where that lies further down than the one being examined.</param>
    public void LogError(string? message, object? culprit = null) =>
        m_Errors.Add(new Error(Path, message ?? "*Missing validation error message*", culprit));

    /// <summary>Logs an error, under a field of the record if one is named, unless the rule holds.</summary>
    public void Require(bool holds, string field, string message, object? culprit = null)
    {
        if (!holds)
        {
            PushPath(field);
            LogError(message, culprit);
            PopPath();
        }
    }

    /// <summary>Logs an error for every item whose key another item has too.</summary>
    public void LogDuplicates<T, TKey>(IEnumerable<T>? items, Func<T, TKey> key, Func<T, string> message)
    {
        var groups = (items ?? []).Where(item => item is not null).GroupBy(key).Where(group => group.Count() > 1);
        foreach (var item in groups.SelectMany(group => group))
        {
            LogError(message(item), item);
        }
    }

    /// <summary>Names that code and analytics compare must be visible and plain ASCII.</summary>
    public void CheckName(string? name, string subject)
    {
        if (string.IsNullOrWhiteSpace(name))
        {
            LogError($"{subject} is all whitespace");
        }
        else if (!System.Text.Ascii.IsValid(name))
        {
            LogError($"{subject} is using non-standard ASCII characters");
        }
    }

    public override string ToString() => string.Concat(m_Errors.Select(error => $"{error.Path}: {error.Message}\n"));

    public readonly record struct Error(string Path, string Message, object? Culprit);
}
