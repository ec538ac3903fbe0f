using System.Collections;

namespace Zimbler.Data;

/// <summary>The field must be set and, with <see cref="Elements"/>, every element of it.</summary>
public sealed class NotNullAttribute : ValidationAttribute
{
    public bool Field { get; set; } = true;

    public bool Elements { get; set; }

    public override IEnumerable<string> Check(object? value)
    {
        if (Field && value == null)
        {
            yield return "Must be set.";
        }
        if (Elements && value is IList elements && elements.Contains(null))
        {
            yield return "Holds an empty element.";
        }
    }
}
