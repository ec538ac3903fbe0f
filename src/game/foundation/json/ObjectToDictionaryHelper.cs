using System.Reflection;

namespace Zimbler.Foundation;

/// <summary>Turns a record into a map that the JSON writer takes. Nothing in the game uses it.</summary>
public static class ObjectToDictionaryHelper
{
    /// <summary>The public properties, then the public fields, without those that hold nothing.</summary>
    public static Dictionary<string, object?> ToDictionary(object? source)
    {
        if (source == null)
        {
            throw new ArgumentNullException(nameof(source), "Unable to convert object to a dictionary. The source object is null.");
        }

        const BindingFlags Visible = BindingFlags.Public | BindingFlags.Instance;
        var properties = source.GetType().GetProperties(Visible)
            .Where(property => property.CanRead && property.GetIndexParameters().Length == 0)
            .Select(property => (property.Name, Value: property.GetValue(source)));
        var fields = source.GetType().GetFields(Visible).Select(field => (field.Name, Value: field.GetValue(source)));
        return properties.Concat(fields).Where(member => member.Value != null).ToDictionary();
    }
}
