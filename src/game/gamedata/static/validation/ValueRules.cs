/*
 * Rules for authored values, written as attributes whose argument is the limit or pattern. Each
 * class overrides CheckOne, which gets one value and returns null when it passes or a message when
 * it fails. The casts unbox and so demand the exact type: a float rule given a boxed int throws
 * InvalidCastException instead of returning a message.
 */
using System.Text.RegularExpressions;

namespace Zimbler.Data;

public sealed class GteFloatAttribute(float least) : ValidationAttributeIEnumerable
{
    /// <summary>
    /// NaN fails, since every ordered comparison with it is false.
    /// </summary>
    protected override string? CheckOne(object value) => (float)value >= least ? null : $"{value} is less than {least}.";
}

public sealed class GtFloatAttribute(float bound) : ValidationAttributeIEnumerable
{
    protected override string? CheckOne(object value) => (float)value > bound ? null : $"{value} is not more than {bound}.";
}

public sealed class LteFloatAttribute(float most) : ValidationAttributeIEnumerable
{
    protected override string? CheckOne(object value) => (float)value <= most ? null : $"{value} is more than {most}.";
}

public sealed class GteIntAttribute(int least) : ValidationAttributeIEnumerable
{
    protected override string? CheckOne(object value) => (int)value >= least ? null : $"{value} is less than {least}.";
}

public sealed class StringLengthAttribute(int length) : ValidationAttributeIEnumerable
{
    /// <summary>
    /// Length counts UTF-16 units, so a character stored as a surrogate pair counts as two.
    /// </summary>
    protected override string? CheckOne(object value) =>
        ((string)value).Length == length ? null : $"\"{value}\" must have exactly {length} characters.";
}

public sealed class StringMinLengthAttribute(int length) : ValidationAttributeIEnumerable
{
    protected override string? CheckOne(object value) =>
        ((string)value).Length >= length ? null : $"\"{value}\" must have at least {length} characters.";
}

public sealed class StringMatchAttribute(string expression) : ValidationAttributeIEnumerable
{
    protected override string? CheckOne(object value)
    {
        try
        {
            // IsMatch accepts a match anywhere in the text: the expression b passes abc, but ^b$
            // does not.
            return Regex.IsMatch((string)value, expression) ? null : $"\"{value}\" does not match {expression}.";
        }
        catch (RegexParseException)
        {
            // A malformed pattern only shows when a value is checked, and is reported like a
            // failed value.
            return $"The rule's pattern {expression} is no regular expression.";
        }
    }
}
