using System.Collections;
using System.Reflection;

namespace Zimbler.Data;

/// <summary>Walks the stored fields of authored data, applying their rules and running their checks.</summary>
/// <param name="visit">A further check, called for every record on the way.</param>
public sealed class DataValidator(Action<object, ValidationResultBuilder>? visit = null)
{
    private readonly ValidationResultBuilder m_Result = new();
    private readonly Dictionary<object, string> m_Paths = new(ReferenceEqualityComparer.Instance);

    public ValidationResultBuilder Validate(object root, string path = "")
    {
        Walk(root, path, runOwnCheck: true);
        return m_Result;
    }

    private void Walk(object? value, string path, bool runOwnCheck)
    {
        if (value is IList elements)
        {
            for (var i = 0; i < elements.Count; i++)
            {
                Walk(elements[i], $"{path}[{i}]", runOwnCheck);
            }
        }
        else if (value is not (null or string or Enum or EngineObject or IConvertible or TimeSpan))
        {
            WalkRecord(value, path, runOwnCheck);
        }
    }

    private void WalkRecord(object record, string path, bool runOwnCheck)
    {
        m_Paths[record] = path;
        foreach (var (key, field) in JsonRecord.Of(record.GetType()).Fields)
        {
            var value = field.GetValue(record);
            var fieldPath = path.Length == 0 ? key : $"{path}.{key}";
            Report(fieldPath, field.GetCustomAttributes<ValidationAttribute>().SelectMany(rule => rule.Check(value)));
            Walk(value, fieldPath, field.IsDefined(typeof(ValidateAttribute)));
        }

        // Each record gets a fresh builder: checks keep quiet on one that is already invalid.
        var own = new ValidationResultBuilder();
        if (runOwnCheck)
        {
            (record as IValidatable)?.Validate(own);
        }
        visit?.Invoke(record, own);
        foreach (var (field, message, culprit) in own.Errors)
        {
            var owner = m_Paths.GetValueOrDefault(culprit ?? record, path);
            Report(field.Length == 0 ? owner : $"{owner}.{field}", [message]);
        }
    }

    private void Report(string path, IEnumerable<string> messages)
    {
        m_Result.PushPath(path);
        foreach (var message in messages)
        {
            m_Result.LogError(message);
        }
        m_Result.PopPath();
    }
}
