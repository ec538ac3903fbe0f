using System.Text.RegularExpressions;

namespace Desktop;

/// <summary>A shader file, compiled. One that is missing or wrong is told in one line, and a stand-in takes its place.</summary>
internal sealed partial class ShaderProgram : IDisposable
{
    private readonly string m_Name;
    private readonly ShaderSource? m_AsRead;

    /// <param name="standIn">None: the library's own shader.</param>
    public ShaderProgram(string name, ShaderSource? standIn = null)
    {
        m_Name = name;
        try
        {
            m_AsRead = ShaderSource.Load(name);
            (Handle, Uniforms) = (Compile(m_AsRead), m_AsRead.Uniforms);
        }
        catch (ContentException exception)
        {
            if (ShaderSource.Exists(name) || Content.IsFirstMiss(ShaderSource.Folder + name))
            {
                Logger.Error($"[Shader] {ShaderSource.Folder}{name}.glsl: {exception.Message}");
            }

            Handle = Raylib.LoadShaderFromMemory(standIn?.Vertex, standIn?.Fragment);
        }
    }

    public Shader Handle { get; }

    /// <inheritdoc cref="ShaderSource.Uniforms"/>
    public IEnumerable<(string Type, string Name, Vector4 Default)> Uniforms { get; } = [];

    /// <summary>Whether its files read differently now.</summary>
    public bool IsStale
    {
        get
        {
            try
            {
                return ShaderSource.Load(m_Name) != m_AsRead;
            }
            catch (ContentException)
            {
                return m_AsRead != null;
            }
        }
    }

    /// <summary>-1 for a value that the shader does not use.</summary>
    public int Locate(string uniform) => Raylib.GetShaderLocation(Handle, uniform);

    public void Dispose() => Raylib.UnloadShader(Handle);

    private static Shader Compile(ShaderSource source)
    {
        List<string> complaints = [];
        using var listening = new RaylibWarnings(warning => complaints.AddRange(warning.Split('\n')));
        var handle = Raylib.LoadShaderFromMemory(source.Vertex, source.Fragment);
        return handle.Id != 0 && handle.Id != Rlgl.GetShaderIdDefault() ? handle : throw new ContentException(Explain(complaints, source));
    }

    /// <summary>The driver counts lines with all includes put in, so the line is quoted in place of its number.</summary>
    private static string Explain(List<string> complaints, ShaderSource source)
    {
        string error = complaints.Find(line => line.Contains("error", StringComparison.OrdinalIgnoreCase)) ?? "it does not compile";
        string[] lines = (complaints.Take(1).Any(line => line.Contains("vertex")) ? source.Vertex : source.Fragment).Split('\n');
        return ErrorInLine().Match(error) is { Success: true } match
            ? $"{match.Groups["what"]}, at \"{lines.ElementAtOrDefault(int.Parse(match.Groups["line"].ValueSpan) - 1)?.Trim()}\""
            : error;
    }

    // Drivers write "0:12(6): ...", "0:12: ..." or "0(12) : ...".
    [GeneratedRegex(@"\b0[:(](?<line>\d+)[^:]*: (?<what>.+)")]
    private static partial Regex ErrorInLine();
}
