namespace Engine;

/// <summary>
/// Another look for all that a camera sees. Its shader gets the values of the material that it replaces, and two more:
/// "_Tag", the value that the replaced shader gives the tag, and "_SeeThrough".
/// </summary>
public sealed class ShaderReplacement
{
    /// <summary>If it is opaque, what is see-through stays so.</summary>
    public Material Look = Material.Default;

    /// <summary>With a name here, whatever has a shader without that tag is left out.</summary>
    public string Tag = "";

    private readonly Dictionary<(string Shader, Blending Blend, bool TwoSided, bool InsideOut), Material?> m_Made = [];

    /// <summary>None: it is not drawn.</summary>
    internal Material? For(Material original)
    {
        var kind = (original.Shader, original.Blend, original.TwoSided, original.InsideOut);
        return m_Made.TryGetValue(kind, out var made) ? made : m_Made[kind] = Make(original);
    }

    private Material? Make(Material original)
    {
        if ((Tag == "" ? 0 : ShaderSource.TagOf(original.Shader, Tag)) is not { } value)
        {
            return null;
        }

        bool seeThrough = original.Blend != Blending.Opaque;
        var made = Look.Duplicate();
        (made.TwoSided, made.InsideOut) = (original.TwoSided, original.InsideOut);
        made.Blend = seeThrough && Look.Blend == Blending.Opaque ? Blending.Alpha : Look.Blend;
        made.Values.SetNumber("_Tag", value);
        made.Values.SetNumber("_SeeThrough", seeThrough ? 1 : 0);
        return made;
    }
}
