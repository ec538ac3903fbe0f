namespace Zimbler.Data;

/// <summary>Reads a speed table from a JSON array. Nothing in the game uses it.</summary>
public sealed class LevelDatasJsonDeserializer
{
    public static List<T> FromJsonArray<T>(string json) => FieldMapper.FromJson<Wrapper<T>>($"{{ \"array\": {json}}}").array;

    /// <summary>The rows that name a level.</summary>
    public LevelData[] Deserialize(string json) => [.. FromJsonArray<LevelData>(json).Where(row => !string.IsNullOrEmpty(row?.GUID))];

    private sealed class Wrapper<T>
    {
        public List<T> array = [];
    }
}
