/*
 * Turns single JSON values into plain types through a table from type to reader, with ReadEnum
 * apart because enum types are not in the table. The readers build on each other: vectors, ranges
 * and rectangles share ReadSeveral, gradients use ReadColour for their stops, and a curve with
 * wraps reads its keys by a second call. Names of colours and numbers are looked up in Style,
 * names of layers in Layers. A value that does not fit ends in an exception, which is left to the
 * caller to report.
 */
using System.Globalization;
using System.Text.Json;

namespace Engine;

/// <summary>How numbers, vectors, colours, curves and their like are written in content.</summary>
internal static class PlainValues
{
    /// <summary>
    /// Looked up by exact type. A rotation is written as three Euler angles, not as the four parts
    /// of a quaternion. The pattern "is var v" matches whatever it is given and only names the
    /// array, so the default after it is not reached.
    /// </summary>
    public static readonly Dictionary<Type, Func<JsonElement, object>> Readers = new()
    {
        [typeof(bool)] = json => json.GetBoolean(),
        [typeof(byte)] = json => json.GetByte(),
        [typeof(int)] = json => json.GetInt32(),
        [typeof(uint)] = json => json.GetUInt32(),
        [typeof(long)] = json => json.GetInt64(),
        [typeof(float)] = json => ReadFloat(json),
        [typeof(double)] = json => json.GetDouble(),
        [typeof(string)] = json => json.GetString()!,
        [typeof(JsonElement)] = json => json,
        [typeof(DateTime)] = json => json.GetDateTime(),
        [typeof(TimeSpan)] = json => TimeSpan.Parse(json.GetString()!, CultureInfo.InvariantCulture),
        [typeof(Vector2)] = json => new Vector2(ReadFloats(json, 2)),
        [typeof(Vector3)] = json => new Vector3(ReadFloats(json, 3)),
        [typeof(Vector4)] = json => new Vector4(ReadFloats(json, 4)),
        [typeof(Quaternion)] = json => Rotations.Euler(new Vector3(ReadFloats(json, 3))),
        [typeof(Rect)] = json => ReadFloats(json, 4) is var v ? new Rect(v[0], v[1], v[2], v[3]) : default,
        [typeof(FloatRange)] = json => ReadFloats(json, 2) is var v ? new FloatRange(v[0], v[1]) : default,
        [typeof(IntRange)] = json => ReadSeveral(json, 2, end => end.GetInt32()) is var v ? new IntRange(v[0], v[1]) : default,
        [typeof(Colour)] = json => ReadColour(json),
        [typeof(Colour32)] = json => (Colour32)ReadColour(json),
        [typeof(LayerMask)] = json => ReadMask(json),
        [typeof(Curve)] = ReadCurve,
        [typeof(Gradient)] = ReadGradient,
    };

    /// <summary>
    /// Takes names only; on a JSON number GetString throws.
    /// </summary>
    public static int ReadLayer(JsonElement json) =>
        Layers.TryGetNumber(json.GetString()!, out int layer) ? layer : throw new ContentException($"there is no layer '{json}'");

    /// <summary>A name, or for flags a list of names.</summary>
    public static object ReadEnum(JsonElement json, Type type)
    {
        // ["A", "B"] becomes "A,B", which TryParse combines into one value. An empty list becomes
        // "0", the value with no flags. Upper and lower case must match.
        string names = string.Join(',', ValueReader.OneOrMany(json).Select(name => name.GetString()).DefaultIfEmpty("0"));
        return Enum.TryParse(type, names, out object? value) ? value : throw new ContentException($"'{names}' is no {type.Name}");
    }

    /// <summary>
    /// JSON has no number for infinity, so it is written as text. Any other text is the name of a
    /// number in the style file, and an unknown name throws.
    /// </summary>
    private static float ReadFloat(JsonElement json) =>
        json.ValueKind != JsonValueKind.String ? json.GetSingle()
        : json.ValueEquals("Infinity") ? float.PositiveInfinity
        : Style.Number(json.GetString()!);

    /// <summary>
    /// Each place may hold a name from the style file as well as a number. A lone 2 read for three
    /// places gives 2, 2, 2, while a list must have exactly the right length.
    /// </summary>
    private static float[] ReadFloats(JsonElement json, int count) => ReadSeveral(json, count, ReadFloat);

    /// <summary>One number stands for all of them.</summary>
    private static T[] ReadSeveral<T>(JsonElement json, int count, Func<JsonElement, T> read) =>
        json.ValueKind != JsonValueKind.Array ? [.. Enumerable.Repeat(read(json), count)]
        : json.GetArrayLength() == count ? [.. json.EnumerateArray().Select(read)]
        : throw new ContentException($"{count} numbers are needed, not {json.GetArrayLength()}");

    /// <summary>
    /// A list must hold four numbers, and a single number is not accepted here. Text is a colour
    /// code or a name, as Style reads it.
    /// </summary>
    private static Colour ReadColour(JsonElement json) =>
        json.ValueKind == JsonValueKind.Array ? Colour.FromVector(new Vector4(ReadFloats(json, 4)))
        : Style.TryGetColour(json.GetString(), out Colour colour) ? colour
        : throw new ContentException($"'{json}' is no colour");

    /// <summary>
    /// {"except": ["A", "B"]} is every layer but those two. "Everything" has this meaning only when
    /// it stands alone, since in a list it would be looked up as a layer's name.
    /// </summary>
    private static LayerMask ReadMask(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.Object => ~ReadMask(json.GetProperty("except")),
        JsonValueKind.String when json.ValueEquals("Everything") => LayerMask.Everything,
        _ => LayerMask.Of(ValueReader.OneOrMany(json).Select(ReadLayer).ToArray()),
    };

    private static Gradient ReadGradient(JsonElement json)
    {
        JsonElement[] stops = [.. ValueReader.OneOrMany(json)];
        // Stops without a position are spread evenly by their index: three colours lie at 0, 0.5
        // and 1. The lower limit of 1 keeps a single stop from dividing zero by zero. A list is
        // taken as [position, colour], so a colour in numbers needs a position before it.
        return new Gradient(stops.Select((stop, index) => stop.ValueKind == JsonValueKind.Array
            ? (stop[0].GetSingle(), ReadColour(stop[1]))
            : (index / MathF.Max(stops.Length - 1, 1), ReadColour(stop))));
    }

    /// <summary>A constant, a list of keys, or <c>{"keys": [...], "before": wrap, "after": wrap}</c>.</summary>
    private static Curve ReadCurve(JsonElement json)
    {
        if (json.ValueKind != JsonValueKind.Object)
        {
            return json.ValueKind == JsonValueKind.Number ? Curve.Constant(json.GetSingle()) : new Curve([.. json.EnumerateArray().Select(ReadKey)]);
        }

        // Read ahead of the loop, because the wraps need a curve to be set on and may stand before
        // the keys in the file.
        Curve curve = ReadCurve(json.GetProperty("keys"));
        foreach (JsonProperty entry in json.EnumerateObject())
        {
            switch (entry.Name)
            {
                // Already read above, and named here so that it does not count as unknown.
                case "keys": break;
                case "before": curve.PreWrap = Content.Read<CurveWrap>(entry.Value); break;
                case "after": curve.PostWrap = Content.Read<CurveWrap>(entry.Value); break;
                default: throw new ContentException($"a curve has no '{entry.Name}'");
            }
        }

        return curve;
    }

    /// <summary>
    /// The length decides: [0, 1, 2] arrives and leaves with slope 2, [0, 1, 2, 3] arrives with 2
    /// and leaves with 3. A slope may be "Infinity", since the numbers go through ReadFloat.
    /// </summary>
    private static CurveKey ReadKey(JsonElement json) => json.EnumerateArray().Select(ReadFloat).ToArray() switch
    {
        [var time, var value] => new CurveKey(time, value),
        [var time, var value, var slope] => new CurveKey(time, value, slope, slope),
        [var time, var value, var arriving, var leaving] => new CurveKey(time, value, arriving, leaving),
        _ => throw new ContentException("a key is [time, value], with one slope or two after them"),
    };
}
