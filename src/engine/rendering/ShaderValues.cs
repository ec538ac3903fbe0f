namespace Engine;

/// <summary>Numbers, vectors, colours and textures by name. What was never set reads as zero or none.</summary>
public sealed class ShaderValues
{
    private readonly Dictionary<int, Vector4> m_Vectors = [];
    private readonly Dictionary<int, Texture> m_Textures = [];

    public bool IsEmpty => m_Vectors.Count == 0 && m_Textures.Count == 0;

    public void SetNumber(ShaderProperty name, float value) => m_Vectors[name.Id] = new Vector4(value, 0, 0, 0);

    public void SetVector(ShaderProperty name, Vector4 value) => m_Vectors[name.Id] = value;

    public void SetColour(ShaderProperty name, Colour value) => m_Vectors[name.Id] = value.ToVector();

    public void SetTexture(ShaderProperty name, Texture? value)
    {
        if (value == null)
        {
            m_Textures.Remove(name.Id);
        }
        else
        {
            m_Textures[name.Id] = value;
        }
    }

    public void SetTextureOffset(ShaderProperty texture, Vector2 offset) => SetVector(texture.Offset, new Vector4(offset, 0, 0));

    public Vector2 GetTextureOffset(ShaderProperty texture) => GetVector(texture.Offset).AsVector2();

    public float GetNumber(ShaderProperty name) => GetVector(name).X;

    public Vector4 GetVector(ShaderProperty name) => m_Vectors.GetValueOrDefault(name.Id);

    public Colour GetColour(ShaderProperty name) => Colour.FromVector(GetVector(name));

    public Texture? GetTexture(ShaderProperty name) => m_Textures.GetValueOrDefault(name.Id);

    /// <summary>Any value but a texture, as the four numbers that a shader gets.</summary>
    public bool TryGetVector(ShaderProperty name, out Vector4 value) => m_Vectors.TryGetValue(name.Id, out value);

    /// <summary>Writes every value into the other set, over those of the same name.</summary>
    public void CopyTo(ShaderValues other)
    {
        foreach (var (id, value) in m_Vectors)
        {
            other.m_Vectors[id] = value;
        }

        foreach (var (id, texture) in m_Textures)
        {
            other.m_Textures[id] = texture;
        }
    }

    public void Clear()
    {
        m_Vectors.Clear();
        m_Textures.Clear();
    }
}
