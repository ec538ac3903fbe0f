using System.Text.Json;

namespace Engine;

/// <summary>A script of steps, as content/flow/README.md describes it. Every <see cref="FlowRunner"/> builds units of its own from it.</summary>
[ContentFile(Extension)]
public sealed class FlowGraph : Asset
{
    public const string Extension = ".flow";

    /// <summary>The graphs in these folders are steps for others, by their file's name.</summary>
    internal static readonly string[] MacroFolders = ["flow/macros/", "flow/story/"];

#pragma warning disable IDE1006 // Named as the file has them.
    [Authored] private Dictionary<string, JsonElement> variables = [];
    [Authored] private Dictionary<string, JsonElement> inputs = [];
    [Authored] private JsonElement[] steps = [];
#pragma warning restore IDE1006

    internal string File => Path + Extension;

    internal bool IsMacro => MacroFolders.Any(folder => Path.StartsWith(folder, StringComparison.Ordinal));

    internal IReadOnlyDictionary<string, JsonElement> Variables => variables;

    internal IReadOnlyDictionary<string, JsonElement> Inputs => inputs;

    internal JsonElement[] Steps => steps;

    internal static FlowGraph? FindMacro(string name) =>
        MacroFolders.Select(folder => Content.Load<FlowGraph>(folder + name)).FirstOrDefault(macro => macro != null);
}
