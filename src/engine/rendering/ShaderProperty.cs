namespace Engine;

/// <summary>The name of a shader value, turned into a small number. Keep one in a static field to save the look-up.</summary>
public readonly struct ShaderProperty
{
    // Names mean the same in every world, so this table is never reset.
    private static readonly Dictionary<string, int> s_Ids = [];
    private static readonly Dictionary<int, ShaderProperty> s_Offsets = [];

    public ShaderProperty(string name)
    {
        if (!s_Ids.TryGetValue(name, out int id))
        {
            s_Ids[name] = id = s_Ids.Count + 1;
        }

        Name = name;
        Id = id;
    }

    public string Name { get; }

    public int Id { get; }

    /// <summary>Where shaders read the offset of the texture of this name: "_MainTexOffset" for "_MainTex".</summary>
    internal ShaderProperty Offset => s_Offsets.TryGetValue(Id, out var offset) ? offset : s_Offsets[Id] = Name + "Offset";

    public static implicit operator ShaderProperty(string name) => new(name);
}
