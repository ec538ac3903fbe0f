using System.Collections;

namespace Zimbler.Data;

/// <summary>A rule for a single value, which on a collection holds for every element. Absent values pass.</summary>
public abstract class ValidationAttributeIEnumerable : ValidationAttribute
{
    public sealed override IEnumerable<string> Check(object? value) =>
        (value as IList ?? new[] { value }).OfType<object>().Select(CheckOne).OfType<string>();

    /// <summary>Null when the value keeps the rule.</summary>
    protected abstract string? CheckOne(object value);
}
