namespace Engine;

/// <summary>Shader values that hold wherever neither the renderer nor the material has one of that name.</summary>
public static class ShaderGlobals
{
    static ShaderGlobals() => World.OnReset(Values.Clear);

    public static ShaderValues Values { get; } = new();

    public static void SetNumber(ShaderProperty name, float value) => Values.SetNumber(name, value);

    public static void SetVector(ShaderProperty name, Vector4 value) => Values.SetVector(name, value);

    public static void SetColour(ShaderProperty name, Colour value) => Values.SetColour(name, value);

    public static void SetTexture(ShaderProperty name, Texture? value) => Values.SetTexture(name, value);
}
