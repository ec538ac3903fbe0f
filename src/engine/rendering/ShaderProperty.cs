namespace Engine;

/// <summary>The name of a shader value, turned into a small number. Keep one in a static field to save the look-up.</summary>
public readonly struct ShaderProperty
{
    // Names mean the same in every world, so this table is never reset.
    private static readonly Dictionary<string, int> s_Ids = [];

    public ShaderProperty(string name)
    {
        if (!s_Ids.TryGetValue(name, out int id))
        {
            s_Ids[name] = id = s_Ids.Count + 1;
        }

        Id = id;
    }

    public int Id { get; }

    public static implicit operator ShaderProperty(string name) => new(name);
}
