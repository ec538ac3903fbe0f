using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Maps JSON onto the public fields of a plain record. What the text leaves out is never null afterwards: it is an empty
/// text, an empty list or a default record.
/// </summary>
public static class FieldMapper
{
    private static readonly GraphSerializer s_Serializer = new() { Plain = true };

    /// <exception cref="JsonException">The text is not JSON, or a value does not fit its field.</exception>
    public static T FromJson<T>(string text) =>
        TryFromJson<T>(text, out var value, out var error) ? value : throw new JsonException(error);

    public static bool TryFromJson<T>(string? text, [NotNullWhen(true)] out T? value, out string error)
    {
        var result = s_Serializer.TryRead(text ?? "", out value);
        error = result.ToString();
        return result.Succeeded && value is not null;
    }

    /// <exception cref="JsonException">The record contains itself.</exception>
    public static string ToJson(object value, bool indented = false)
    {
        var result = s_Serializer.TryWrite(value, out var text, indented);
        return result.Succeeded ? text : throw new JsonException(result.ToString());
    }

    internal static bool CanCreate(Type type) =>
        type.IsValueType
        || (!type.IsAbstract
            && type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes) != null);

    internal static object? Blank(Type type) => Blank(type, []);

    /// <param name="enclosing">The record types being filled; one that contains itself ends in null.</param>
    internal static void FillAbsent(object record, Type[] enclosing)
    {
        foreach (var field in JsonRecord.Of(record.GetType()).Fields.Values.Where(field => field.IsPublic))
        {
            var value = field.GetValue(record);
            if (value == null)
            {
                field.SetValue(record, Blank(field.FieldType, [.. enclosing, record.GetType()]));
            }
            else if (field.FieldType.IsValueType && !JsonScalars.Covers(field.FieldType))
            {
                FillAbsent(value, enclosing);
                field.SetValue(record, value);
            }
        }
    }

    private static object? Blank(Type type, Type[] enclosing)
    {
        if (type == typeof(string))
        {
            return "";
        }
        if (type.IsArray)
        {
            return Activator.CreateInstance(type, 0);
        }
        var blank = CanCreate(type) && !enclosing.Contains(type) ? Activator.CreateInstance(type, nonPublic: true) : null;
        if (blank != null)
        {
            FillAbsent(blank, enclosing);
        }
        return blank;
    }
}
