using System.Text.Json;

namespace Zimbler.Data;

/// <summary>A data file of the resources folder, with the files it includes and its patterns expanded.</summary>
public sealed class ShippedFile(string resource)
{
    private readonly JsonPatterns m_Patterns = new(Content.LoadText);

    public bool Exists => Resources.LoadText(resource) != null;

    /// <summary>On failure the result's message names the file and field.</summary>
    public JsonResult TryRead<T>(GraphSerializer serializer, out T? value)
    {
        try
        {
            var result = serializer.TryReadParsed(m_Patterns.Expand("Resources/" + resource), out value);
            return result.Succeeded ? result : new JsonResult(result.Outcome, $"{PlaceOf(result.Path)}: {result.Message}");
        }
        catch (JsonException error)
        {
            value = default;
            return JsonResult.Error(error.Message);
        }
    }

    /// <summary>Where the value at a path of what was read is written.</summary>
    public JsonPlace PlaceOf(string path) => m_Patterns.PlaceOf(path);
}
